import { isSkippedSet, isWorkMeasurement } from '../../measurements/enteredValue.ts';
import { findMeasurement, isEmptyValue } from '../../measurements/measurementValue.ts';
import { isSameKind, setNumberOf } from '../sets/setNumbers.ts';
import { getMeasurementCompletionValue } from '../sets/setTargets.ts';
import type { ExerciseSet, SetMeasurement } from '../../measurements/WorkoutDataEntry.ts';

/**
 * The measurement to ask for before a set is ticked, when neither a typed value nor a plan says what was done. Null
 * when there is something to log.
 */
export function findMissingWork(measurements: readonly SetMeasurement[] | null | undefined): string | null {
  const work = measurements?.filter((one) => isWorkMeasurement(one.measurementCode)) ?? [];
  const isLoggable = work.some(
    (one) => !isEmptyValue(one.measurementValue) || getMeasurementCompletionValue(one) !== null,
  );
  return isLoggable ? null : (work[0]?.measurementCode ?? null);
}

/**
 * The set to ask about before this one is ticked. Those above are ticked with it, and done as the first of them: its
 * answer serves all.
 */
export function findFirstToTick(sets: readonly ExerciseSet[], setNumber: number): ExerciseSet | undefined {
  const index = sets.findIndex((set, at) => setNumberOf(set, at) === setNumber);
  const ticked = sets[index];
  const isAsked = (set: ExerciseSet) => !set.setCompleted && !isSkippedSet(set.setMeasurements);
  return ticked && sets.find((set) => isAsked(set) && isSameKind(set, ticked));
}

/**
 * Whether the weight is missing both in the set and in a similar one above it, from which a tick would copy it.
 * Lifting without a weight is a 0.
 */
export function isWeightMissing(sets: readonly ExerciseSet[], setNumber: number): boolean {
  const index = sets.findIndex((set, at) => setNumberOf(set, at) === setNumber);
  const set = sets[index];
  const weight = set && findMeasurement(set, 'WEIGHT');
  if (!weight || isKnown(weight)) return false;
  return !sets.slice(0, index).some((above) => {
    // A skipped set is no plan for the next one.
    const isLike = isSameKind(above, set) && !isSkippedSet(above.setMeasurements);
    return isLike && isKnown(findMeasurement(above, 'WEIGHT'));
  });
}

const isKnown = (measurement: SetMeasurement | undefined) =>
  !isEmptyValue(measurement?.measurementValue ?? measurement?.measurementPlaceholder);
