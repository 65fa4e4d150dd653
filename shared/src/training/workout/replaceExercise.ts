import { createWorkoutData, type CatalogueExercise } from './createWorkoutData.ts';
import { hasProgress } from './log/loggedProgress.ts';
import { GYM_WEIGHT_CODES } from '../measurements/measurementGroups.ts';
import {
  getReplacementMeasurementCodes,
  getWorkoutMeasurementSchema,
  remapSetsToNewMeasurements,
} from '../measurements/measurementSchema.ts';
import { isEmptyValue } from '../measurements/measurementValue.ts';
import { numberSets } from './sets/setNumbers.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';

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

/**
 * Undoes the replacement of an exercise. Sets that were logged since are kept: in their places, or at the end if
 * those are taken by earlier sets.
 */
export function takeBackReplacement(
  before: WorkoutDataEntry,
  swapped: WorkoutDataEntry,
  now: WorkoutDataEntry,
): WorkoutDataEntry {
  const { exerciseOrder, exerciseGroupId = null, exerciseGroupType = null, exerciseGroupName = null } = now;
  const codes = getWorkoutMeasurementSchema(before).map((column) => column.measurementCode);
  const sets = [...(before.exerciseData ?? [])];
  const added: ExerciseSet[] = [];
  for (const [index, set] of (now.exerciseData ?? []).entries()) {
    const atSwap = swapped.exerciseData?.[index];
    if (set === atSwap || !hasProgress(set)) continue;
    const logged = getLogged(set).map((one) => one.measurementCode);
    const own = remapSetsToNewMeasurements([set], [...new Set([...codes, ...logged])]).map((one) => ({
      ...one,
      setCompleted: set.setCompleted === true,
    }));
    const earlier = sets[index];
    if (earlier && keepsLogged(earlier, atSwap)) sets.splice(index, 1, ...own);
    else added.push(...own);
  }
  return {
    ...before,
    ...(exerciseOrder !== undefined && { exerciseOrder }),
    exerciseGroupId,
    exerciseGroupType,
    exerciseGroupName,
    exerciseData: numberSets([...sets, ...added]),
  };
}

const getLogged = (set: ExerciseSet | undefined) =>
  (set?.setMeasurements ?? []).filter((one) => !isEmptyValue(one.measurementValue));

const keepsLogged = (earlier: ExerciseSet, atSwap: ExerciseSet | undefined) =>
  getLogged(earlier).every((one) =>
    getLogged(atSwap).some((kept) => kept.measurementCode === one.measurementCode),
  );

/** A weight that was planned for one exercise doesn't fit another, such as a lateral raise after a bench press. */
export function withoutPlannedWeight(set: ExerciseSet): ExerciseSet {
  if (set.setCompleted) return set;
  return {
    ...set,
    setMeasurements: (set.setMeasurements ?? []).map((one) =>
      GYM_WEIGHT_CODES.has(one.measurementCode) ? { ...one, measurementPlaceholder: null } : one,
    ),
  };
}
