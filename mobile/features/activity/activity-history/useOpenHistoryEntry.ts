import type { HistoryEntry } from '@corvanta/shared/src/activity/historyEntries';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useOpenActivity } from './useOpenActivity';

/** Opens an entry's own screen. */
export function useOpenHistoryEntry() {
  const navigation = useRootStackNavigation();
  const openActivity = useOpenActivity();
  return (entry: HistoryEntry) => {
    if (entry.kind === 'activity') openActivity(entry.past);
    else if (entry.workout.workoutId) {
      navigation.navigate('WorkoutDetail', { workoutId: entry.workout.workoutId });
    }
  };
}
