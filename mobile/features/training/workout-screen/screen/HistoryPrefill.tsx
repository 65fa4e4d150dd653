import { historyPrefillCode, targetSets } from '@corvanta/shared/src/training/workout/historyTargets';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { getActiveEntry } from '#/features/training/active-workout/activeWorkoutStore';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';
import { useEntriesBy } from '#/features/training/active-workout/WorkoutEntries';
import { workoutEditor } from '#/features/training/active-workout/workoutEditor';
import { workoutSources } from '#/features/training/active-workout/workoutSources';
import { usePlannedTargets } from '#/features/training/progression/usePlannedTargets';
import { useWorkoutHistoryPrefill } from './useWorkoutHistoryPrefill';

/** Plans the sets. Values from the last workout only fill what the plan leaves open. */
export function HistoryPrefill() {
  const isPlanned = usePlannedTargets();
  return isPlanned && <Prefill />;
}

/** A key press, which changes no exercise, does not wake it. */
function Prefill() {
  const workoutId = useActiveWorkout((workout) => workout?.workoutId ?? '');
  const entries = useEntriesBy(exerciseOf);
  useWorkoutHistoryPrefill(workoutId, entries, getWorkoutEntryKey, fillPlans);
  return null;
}

/** How many sets a partner's exercise has is up to them: one's own past only says what to aim for. */
function fillPlans(entryKey: string, sets: ExerciseSet[]) {
  const isFromPartner = workoutSources.get().isFromPartner?.(entryKey) ?? false;
  const count = getActiveEntry(entryKey)?.exerciseData?.length;
  workoutEditor.handleMergeHistoryPlaceholders(
    entryKey,
    isFromPartner ? targetSets(sets).slice(0, count) : sets,
  );
}

const exerciseOf = (entry: WorkoutDataEntry) => `${getWorkoutEntryKey(entry)}:${historyPrefillCode(entry)}`;
