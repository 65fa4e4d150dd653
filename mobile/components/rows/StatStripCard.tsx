import { Fragment, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../kit/Card';
import { useThemeColors } from '../theme/useMobileTheme';
import { spacing } from '../type/tokens';
import { type StatItem, StatTile } from './StatTile';
import { type StatLayout, toStatRows } from './statRows';

interface StatStripCardProps {
  items: readonly StatItem[];
  maxPerRow?: number | undefined;
  layout?: StatLayout | undefined;
  testID?: string | undefined;
}

/** A card of statistics, in a strip or in columns that line up. */
export const StatStripCard = memo(function StatStripCard({
  items,
  maxPerRow = 3,
  layout = 'strip',
  testID,
}: StatStripCardProps) {
  const { border } = useThemeColors();
  const rows = toStatRows(items, maxPerRow, layout);
  const perRow = layout === 'grid' ? (rows[0]?.length ?? 0) : maxPerRow;
  if (rows.length === 0) return null;
  return (
    <Card padding="px-4 py-3" testID={testID}>
      {rows.map((row, index) => {
        const missing = perRow - row.length;
        const side = layout === 'strip' && missing > 0 && <View style={{ flex: missing / 2 }} />;
        return (
          <Fragment key={row[0]?.key}>
            {index > 0 && <View style={[styles.rowLine, { backgroundColor: border }]} />}
            <View style={styles.row}>
              {side}
              {row.map((item, column) => (
                <Fragment key={item.key}>
                  {column > 0 && <View style={[styles.columnLine, { backgroundColor: border }]} />}
                  <StatTile item={item} centered={layout === 'strip' && row.length === 1} />
                </Fragment>
              ))}
              {layout === 'grid' &&
                Array.from({ length: missing }, (_, slot) => (
                  <Fragment key={slot}>
                    <View style={styles.emptyLine} />
                    <View style={styles.emptyTile} />
                  </Fragment>
                ))}
              {side}
            </View>
          </Fragment>
        );
      })}
    </Card>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  rowLine: { height: 1, marginVertical: spacing.md },
  columnLine: { width: 1, height: 40, marginHorizontal: spacing.md },
  emptyLine: { width: 25 },
  emptyTile: { flex: 1 },
});
