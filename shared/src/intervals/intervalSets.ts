import type { ExerciseSet, MeasurementValue, SetMeasurement } from '../workout/Workout.ts';

/** A set is timed when it records one of these. */
const TIMED_CODES: readonly string[] = ['DURATION', 'HOLD_DURATION'];

/** Under this code a timed set records its repetitions too. */
export const INTERVAL_REPS_MEASUREMENT_CODE = 'REPS';

const USUAL_WORK_SECONDS = 30;

type Set = ExerciseSet | null | undefined;

export const getSetDurationMeasurement = (set: Set): SetMeasurement | null =>
  set?.setMeasurements?.find((one) => TIMED_CODES.includes(one.measurementCode)) ?? null;

/** The planned work seconds; the plan comes first, so that a logged set keeps its length when it is done again. */
export function getSetDurationSeconds(set: Set, fallback = USUAL_WORK_SECONDS): number {
  return readPlannedFirst(getSetDurationMeasurement(set)) ?? fallback;
}

/** The planned value as a positive whole number, else the logged one. */
export const readPlannedFirst = (measurement: SetMeasurement | null | undefined): number | null =>
  readPositiveWhole(measurement?.measurementPlaceholder) ?? readPositiveWhole(measurement?.measurementValue);

export const readLoggedFirst = (measurement: SetMeasurement | null | undefined): number | null =>
  readPositiveWhole(measurement?.measurementValue) ?? readPositiveWhole(measurement?.measurementPlaceholder);

/** A positive number, rounded. Of a text such as "8-12" the number that it begins with. */
export function readPositiveWhole(value: MeasurementValue | undefined): number | null {
  const number = typeof value === 'string' ? Number.parseFloat(value) : (value ?? 0);
  return Number.isFinite(number) && number > 0 ? Math.round(number) : null;
}
