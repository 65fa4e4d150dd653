import { toHistoryEntries } from '@corvanta/shared/src/activity/historyEntries';
import { useMemo } from 'react';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { usePastWorkouts } from '#/features/training/workout-history/usePastWorkouts';
import { usePastActivities } from './usePastActivities';

/** Workouts, runs and everything else in one list, as far as somebody has scrolled. */
export function useHistory() {
  const awaitsSync = useAwaitsFirstSync();
  const trained = usePastWorkouts();
  const recorded = usePastActivities();
  const { workouts } = trained;
  const { activities } = recorded;
  const isReadingWorkouts = workouts === undefined && !trained.error;
  const entries = useMemo(
    () =>
      toHistoryEntries(
        { items: workouts ?? [], hasMore: isReadingWorkouts || trained.hasMore },
        { items: activities, hasMore: recorded.hasMore },
      ),
    [activities, isReadingWorkouts, recorded.hasMore, trained.hasMore, workouts],
  );
  return {
    entries,
    /** Only then an empty list means that there is nothing. */
    isSettled: !isReadingWorkouts && !awaitsSync && recorded.isSettled,
    hasFailed: Boolean(trained.error) || recorded.hasFailed,
    retry: () => {
      if (trained.error) trained.retry();
      if (recorded.hasFailed) recorded.retry();
    },
    /** Reads on where the list ends. The other kind already reaches further back. */
    loadMore: () => {
      const isShown = (one: unknown) =>
        entries.some((entry) => (entry.kind === 'workout' ? entry.workout : entry.past) === one);
      if (isShown(workouts?.at(-1))) trained.loadMore();
      if (isShown(activities.at(-1))) recorded.loadMore();
    },
  };
}
