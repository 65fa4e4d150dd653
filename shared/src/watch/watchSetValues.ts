import type { ExerciseSet, MeasurementValue } from '../training/measurements/WorkoutDataEntry.ts';

/** What the watch's kilograms and seconds may be logged as. */
export const WATCH_WEIGHT_CODES = ['WEIGHT', 'BODYWEIGHT_PLUS_WEIGHT', 'BODYWEIGHT_MINUS_ASSISTANCE'];
export const WATCH_SECONDS_CODES = ['DURATION', 'HOLD_DURATION'];

/** What the watch tells of a set. Null empties a value, and what is absent stays as it is. */
export interface WatchSetValues {
  reps?: number | null | undefined;
  weightKg?: number | null | undefined;
  seconds?: number | null | undefined;
  rpe?: number | null | undefined;
}

const PLACES = {
  reps: ['REPS'],
  weightKg: WATCH_WEIGHT_CODES,
  seconds: WATCH_SECONDS_CODES,
  rpe: ['RPE'],
} satisfies Record<keyof WatchSetValues, readonly string[]>;

const FIELDS = Object.keys(PLACES) as (keyof WatchSetValues)[];

/** The values by measurement code. Those that the set doesn't measure are dropped. */
export function toSetValues(
  set: ExerciseSet | undefined,
  given: WatchSetValues,
): Record<string, MeasurementValue> {
  const codes = (set?.setMeasurements ?? []).map(({ measurementCode }) => measurementCode);
  const values: Record<string, MeasurementValue> = {};
  for (const field of FIELDS) {
    const value = given[field];
    const code = codes.find((one) => PLACES[field].includes(one));
    if (code !== undefined && value !== undefined) values[code] = value;
  }
  return values;
}

/** Reads the values of a request. Anything but a number, or nothing, is refused. */
export function readSetValues(request: Readonly<Record<string, unknown>>): WatchSetValues {
  const values: WatchSetValues = {};
  for (const field of FIELDS) {
    const value = request[field];
    if (value === undefined) continue;
    if (value !== null && !(typeof value === 'number' && Number.isFinite(value))) {
      throw new TypeError(`The watch has sent no number as "${field}".`);
    }
    values[field] = value;
  }
  return values;
}
