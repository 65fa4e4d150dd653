import { GYM_WEIGHT_CODES } from '../../measurements/measurementGroups.ts';
import {
  isAccompanyingMeasurement,
  isSkippedSet,
  toStoredMeasurementValue,
} from '../../measurements/enteredValue.ts';
import { emptyMeasurement, getWorkoutMeasurementSchema } from '../../measurements/measurementSchema.ts';
import { findMeasurement, isEmptyValue } from '../../measurements/measurementValue.ts';
import { setCellLock, withOrderedSets } from './cellLocks.ts';
import { isSameKind, nextSetNumber } from './setNumbers.ts';
import type {
  ExerciseSet,
  MeasurementValue,
  SetMeasurement,
  SetType,
  WorkoutDataEntry,
} from '../../measurements/WorkoutDataEntry.ts';

/** Changes to the sets of an entry that was taken up. What changes nothing gives back the same entry. */

export const changeSet = (
  entry: WorkoutDataEntry,
  setNumber: number,
  change: (set: ExerciseSet) => ExerciseSet,
): WorkoutDataEntry => {
  const sets = entry.exerciseData ?? [];
  const changed = sets.map((set) => (set.setNumber === setNumber ? change(set) : set));
  return changed.every((set, index) => set === sets[index]) ? entry : { ...entry, exerciseData: changed };
};

/** Writes a value. Null removes it, and the planned value stays. */
export const enterMeasurement = (
  entry: WorkoutDataEntry,
  setNumber: number,
  code: string,
  entered: MeasurementValue,
): WorkoutDataEntry =>
  changeSet(entry, setNumber, (set) => {
    const measurements = set.setMeasurements ?? [];
    const measurementValue = toStoredMeasurementValue(entered);
    const current = measurements.find((one) => one.measurementCode === code);
    if ((current?.measurementValue ?? null) === measurementValue) return set;
    return {
      ...set,
      setMeasurements: current
        ? measurements.map((one) => (one === current ? { ...one, measurementValue } : one))
        : [...measurements, { ...emptyMeasurement(code), measurementValue }],
    };
  });

/** The set with something to aim for. Null clears it, and nothing older shows through. */
export function withTarget(set: ExerciseSet, code: string, target: MeasurementValue): ExerciseSet {
  const measurements = set.setMeasurements ?? [];
  const planned = { measurementValue: null, measurementPlaceholder: target };
  return {
    ...set,
    setMeasurements: measurements.some((one) => one.measurementCode === code)
      ? measurements.map((one) => (one.measurementCode === code ? { ...one, ...planned } : one))
      : [...measurements, { ...emptyMeasurement(code), ...planned }],
  };
}

/** Marks a plan that follows the set above. It is not stored: a plan that was counts as the person's own. */
const FOLLOWS = Symbol('follows the set above');
type Following = SetMeasurement & { [FOLLOWS]?: true };

/** One more set, planned as the last one was done. */
export function addSet(entry: WorkoutDataEntry): WorkoutDataEntry {
  const sets = entry.exerciseData ?? [];
  const last = sets.at(-1);
  const isChained = last?.setType === 'dropset' || last?.setType === 'myorep';
  const added: ExerciseSet = {
    setNumber: nextSetNumber(sets),
    setCompleted: false,
    ...(isChained && { setType: last.setType }),
    setMeasurements: last
      ? (last.setMeasurements ?? []).map(toFollowingPlan)
      : getWorkoutMeasurementSchema(entry).map((column) => ({ ...column })),
  };
  return { ...entry, exerciseData: [...sets, added] };
}

const toFollowingPlan = (measurement: SetMeasurement): Following =>
  isEmptyValue(measurement.measurementValue) ? measurement : { ...toPlan(measurement), [FOLLOWS]: true };

