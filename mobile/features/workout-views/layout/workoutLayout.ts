import { activeWorkoutStore } from '#/features/active-workout/activeWorkoutStore';
import { useActiveWorkout } from '#/features/active-workout/useActiveWorkout';
import { getStoredFocusModeSync, setStoredFocusMode } from '#/features/active-workout/workoutPreferences';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** How the open workout is drawn. "tabletop" is for a phone that lies beside the person. */
export type WorkoutLayout = 'focus' | 'list' | 'tabletop';

const layoutStore = createExternalStore<WorkoutLayout>({
  initialValue: getStoredFocusModeSync() ? 'focus' : 'list',
});

export const useWorkoutLayout = () => useExternalStore(layoutStore);

/** The choice between focus and list is kept; the phone is laid down anew each time. */
export function chooseWorkoutLayout(layout: WorkoutLayout) {
  layoutStore.set(layout);
  if (layout !== 'tabletop') void setStoredFocusMode(layout === 'focus');
}

/** Back to the layout that the phone was laid down from. */
export const leaveTabletop = () => void layoutStore.set(getStoredFocusModeSync() ? 'focus' : 'list');

/** The group that is played as a circuit in place of the layout. Each workout numbers its groups from 1. */
const playedGroup = createExternalStore<{ workoutId: string | undefined; groupId: number } | null>({
  initialValue: null,
});

export function usePlayedGroup(): number | null {
  const played = useExternalStore(playedGroup);
  const workoutId = useActiveWorkout((workout) => workout?.workoutId);
  return played?.workoutId === workoutId ? (played?.groupId ?? null) : null;
}

export const playCircuitOf = (groupId: number) =>
  void playedGroup.set({ workoutId: activeWorkoutStore.getSnapshot()?.workoutId, groupId });
export const leaveCircuit = () => void playedGroup.set(null);
