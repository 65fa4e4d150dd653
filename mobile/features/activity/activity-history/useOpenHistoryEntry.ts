import type { HistoryEntry } from '@corvanta/shared/src/activity/historyEntries';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { keepActivity } from '../activity-post/changedActivities';

/** Opens an entry's own screen. */
export function useOpenHistoryEntry() {
  const navigation = useRootStackNavigation();
  return (entry: HistoryEntry) => {
    if (entry.kind === 'activity') {
      const { activity, post } = entry.past;
      // The page shows what the list knows until the server has told the rest.
      if (post) keepActivity(post);
      navigation.navigate('ActivityPost', { fitnessActivityId: activity.fitnessActivityId });
    } else if (entry.workout.workoutId) {
      navigation.navigate('WorkoutDetail', { workoutId: entry.workout.workoutId });
    }
  };
}
