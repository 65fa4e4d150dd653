import type { GoalDayStatus } from '@corvanta/shared/src/goals/goalStatistics';
import { StyleSheet, View } from 'react-native';
import { useDayColors } from './dayColors';

/** The last days of a goal, week by week. The card that holds it tells the same in words. */
export function RecentDaysStrip({ days, accent }: { days: readonly GoalDayStatus[]; accent: string }) {
  const colors = useDayColors(accent);
  const weeks = Array.from({ length: Math.ceil(days.length / 7) }, (_, week) =>
    days.slice(7 * week, 7 * week + 7),
  );
  return (
    <View aria-hidden style={styles.weeks}>
      {weeks.map((week, place) => (
        <View key={place} style={styles.week}>
          {week.map((status, day) => (
            <View key={day} style={[styles.day, { backgroundColor: colors[status] }]} />
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  weeks: { flexDirection: 'row', gap: 6 },
  week: { flex: 1, flexDirection: 'row', gap: 2 },
  day: { flex: 1, height: 26, borderRadius: 2.5 },
});
