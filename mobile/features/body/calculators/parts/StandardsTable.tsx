import type { buildStandardsTable } from '@corvanta/shared/src/body/calculators/maxLift';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface StandardsTableProps {
  rows: ReturnType<typeof buildStandardsTable>;
  unit: string;
}

/** What each level lifts at a range of body weights. */
export function StandardsTable({ rows, unit }: StandardsTableProps) {
  const { t } = useLocalization();
  const { surface, primary, primaryText } = useThemeColors();
  const heads = [t('Body'), t('Novice'), t('Inter.'), t('Adv.'), t('Elite')];
  return (
    <View role="table" accessibilityLabel={t('Strength standards in {unit}', { unit })}>
      <View role="row" style={styles.row}>
        {heads.map((head) => (
          <Text
            key={head}
            role="columnheader"
            variant="caption"
            color="textTertiary"
            align="center"
            style={styles.cell}
          >
            {head}
          </Text>
        ))}
      </View>
      {rows.map(({ bodyweight, isOwn, weights }, index) => (
        <View
          key={bodyweight}
          role="row"
          style={[
            styles.row,
            index % 2 === 1 && { backgroundColor: colorWithOpacity(surface, 0.25) },
            isOwn && { backgroundColor: surface, borderLeftWidth: 3, borderLeftColor: primary },
          ]}
        >
          <Text role="rowheader" variant="labelSmall" align="center" style={styles.cell}>
            {String(bodyweight)}
          </Text>
          {weights.map((weight, level) => (
            <Text
              key={heads[level + 1]}
              role="cell"
              variant={isOwn ? 'labelSmall' : 'bodySmall'}
              color={isOwn ? primaryText : 'textSecondary'}
              align="center"
              style={[styles.cell, styles.figures]}
            >
              {String(weight)}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 36, paddingHorizontal: spacing.xs },
  cell: { flex: 1 },
  figures: { fontVariant: ['tabular-nums'] },
});
