import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { DayValues } from '@corvanta/shared/src/goals/goalMath';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';

interface GoalHeatmapProps {
  weeks: readonly { weekStart: string; days: readonly string[] }[];
  values: DayValues;
  /** What fills a day wholly. */
  fullScale: number;
  today: string;
  accent: string;
  onPressDay?: ((day: string) => void) | undefined;
}

const monthOf = (day: string | undefined) => day?.slice(0, 7);

/** Weeks below each other, every day the fuller the more was reached. */
export function GoalHeatmap({ weeks, values, fullScale, today, accent, onPressDay }: GoalHeatmapProps) {
  const { language } = useLocalization();
  const { text } = useThemeColors();
  const lookOf = (day: string) => {
    if (day > today) return { borderWidth: 1, borderColor: colorWithOpacity(text, 0.06) };
    const value = values.get(day);
    const share = Math.min(1, (value ?? 0) / fullScale);
    return {
      backgroundColor:
        share > 0
          ? colorWithOpacity(accent, 0.22 + 0.78 * share)
          : colorWithOpacity(text, value === undefined ? 0.03 : 0.06),
      ...(day === today && { borderWidth: 1.5, borderColor: accent }),
    };
  };
  return (
    <View aria-hidden={!onPressDay} style={styles.map}>
      {weeks.map(({ weekStart, days }, place) => (
        <View key={weekStart} style={styles.week}>
          <Text variant="caption" color="textTertiary" style={styles.month}>
            {monthOf(weekStart) !== monthOf(weeks[place - 1]?.weekStart)
              ? calendarDayText(weekStart, language, { month: 'short' })
              : ''}
          </Text>
          {days.map((day) =>
            onPressDay && day <= today ? (
              <PressableOpacity
                key={day}
                accessibilityLabel={calendarDayText(day, language, { month: 'long', day: 'numeric' })}
                haptic="light"
                onPress={() => onPressDay(day)}
                style={[styles.day, lookOf(day)]}
              />
            ) : (
              <View key={day} style={[styles.day, lookOf(day)]} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { gap: 4 },
  week: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  month: { width: 36 },
  day: { flex: 1, height: 22, borderRadius: spacing.xs },
});
