import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';

interface PoopHeatmapProps {
  /** In the order of the person's weeks. Sunday is 0. */
  weekdays: readonly number[];
  /** From Sunday on, by parts of the day from midnight on. */
  counts: readonly (readonly number[])[];
  dayName: (weekday: number) => string;
  accent: string;
}

/** The week at a glance: the fuller a cell, the more drops fell there. */
export function PoopHeatmap({ weekdays, counts, dayName, accent }: PoopHeatmapProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const most = Math.max(1, ...counts.flat());
  const parts = counts[0]?.length ?? 0;
  const hours = 24 / parts;
  return (
    <View style={styles.rows}>
      {weekdays.map((weekday) => (
        <View
          key={weekday}
          {...drawingOf(
            t('{day}: {count}', {
              day: dayName(weekday),
              count: (counts[weekday] ?? []).reduce((sum, count) => sum + count, 0),
            }),
          )}
          style={styles.row}
        >
          <Text variant="bodySmall" numberOfLines={1} style={styles.day}>
            {dayName(weekday)}
          </Text>
          {(counts[weekday] ?? []).map((count, part) => {
            const fill = count === 0 ? surface : colorWithOpacity(accent, 0.2 + (0.8 * count) / most);
            return <View key={part} style={[styles.cell, { backgroundColor: fill }]} />;
          })}
        </View>
      ))}
      <View aria-hidden style={styles.row}>
        <View style={styles.day} />
        {Array.from({ length: parts }, (_, part) => (
          <Text key={part} variant="caption" color="textTertiary" style={styles.hour}>
            {part % 2 === 0 ? String(part * hours) : ''}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  day: { width: 34 },
  cell: { flex: 1, height: 22, borderRadius: 5 },
  hour: { flex: 1 },
});
