import { createWorkoutData, type CatalogueExercise } from './createWorkoutData.ts';
import { getReplacementMeasurementCodes, remapSetsToNewMeasurements } from './measurementSchema.ts';
import { GYM_WEIGHT_CODES } from './measurementGroups.ts';
import type { ExerciseSet, WorkoutDataEntry } from './Workout.ts';

/** Another exercise in the same place: same key, order and group, and the sets as far as they can be kept. */
export function replaceExercise(entry: WorkoutDataEntry, exercise: CatalogueExercise): WorkoutDataEntry {
  const { exerciseOrder, exerciseGroupType, exerciseGroupId, exerciseGroupName, entryKey, collabId } = entry;
  const replacement = createWorkoutData({
    exercise,
    exerciseOrder,
    exerciseGroupType,
    exerciseGroupId,
    exerciseGroupName,
  });
  const oldSets = entry.exerciseData ?? [];
  const newCodes = (replacement.measurementTemplate ?? []).map((column) => column.measurementCode);
  return {
    ...replacement,
    ...(entryKey && { entryKey }),
    ...(collabId && { collabId }),
    ...(oldSets.length > 0 && {
      exerciseData: remapSetsToNewMeasurements(
        oldSets,
        getReplacementMeasurementCodes(oldSets, newCodes),
      ).map(withoutPlannedWeight),
    }),
  };
}

/** What was planned to lift in one exercise says nothing of another: a bench press is no lateral raise. */
function withoutPlannedWeight(set: ExerciseSet): ExerciseSet {
  if (set.setCompleted) return set;
  return {
    ...set,
    setMeasurements: (set.setMeasurements ?? []).map((one) =>
      GYM_WEIGHT_CODES.has(one.measurementCode) ? { ...one, measurementPlaceholder: null } : one,
    ),
  };
}
