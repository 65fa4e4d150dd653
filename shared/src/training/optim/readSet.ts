import { isEmptyValue } from '../measurements/measurementValue.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { ExerciseSet, MeasurementValue } from '../measurements/WorkoutDataEntry.ts';
import type { OptimBodyweightProfile } from './referenceLifts.table.ts';

const toNumber = (value: MeasurementValue | undefined): number | null => {
  const number = isEmptyValue(value) ? Number.NaN : Number(value);
  return Number.isFinite(number) ? number : null;
};

/** The first measurement that has one of the codes. */
export const findAnyMeasurement = (set: ExerciseSet, codes: readonly string[]) =>
  set.setMeasurements?.find(({ measurementCode }) => codes.includes(normalizeCode(measurementCode)));

/** What was logged, else what is planned. A set that is done has no plan to fall back on. */
export function measurementValue(set: ExerciseSet, codes: readonly string[]): number | null {
  const cell = findAnyMeasurement(set, codes);
  const isPlanned = isEmptyValue(cell?.measurementValue) && set.setCompleted !== true;
  return toNumber(isPlanned ? cell?.measurementPlaceholder : cell?.measurementValue);
}

export const measurementTargetValue = (set: ExerciseSet, codes: readonly string[]) =>
  toNumber(findAnyMeasurement(set, codes)?.measurementPlaceholder);

const loggedRpe = (set: ExerciseSet) => toNumber(findAnyMeasurement(set, ['RPE'])?.measurementValue);

export const hasLoggedRpe = (set: ExerciseSet) => loggedRpe(set) !== null;

/** Repetitions as they would have been to failure. */
export function rpeAdjustedReps(
  set: ExerciseSet,
  reps: number,
  isPlanned: boolean,
  isAdjusted: boolean,
): number {
  if (!isAdjusted) return reps;
  const rpe = isPlanned ? measurementTargetValue(set, ['RPE']) : loggedRpe(set);
  return rpe !== null && rpe >= 6 && rpe <= 10 ? reps + (10 - rpe) : reps;
}

/** What is moved when the body is the load, or part of it. */
export function effectiveBodyweightLoad(
  set: ExerciseSet,
  profile: OptimBodyweightProfile | null,
  bodyWeightKg: number | null | undefined,
  isPlanned: boolean,
): number | null {
  if (!profile || !bodyWeightKg || !Number.isFinite(bodyWeightKg) || bodyWeightKg <= 0) return null;
  const read = isPlanned ? measurementTargetValue : measurementValue;
  const isAdded = profile.loadMode === 'added';
  const codes = isAdded ? ['BODYWEIGHT_PLUS_WEIGHT', 'WEIGHT'] : ['BODYWEIGHT_MINUS_ASSISTANCE'];
  const other = Math.max(0, read(set, codes) ?? 0);
  const load = bodyWeightKg * profile.bodyweightContribution + (isAdded ? other : -other);
  return Number.isFinite(load) && load > 0 ? load : null;
}
