import { readPlannedFirst } from '../measurements/measurementValue.ts';
import type { ExerciseSet, SetMeasurement } from '../measurements/WorkoutDataEntry.ts';

/** A set is timed when it records one of these. */
const TIMED_CODES: readonly string[] = ['DURATION', 'HOLD_DURATION'];

/** Under this code a timed set records its repetitions too. */
export const INTERVAL_REPS_MEASUREMENT_CODE = 'REPS';

const USUAL_WORK_SECONDS = 30;

type Set = ExerciseSet | null | undefined;

export const getSetDurationMeasurement = (set: Set): SetMeasurement | null =>
  set?.setMeasurements?.find((one) => TIMED_CODES.includes(one.measurementCode)) ?? null;

/** The planned work seconds. The plan counts before the logged value, so that a repeated set keeps its length. */
export function getSetDurationSeconds(set: Set, fallback = USUAL_WORK_SECONDS): number {
  return readPlannedFirst(getSetDurationMeasurement(set)) ?? fallback;
}
