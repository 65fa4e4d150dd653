import { isSkippedSet, toStoredMeasurementValue } from '../../measurements/enteredValue.ts';
import { isEmptyValue } from '../../measurements/measurementValue.ts';
import { setNumberOf } from './setNumbers.ts';
import { getMeasurementCompletionValue, untickedMeasurements } from './setTargets.ts';
import type {
  ExerciseSet,
  MeasurementValue,
  SetMeasurement,
  WorkoutDataEntry,
} from '../../measurements/WorkoutDataEntry.ts';
import { isCallout, isExerciseVideo } from '../workoutDataTypes.ts';

export interface CompleteSetsOptions {
  /** The number of the ticked set, which also completes the open sets above it. */
  upTo: number | 'all';
  /** What was said or sent for that set, by measurement code and in stored units. */
  values?: Readonly<Partial<Record<string, MeasurementValue>>> | undefined;
  /** Beats per minute while that set was ticked. */
  heartRate?: number | null | undefined;
}

/**
 * Completes sets, for the screen, the watch and voice commands. Empty measurements get their planned values. A set
 * that was skipped with a 0 stays as typed. Returns the same entry if no set was open.
 */
export function completeSets(entry: WorkoutDataEntry, options: CompleteSetsOptions): WorkoutDataEntry {
  const sets = entry.exerciseData ?? [];
  if (sets.length === 0) return isExerciseVideo(entry) || isCallout(entry) ? withSingleSet(entry) : entry;
  const { upTo } = options;
  const isOpen = (set: ExerciseSet, number: number) =>
    set.setCompleted !== true && (upTo === 'all' || number <= upTo);
  if (!sets.some((set, index) => isOpen(set, setNumberOf(set, index)))) return entry;
  const exerciseData = sets.map((set, index) => {
    const number = setNumberOf(set, index);
    return isOpen(set, number) ? completeSet(set, number, options) : set;
  });
  return { ...entry, exerciseData };
}

/** Opens the set with this number again and those below it, and clears what completing them had filled in. */
export function reopenSets(entry: WorkoutDataEntry, from: number): WorkoutDataEntry {
  const sets = entry.exerciseData ?? [];
  const isDone = (set: ExerciseSet, index: number) =>
    set.setCompleted === true && setNumberOf(set, index) >= from;
  if (!sets.some(isDone)) return entry;
  const exerciseData = sets.map((set, index) => {
    if (!isDone(set, index)) return set;
    const setMeasurements = untickedMeasurements(set.setMeasurements ?? []);
    return { ...set, setCompleted: false, setMeasurements };
  });
  return { ...entry, exerciseData };
}

/** Videos and text cards have no sets until they are ticked. */
const withSingleSet = (entry: WorkoutDataEntry): WorkoutDataEntry => ({
  ...entry,
  exerciseData: [{ setNumber: 1, setCompleted: true, setMeasurements: [] }],
});

function completeSet(
  set: ExerciseSet,
  number: number,
  { upTo, values, heartRate }: CompleteSetsOptions,
): ExerciseSet {
  const isTicked = number === upTo;
  const given = (isTicked && values) || {};
  const measurements = (set.setMeasurements ?? []).map((one) => withGivenValue(one, given));
  if (isSkippedSet(measurements)) return { ...set, setCompleted: true, setMeasurements: measurements };
  return {
    ...set,
    setCompleted: true,
    setMeasurements: measurements.map((one) => {
      if (one.measurementCode === 'HEART_RATE') return withHeartRate(one, isTicked ? heartRate : null);
      const isFinal = one.measurementCode in given || !isEmptyValue(one.measurementValue);
      return isFinal ? one : { ...one, measurementValue: getMeasurementCompletionValue(one) };
    }),
  };
}

const withGivenValue = (measurement: SetMeasurement, given: NonNullable<CompleteSetsOptions['values']>) => {
  const value = given[measurement.measurementCode];
  return value === undefined
    ? measurement
    : { ...measurement, measurementValue: toStoredMeasurementValue(value) };
};

const withHeartRate = (measurement: SetMeasurement, heartRate: number | null | undefined) =>
  heartRate ? { ...measurement, measurementValue: heartRate } : measurement;
