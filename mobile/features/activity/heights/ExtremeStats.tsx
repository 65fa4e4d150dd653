import type { ActivityStat } from '@corvanta/shared/src/activity/activityStats';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';

interface ExtremeStatsProps {
  stats: readonly ActivityStat[];
  /** The chart's title names it already. It is only read aloud. */
  hasUnitAbove?: boolean | undefined;
}

/** The least, the most and what lies between, below the chart that they belong to. */
export function ExtremeStats({ stats, hasUnitAbove = false }: ExtremeStatsProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.stats}>
      {stats.map(({ label, value = '–', unit = '', dotColor }) => {
        const name = t(label);
        const figure = `${value} ${typeof unit === 'object' ? t(unit) : unit}`.trim();
        return (
          <View key={label.source} {...readAs(`${name}: ${figure}`)} style={styles.stat}>
            <View style={styles.value}>
              {dotColor && <View style={[styles.dot, { backgroundColor: dotColor }]} />}
              <Text variant="numberSmall">{hasUnitAbove ? value : figure}</Text>
            </View>
            <Text variant="caption" color="textSecondary" style={styles.label}>
              {name}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  stats: { flexDirection: 'row' },
  stat: { flex: 1, gap: 2 },
  value: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { textTransform: 'uppercase' },
});
