import { GYM_WEIGHT_CODES } from '../measurements/measurementGroups.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { withoutPlannedWeight } from './replaceExercise.ts';
import { withOrderedSets } from './sets/cellLocks.ts';

/**
 * Goes on with another exercise in the open workout. Done sets stay with the one that they were done with, and the open
 * ones get an entry of their own below it. An exercise of which nothing is done yet makes way, and one that is all done
 * was the wrong one: then its whole entry changes.
 */
export function swapOpenSets(
  entry: WorkoutDataEntry,
  swap: (entry: WorkoutDataEntry) => WorkoutDataEntry,
  createKey: () => string,
): WorkoutDataEntry[] {
  const sets = entry.exerciseData ?? [];
  const done = sets.filter((set) => set.setCompleted);
  if (done.length === sets.length) return [swap(entry)];
  if (done.length === 0) return [swap({ ...entry, exerciseData: sets.map(withoutPlannedWeight) })];
  const open = sets.filter((set) => !set.setCompleted);
  const { collabId: _shared, exerciseNotes: _written, ...rest } = withOrderedSets(entry, open);
  const next = { ...rest, entryKey: createKey(), exerciseData: (rest.exerciseData ?? []).map(toUnweighted) };
  return [withOrderedSets(entry, done), swap(next)];
}

/** The weight follows from the sets that were done with the other exercise. */
const toUnweighted = ({ collabSetId: _shared, ...set }: ExerciseSet): ExerciseSet => ({
  ...set,
  setMeasurements: (set.setMeasurements ?? []).map((one) =>
    GYM_WEIGHT_CODES.has(one.measurementCode)
      ? { ...one, measurementValue: null, measurementPlaceholder: null }
      : one,
  ),
});
