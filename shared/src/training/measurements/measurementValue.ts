import type { ExerciseSet, MeasurementValue, SetMeasurement } from './WorkoutDataEntry.ts';

type Value = MeasurementValue | undefined;

/** Whether nothing is logged: null, undefined or an empty text. A 0 is a value. */
export const isEmptyValue = (value: Value): value is null | undefined | '' =>
  value === null || value === undefined || (typeof value === 'string' && value.trim() === '');

/** The number that a whole value spells, else null. */
export function readNumber(value: Value): number | null {
  if (isEmptyValue(value)) return null;
  const number = Number(value);
  return Number.isFinite(number) ? number : null;
}

const RANGE = /^\s*(\d+(?:\.\d+)?)\s*[-–]\s*(\d+(?:\.\d+)?)\s*$/;

/** A planned range such as "8-12" or "8 – 12", else null. */
export function readRange(value: Value): { min: number; max: number } | null {
  const match = typeof value === 'string' ? RANGE.exec(value) : null;
  return match && { min: Number(match[1]), max: Number(match[2]) };
}

/** The planned value as a positive whole number, else the logged one. */
export const readPlannedFirst = (measurement: SetMeasurement | null | undefined): number | null =>
  readPositiveWhole(measurement?.measurementPlaceholder) ?? readPositiveWhole(measurement?.measurementValue);

export const readLoggedFirst = (measurement: SetMeasurement | null | undefined): number | null =>
  readPositiveWhole(measurement?.measurementValue) ?? readPositiveWhole(measurement?.measurementPlaceholder);

/** A positive number, rounded. For a text such as "8-12" it is the first number. */
export function readPositiveWhole(value: Value): number | null {
  const number = typeof value === 'string' ? Number.parseFloat(value) : (value ?? 0);
  return Number.isFinite(number) && number > 0 ? Math.round(number) : null;
}

/** What a set has to show. Once it is done, its plan says nothing of it. */
export const shownMeasurements = ({ setCompleted, setMeasurements }: ExerciseSet) =>
  setCompleted === true
    ? setMeasurements?.map((one) => ({ ...one, measurementPlaceholder: null }))
    : setMeasurements;

export const findMeasurement = (set: ExerciseSet, code: string): SetMeasurement | undefined =>
  set.setMeasurements?.find((measurement) => measurement.measurementCode === code);
