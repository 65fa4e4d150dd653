import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { StreakBadge } from '#/components/kit/StreakBadge';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { WeekDayDots, type WeekDayRecord } from '#/components/week/WeekDayDots';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ActivityWeekStreakProps {
  /** Weeks in a row with a workout. */
  count: number;
  /** By weekday, Sunday first. */
  week: readonly WeekDayRecord[];
}

/** How steadily somebody trains: the weeks in a row, and the days of this one. */
export const ActivityWeekStreak = memo(function ActivityWeekStreak({ count, week }: ActivityWeekStreakProps) {
  const { t } = useLocalization();
  const days = week.filter(({ hasWorkout }) => hasWorkout).length;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <StreakBadge count={count} size={52} />
        <View style={styles.texts}>
          <Text variant="h4">
            {count > 1 ? t('{count} weeks in a row', { count }) : t('A new streak begins')}
          </Text>
          <Text variant="bodySmall" color="textSecondary">
            {days === 1
              ? t('1 training day this week')
              : t('{count} training days this week', { count: days })}
          </Text>
        </View>
      </View>
      <WeekDayDots currentWeekData={week} />
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
