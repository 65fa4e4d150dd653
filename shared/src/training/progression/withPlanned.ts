import type { ExerciseSet } from '../measurements/WorkoutDataEntry.ts';

/** The set with these planned values, by measurement code. Returns the same object if they are planned already. */
export function withPlanned(
  set: ExerciseSet,
  planned: Partial<Record<string, number | string | null>>,
): ExerciseSet {
  const measurements = set.setMeasurements ?? [];
  const changed = measurements.map((one) => {
    const value = planned[one.measurementCode];
    return value === undefined || value === (one.measurementPlaceholder ?? null)
      ? one
      : { ...one, measurementPlaceholder: value };
  });
  return changed.every((one, index) => one === measurements[index])
    ? set
    : { ...set, setMeasurements: changed };
}
