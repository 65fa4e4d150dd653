import { hasMeaningfulMeasurementValue } from '../measurements/enteredValue.ts';
import { isEmptyValue, readNumber, readRange } from '../measurements/measurementValue.ts';
import type { ExerciseSet, MeasurementValue, SetMeasurement } from './Workout.ts';

/** The measurement as the exercise's progression plans it, else as it is. */
export function suggestedMeasurement(
  projectedSets: readonly ExerciseSet[] | null | undefined,
  setNumber: number,
  measurement: SetMeasurement,
): SetMeasurement {
  const projected = projectedSets?.find((set) => set.setNumber === setNumber);
  return (
    projected?.setMeasurements?.find((one) => one.measurementCode === measurement.measurementCode) ??
    measurement
  );
}

/**
 * What an empty measurement takes when its set is completed: the planned value, of a range its low end. Effort is
 * never assumed: the app asks for it.
 */
export function getMeasurementCompletionValue(
  { measurementCode, measurementPlaceholder }: SetMeasurement,
  heartRate: number | null = null,
): number | null {
  if (measurementCode === 'HEART_RATE') return heartRate;
  if (measurementCode === 'RPE') return null;
  const planned = plannedNumber(measurementPlaceholder);
  return hasMeaningfulMeasurementValue(planned, measurementCode) ? planned : null;
}

/** The measurement with the suggestion's plan, so that a logged set remembers what it was logged against. */
export function withShownTarget(measurement: SetMeasurement, suggested: SetMeasurement): SetMeasurement {
  const { measurementPlaceholder } = suggested;
  const isShown =
    isEmptyValue(measurementPlaceholder) || measurementPlaceholder === measurement.measurementPlaceholder;
  if (measurement.measurementCode === 'HEART_RATE' || isShown) return measurement;
  return { ...measurement, measurementPlaceholder };
}

/** Removes the values that completing the set had copied from the plan. Typed values stay. */
export function untickedMeasurements(measurements: SetMeasurement[]): SetMeasurement[] {
  if (!measurements.some(isCopyOfPlan)) return measurements;
  return measurements.map((one) => (isCopyOfPlan(one) ? { ...one, measurementValue: null } : one));
}

function isCopyOfPlan({ measurementCode, measurementValue, measurementPlaceholder }: SetMeasurement) {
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
