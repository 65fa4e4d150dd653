import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { usePastActivities } from '../activity-history/usePastActivities';
import { RecentActivitySkeleton, WeekCardSkeleton } from './CardSkeleton';
import { RecentActivity } from './RecentActivity';
import { useWeekData } from './useWeekData';
import { WeekCard } from './WeekCard';

/** The person's week, and what they did last. */
export function LatelyDone() {
  const { activities, hasMore, isSettled } = usePastActivities();
  const week = useWeekData(activities, hasMore);
  const isLoading = activities.length === 0 && !isSettled;
  return (
    <View style={styles.cards}>
      {isLoading ? <WeekCardSkeleton /> : <WeekCard week={week} />}
      {isLoading && <RecentActivitySkeleton />}
      {activities.length > 0 && <RecentActivity activities={activities} />}
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.lg, marginBottom: spacing.lg } });
