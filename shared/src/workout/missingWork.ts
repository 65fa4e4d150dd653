import { isWorkMeasurement } from './enteredValue.ts';
import { isEmptyValue } from './measurementValue.ts';
import { getMeasurementCompletionValue } from './setTargets.ts';
import type { SetMeasurement } from './Workout.ts';

/**
 * The measurement to ask for before a set is ticked, when neither a typed value nor a plan says what was done. Null
 * when there is something to log.
 */
export function findMissingWork(measurements: readonly SetMeasurement[] | null | undefined): string | null {
  const work = measurements?.filter((one) => isWorkMeasurement(one.measurementCode)) ?? [];
  const isKnown = work.some(
    (one) => !isEmptyValue(one.measurementValue) || getMeasurementCompletionValue(one) !== null,
  );
  return isKnown ? null : (work[0]?.measurementCode ?? null);
}

/** The weight on the bar is not known. Lifting without one is a 0, typed or planned. */
export const isWeightMissing = (measurements: readonly SetMeasurement[] | null | undefined): boolean =>
  measurements?.some(
    (one) =>
      one.measurementCode === 'WEIGHT' && isEmptyValue(one.measurementValue ?? one.measurementPlaceholder),
  ) ?? false;
