import { hasMeaningfulMeasurementValue } from '../../measurements/enteredValue.ts';
import { isEmptyValue, readNumber, readRange } from '../../measurements/measurementValue.ts';
import type { MeasurementValue, SetMeasurement } from '../../measurements/WorkoutDataEntry.ts';

/**
 * What an empty measurement takes when its set is completed: the planned value, of a range its low end. Effort is
 * never assumed: the app asks for it. A heart rate is measured.
 */
export function getMeasurementCompletionValue({
  measurementCode,
  measurementPlaceholder,
}: SetMeasurement): number | null {
  if (measurementCode === 'HEART_RATE' || measurementCode === 'RPE') return null;
  const planned = plannedNumber(measurementPlaceholder);
  return hasMeaningfulMeasurementValue(planned, measurementCode) ? planned : null;
}

/** Removes the values that completing the set had copied from the plan. Typed values stay. */
export function untickedMeasurements(measurements: SetMeasurement[]): SetMeasurement[] {
  if (!measurements.some(isCopyOfPlan)) return measurements;
  return measurements.map((one) => (isCopyOfPlan(one) ? { ...one, measurementValue: null } : one));
}

/** Whether completing the set may have filled the value in. */
export function isCopyOfPlan({ measurementCode, measurementValue, measurementPlaceholder }: SetMeasurement) {
  if (measurementCode === 'RPE' || measurementCode === 'HEART_RATE') return false;
  if (isEmptyValue(measurementValue) || isEmptyValue(measurementPlaceholder)) return false;
  const value = readNumber(measurementValue);
  return (
    measurementValue === measurementPlaceholder ||
    (value !== null && value === plannedNumber(measurementPlaceholder))
  );
}

const plannedNumber = (value: MeasurementValue | undefined) =>
  readNumber(value) ?? readRange(value)?.min ?? null;
