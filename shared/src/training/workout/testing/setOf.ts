import type { ExerciseSet, MeasurementValue } from '../../measurements/WorkoutDataEntry.ts';

type Values = Record<string, MeasurementValue>;

/** A set with these values by measurement code, and the plan they are measured against. */
export const setOf = (values: Values, planned: Values = {}, set: Partial<ExerciseSet> = {}): ExerciseSet => ({
  ...set,
  setMeasurements: Object.keys({ ...values, ...planned }).map((measurementCode) => ({
    measurementCode,
    measurementValue: values[measurementCode] ?? null,
    measurementPlaceholder: planned[measurementCode] ?? null,
  })),
});

/** The values of a set by measurement code. */
export const valuesOf = (set: ExerciseSet | undefined): Values =>
  Object.fromEntries(
    (set?.setMeasurements ?? []).map((one) => [one.measurementCode, one.measurementValue ?? null]),
  );
