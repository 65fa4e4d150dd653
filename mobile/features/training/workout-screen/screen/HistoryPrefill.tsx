import { historyPrefillCode } from '@corvanta/shared/src/workout/historyTargets';
import type { WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { getWorkoutEntryKey } from '@corvanta/shared/src/workout/workoutEntries';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';
import { useEntriesBy } from '#/features/training/active-workout/WorkoutEntries';
import { workoutEditor } from '#/features/training/active-workout/workoutEditor';
import { useWorkoutHistoryPrefill } from './useWorkoutHistoryPrefill';

/** Runs the prefill; a key press, which changes no exercise, does not wake it. */
export function HistoryPrefill() {
  const workoutId = useActiveWorkout((workout) => workout?.workoutId ?? '');
  const entries = useEntriesBy(exerciseOf);
  useWorkoutHistoryPrefill(
    workoutId,
    entries,
    getWorkoutEntryKey,
    workoutEditor.handleMergeHistoryPlaceholders,
  );
  return null;
}

const exerciseOf = (entry: WorkoutDataEntry) => `${getWorkoutEntryKey(entry)}:${historyPrefillCode(entry)}`;
