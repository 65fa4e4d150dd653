import { activeWorkoutStore } from '#/features/training/active-workout/activeWorkoutStore';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';
import {
  getStoredFocusModeSync,
  setStoredFocusMode,
} from '#/features/training/active-workout/workoutPreferences';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** How the open workout is drawn. "tabletop" is for a phone that lies beside the person. */
export type WorkoutLayout = 'focus' | 'list' | 'tabletop';

const keptLayout = createExternalStore<Exclude<WorkoutLayout, 'tabletop'>>({
  initialValue: getStoredFocusModeSync() ? 'focus' : 'list',
});

/** The workout for which the phone was put down. The next one starts in the normal view. */
const laidDownFor = createExternalStore<string | null>({ initialValue: null });

export function useWorkoutLayout(): WorkoutLayout {
  const kept = useExternalStore(keptLayout);
  const laidDownId = useExternalStore(laidDownFor);
  const workoutId = useActiveWorkout((workout) => workout?.workoutId);
  return laidDownId === workoutId ? 'tabletop' : kept;
}

/** The choice between focus and list is kept for every workout. */
export function chooseWorkoutLayout(layout: WorkoutLayout) {
  const isLaidDown = layout === 'tabletop';
  laidDownFor.set(isLaidDown ? (activeWorkoutStore.getSnapshot()?.workoutId ?? null) : null);
  if (isLaidDown) return;
  keptLayout.set(layout);
  void setStoredFocusMode(layout === 'focus');
}

/** Back to the layout that the phone was laid down from. */
export const leaveTabletop = () => void laidDownFor.set(null);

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
