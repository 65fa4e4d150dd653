import { followAlongForGroup } from '@corvanta/shared/src/training/video-cues/followAlongForGroup';
import { activeWorkoutStore } from '#/features/training/active-workout/activeWorkoutStore';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';
import {
  getStoredFocusModeSync,
  setStoredFocusMode,
} from '#/features/training/active-workout/workoutPreferences';
import { trainAlong } from '#/features/training/set-table/trainAlong';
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

/** The choice between focus and list is kept for every workout. It closes a circuit, which would cover the view. */
export function chooseWorkoutLayout(layout: WorkoutLayout) {
  leaveCircuit();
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

/** Plays a group: along with the workout's video where that shows it, else as a circuit. */
export function playCircuitOf(groupId: number) {
  const workout = activeWorkoutStore.getSnapshot();
  const entries = workout?.workoutData ?? [];
  const group = entries.filter((entry) => entry.exerciseGroupId === groupId);
  const video = followAlongForGroup(entries, group);
  const openVideo = trainAlong.get().open;
  if (video && openVideo) openVideo(group[0]?.exerciseGroupName ?? workout?.workoutTitle ?? '', video);
  else playedGroup.set({ workoutId: workout?.workoutId, groupId });
}
export const leaveCircuit = () => void playedGroup.set(null);
