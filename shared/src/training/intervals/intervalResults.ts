/*
 * Writes the outcome of timed training back into an exercise: measured seconds, sets done as
 * planned and counted repetitions. The writers find their set by number through one shared helper
 * and return a new exercise, so the one passed in stays unchanged. Repetitions need a second pass
 * over all sets, because whether their column stays depends on the whole exercise.
 */
import { emptyMeasurement } from '../measurements/measurementSchema.ts';
import {
  findMeasurement,
  isEmptyValue,
  readLoggedFirst,
  readPositiveWhole,
} from '../measurements/measurementValue.ts';
import { setNumberOf } from '../workout/sets/setNumbers.ts';
import { getMeasurementCompletionValue } from '../workout/sets/setTargets.ts';
import type {
  ExerciseSet,
  MeasurementValue,
  SetMeasurement,
  WorkoutDataEntry,
} from '../measurements/WorkoutDataEntry.ts';
import { INTERVAL_REPS_MEASUREMENT_CODE } from './intervalSets.ts';
import type { IntervalStep } from './intervalSteps.ts';

/** Ticks a set with the seconds that were measured for it. */
export const saveIntervalMeasurementToExercise = (
  exercise: WorkoutDataEntry,
  result: { setNumber: number; measurementCode: string; elapsedSeconds: number },
): WorkoutDataEntry =>
  mapSet(exercise, result.setNumber, (set) => {
    const measurement = findMeasurement(set, result.measurementCode);
    // A set that lacks this measurement gets an empty one to hold the seconds, which is appended
    // below.
    const logged = {
      ...(measurement ?? emptyMeasurement(result.measurementCode)),
      measurementValue: result.elapsedSeconds,
    };
    const others = set.setMeasurements ?? [];
    return {
      ...set,
      setCompleted: true,
      setMeasurements: measurement
        ? others.map((one) => (one === measurement ? logged : withPlannedValue(one)))
        : [...others, logged],
    };
  });

/** Ticks a set as planned. */
export const completePlannedSet = (exercise: WorkoutDataEntry, setNumber: number): WorkoutDataEntry =>
  mapSet(exercise, setNumber, (set) => ({
    ...set,
    setCompleted: true,
    setMeasurements: (set.setMeasurements ?? []).map(withPlannedValue),
  }));

/** Fills an empty value like a tick would: with the low end of a range, and never with an effort. */
function withPlannedValue(measurement: SetMeasurement): SetMeasurement {
  // Falsy both when a value is already logged and when there is nothing to fill in, so either way
  // the measurement is returned as it was.
  const planned = isEmptyValue(measurement.measurementValue) && getMeasurementCompletionValue(measurement);
  return planned ? { ...measurement, measurementValue: planned } : measurement;
}

/**
 * Looks the set up by number, as the writers do, and gives null when no set has that number.
 */
export function getIntervalStepPlannedReps({ exercise, setNumber }: IntervalStep): number | null {
  const set = exercise.exerciseData?.find((one, index) => setNumberOf(one, index) === setNumber);
  return set ? readLoggedFirst(findMeasurement(set, INTERVAL_REPS_MEASUREMENT_CODE)) : null;
}

/**
 * Writes the repetitions counted in a timed set. The column comes with the first count, and goes with the last unless
 * repetitions are planned.
 */
export function setIntervalRepsOnExercise(
  exercise: WorkoutDataEntry,
  setNumber: number,
  reps: MeasurementValue,
): WorkoutDataEntry {
  const measurementValue = readPositiveWhole(reps);
  // A null count is still written where the column exists, since that is how a count is cleared; a
  // set without the column is left alone.
  const written = mapSet(exercise, setNumber, (set) =>
    repsOf(set) || measurementValue !== null ? withReps(set, { measurementValue }) : set,
  );
  const sets = written.exerciseData ?? [];
  // Judged after the write and over all sets: clearing one set must not remove a column in which
  // another still has a count or a plan.
  const isInUse = sets.some((set) => readLoggedFirst(repsOf(set)) !== null);
  return {
    ...written,
    exerciseData: sets.map((set) => {
      // One count gives the column to the other sets too, with an empty value.
      if (isInUse) return repsOf(set) ? set : withReps(set, {});
      return { ...set, setMeasurements: (set.setMeasurements ?? []).filter((one) => one !== repsOf(set)) };
    }),
  };
}

const repsOf = (set: ExerciseSet) => findMeasurement(set, INTERVAL_REPS_MEASUREMENT_CODE);

function withReps(set: ExerciseSet, change: Partial<SetMeasurement>): ExerciseSet {
  const all = set.setMeasurements ?? [];
  const current = repsOf(set);
  // The change is spread last, so it replaces only the fields it names and a planned value
  // survives.
  const reps = { ...(current ?? emptyMeasurement(INTERVAL_REPS_MEASUREMENT_CODE)), ...change };
  return {
    ...set,
    setMeasurements: current ? all.map((one) => (one === current ? reps : one)) : [...all, reps],
  };
}

/**
 * A number that matches no set changes nothing, and missing set data becomes an empty list.
 */
const mapSet = (
  exercise: WorkoutDataEntry,
  setNumber: number,
  change: (set: ExerciseSet) => ExerciseSet,
): WorkoutDataEntry => ({
  ...exercise,
  exerciseData: (exercise.exerciseData ?? []).map((set, index) =>
    setNumberOf(set, index) === setNumber ? change(set) : set,
  ),
});
