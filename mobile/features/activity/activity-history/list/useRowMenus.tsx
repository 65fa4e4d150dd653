import type { HistoryEntry } from '@corvanta/shared/src/activity/historyEntries';
import { useCallback, useState } from 'react';
import { openStartedWorkout } from '#/features/training/start-workout/openStartedWorkout';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { useWorkoutActions } from '#/features/training/workout-actions/useWorkoutActions';
import { WorkoutMenu } from '#/features/training/workout-actions/WorkoutMenu';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ActivityMenu } from '../../activity-post/ActivityMenu';

/** One menu of each kind for all rows, which keep no state of their own. */
export function useRowMenus() {
  const navigation = useRootStackNavigation();
  const actions = useWorkoutActions();
  const { startWorkoutFromTemplate, isStarting, ...dialogs } = useStartWorkoutFromTemplate({
    onStarted: () => openStartedWorkout(navigation),
  });
  const [chosen, setChosen] = useState<HistoryEntry | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  const openMenu = useCallback((entry: HistoryEntry) => {
    setChosen(entry);
    setIsOpen(true);
  }, []);
  const close = () => setIsOpen(false);
  const menus = (
    <>
      <WorkoutMenu
        isOwner
        workout={chosen?.kind === 'workout' ? chosen.workout : null}
        visible={isOpen && chosen?.kind === 'workout'}
        onClose={close}
        actions={actions}
        onStart={(workout) => !isStarting && startWorkoutFromTemplate(workout)}
      />
      <ActivityMenu
        isOwner
        activity={chosen?.kind === 'activity' ? chosen.past.post : null}
        visible={isOpen && chosen?.kind === 'activity'}
        onClose={close}
      />
      <StartDialogs {...dialogs} />
    </>
  );
  return { openMenu, menus };
}
