/*
 * Shows a week as seven columns and gives screen readers one sentence for the whole of it. The
 * position in the list is the day, with Monday first.
 */
import { StyleSheet, View } from 'react-native';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { readAs } from '#/platform/accessibility/readAs';
import type { PlannedSession } from './goals.table';

const DAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];

/** Seven days, each with its session or a quiet dot. */
export function WeekPreview({ week }: { week: readonly (PlannedSession | undefined)[] }) {
  const { border } = useThemeColors();
  // Rest days return an empty list, which flatMap drops, while the index still counts them.
  // Sessions on Monday and Thursday are read as "Mon: …" and "Thu: …". With none, the joined text
  // is empty and the fallback is read.
  const spoken = week.flatMap((session, day) =>
    session ? `${DAYS[day]}: ${session.name}, ${session.minutes} minutes` : [],
  );
  return (
    <View {...readAs(spoken.join('. ') || 'No sessions yet')} style={styles.week}>
      {week.map((session, day) => (
        <View key={DAYS[day]} style={styles.day}>
          <Text variant="caption" color={session ? 'text' : 'textTertiary'}>
            {DAYS[day]}
          </Text>
          <View style={styles.place}>
            {session ? (
              <ActivityIcon name={session.activity} size={34} />
            ) : (
              <View style={[styles.rest, { backgroundColor: border }]} />
            )}
          </View>
          <Text variant="tabLabel" color="textSecondary">
            {session ? `${session.minutes} min` : ' '}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The fixed height holds icon and dot alike, so the minutes stay on one level.
 */
const styles = StyleSheet.create({
  week: { flexDirection: 'row', justifyContent: 'space-between' },
  day: { flex: 1, alignItems: 'center', gap: spacing.xs },
  place: { height: 38, justifyContent: 'center' },
  rest: { width: 8, height: 8, borderRadius: 4 },
});