/** Plans the next set like the last one of its kind, where it has no plan of its own. */
export function planNextSet(entry: WorkoutDataEntry): WorkoutDataEntry {
  const sets = entry.exerciseData ?? [];
  const index = sets.findIndex((set) => !set.setCompleted);
  const next = sets[index];
  if (!next?.setNumber) return entry;
  const done = sets
    .slice(0, index)
    .filter((set) => isSameKind(set, next) && !isSkippedSet(set.setMeasurements));
  return changeSet(entry, next.setNumber, (set) => {
    const measurements = set.setMeasurements ?? [];
    const planned = measurements.map((one) => {
      const corrected = correctedWeight(done, one);
      return planAfter(one, corrected ?? lastValue(done, one.measurementCode), corrected !== undefined);
    });
    const isChanged = planned.some((one, at) => one !== measurements[at]);
    return isChanged ? { ...set, setMeasurements: planned } : set;
  });
}

const lastValue = (sets: readonly ExerciseSet[], code: string) =>
  sets.map((set) => findMeasurement(set, code)?.measurementValue).findLast((value) => !isEmptyValue(value));

/** What was lifted where the same weight was planned: whoever owns no heavier one won't have it in the next set, either. */
function correctedWeight(
  sets: readonly ExerciseSet[],
  { measurementCode, measurementPlaceholder }: SetMeasurement,
): MeasurementValue | undefined {
  if (!GYM_WEIGHT_CODES.has(measurementCode) || isEmptyValue(measurementPlaceholder)) return undefined;
  const alike = sets
    .map((set) => findMeasurement(set, measurementCode))
    .findLast((one) => one?.measurementPlaceholder === measurementPlaceholder)?.measurementValue;
  return isEmptyValue(alike) ? undefined : alike;
}

function planAfter(
  measurement: Following,
  lately: MeasurementValue | undefined,
  isCorrected: boolean,
): Following {
  const { measurementCode, measurementPlaceholder } = measurement;
  const hasOwnPlan = !isEmptyValue(measurementPlaceholder) && !measurement[FOLLOWS] && !isCorrected;
  if (hasOwnPlan || isAccompanyingMeasurement(measurementCode)) return measurement;
  return isEmptyValue(lately) || lately === measurementPlaceholder
    ? measurement
    : { ...measurement, measurementPlaceholder: lately, [FOLLOWS]: true };
}

/** The last set of an entry stays: an exercise without sets could not be logged. */
export function removeSet(entry: WorkoutDataEntry, setNumber: number): WorkoutDataEntry {
  const sets = entry.exerciseData ?? [];
  const others = sets.filter((set) => set.setNumber !== setNumber);
  if (others.length === 0 || others.length === sets.length) return entry;
  return withOrderedSets(entry, others);
}

/** Puts a removed set back in its place. `locked` are the codes of its cells that planning left alone. */
export function restoreSet(
  entry: WorkoutDataEntry,
  set: ExerciseSet,
  locked: readonly string[] = [],
): WorkoutDataEntry {
  const sets = entry.exerciseData ?? [];
  const index = Math.min(set.setNumber ?? Infinity, sets.length + 1) - 1;
  return locked.reduce(
    (restored, code) => setCellLock(restored, index + 1, code, true),
    withOrderedSets(entry, sets.toSpliced(index, 0, set)),
  );
}

export const changeSetType = (entry: WorkoutDataEntry, setNumber: number, setType: SetType) =>
  changeSet(entry, setNumber, (set) => ({ ...set, setType, isDropsetStart: null }));

export const setDropsetStart = (entry: WorkoutDataEntry, setNumber: number, isDropsetStart: boolean) =>
  changeSet(entry, setNumber, (set) => ({ ...set, isDropsetStart }));

/** The logged values become the plan for the next time, except effort and heart rate. */
export function toPlan(measurement: SetMeasurement): SetMeasurement {
  const { measurementCode, measurementValue } = measurement;
  if (isEmptyValue(measurementValue)) return measurement;
  const isPlannable = measurementCode !== 'RPE' && measurementCode !== 'HEART_RATE';
  return {
    ...measurement,
    measurementValue: null,
    ...(isPlannable && { measurementPlaceholder: measurementValue }),
  };
}
