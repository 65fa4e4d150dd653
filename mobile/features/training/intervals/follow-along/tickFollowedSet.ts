import { completePlannedSet } from '@corvanta/shared/src/training/intervals/intervalResults';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { exerciseCodeOf } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { activeWorkoutStore } from '#/features/training/active-workout/activeWorkoutStore';
import { completePlayedSet } from '#/features/training/active-workout/setCompletion';

/** Ticks the next open set of the exercise that was just shown. */
export function tickFollowedSet(workoutId: string | null, exerciseCode: string | undefined) {
  const workout = activeWorkoutStore.getSnapshot();
  if (!exerciseCode || !workout || workout.workoutId !== workoutId) return;
  for (const entry of workout.workoutData ?? []) {
    const isShown = exerciseCodeOf(entry) === normalizeCode(exerciseCode);
    const open = isShown && entry.exerciseData?.find(({ setCompleted }) => !setCompleted);
    if (!open || !open.setNumber) continue;
    const { setNumber } = open;
    completePlayedSet(getWorkoutEntryKey(entry), setNumber, (one) => completePlannedSet(one, setNumber));
    return;
  }
}
