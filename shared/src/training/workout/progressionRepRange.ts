import { readNumber, readRange } from '../measurements/measurementValue.ts';
import type { MeasurementValue } from '../measurements/WorkoutDataEntry.ts';

const MAX_PLANNED_REPS = 30;

/** A planned number of repetitions as a range, or null if it isn't one. */
export function progressionRepRange(value: MeasurementValue | undefined): [min: number, max: number] | null {
  const reps = readNumber(value);
  const { min, max } = reps === null ? (readRange(value) ?? {}) : { min: reps, max: reps };
  if (min === undefined || max === undefined || !Number.isInteger(min) || !Number.isInteger(max)) return null;
  return min >= 1 && min <= max && max <= MAX_PLANNED_REPS ? [min, max] : null;
}
