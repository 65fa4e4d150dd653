import { createWorkoutData, type CatalogueExercise } from './createWorkoutData.ts';
import { getReplacementMeasurementCodes, remapSetsToNewMeasurements } from './measurementSchema.ts';
import type { WorkoutDataEntry } from './Workout.ts';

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
      exerciseData: remapSetsToNewMeasurements(oldSets, getReplacementMeasurementCodes(oldSets, newCodes)),
    }),
  };
}
