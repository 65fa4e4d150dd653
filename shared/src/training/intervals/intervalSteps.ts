import type { HeartRateTarget } from '../../health/HeartRateTarget.ts';
import {
  getExerciseHeartRateTarget,
  getExerciseIntervalPhase,
  getExerciseRestHeartRateTarget,
  getExerciseRestLabel,
  type IntervalPhase,
} from '../workout/intervalTargets.ts';
import { setNumberOf } from '../workout/sets/setNumbers.ts';
import { getSetRestSeconds } from '../workout/sets/setRest.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { getSetDurationMeasurement, getSetDurationSeconds } from './intervalSets.ts';

/** "circuit" does all sets of one exercise before the next; "superset" goes round by round. */
export type IntervalOrderMode = 'circuit' | 'superset';

/** An exercise of a session and the key by which its results find back to it. */
export interface SessionExercise {
  entryKey: string;
  exercise: WorkoutDataEntry;
}

/** One timed stretch of work. */
export interface IntervalStep extends SessionExercise {
  id: string;
  exerciseIndex: number;
  setIndex: number;
  setNumber: number;
  totalSetsForExercise: number;
  measurementCode: string;
  targetSeconds: number;
  /** The rest after this step, or 0. */
  restSeconds: number;
  phase: IntervalPhase | null;
  heartRateTarget: HeartRateTarget | null;
  restHeartRateTarget: HeartRateTarget | null;
  restLabel: string | null;
}

/** A step or a set has the same id wherever it is computed. */
export const intervalStepId = (entryKey: string, setNumber: number, measurementCode: string) =>
  [entryKey, setNumber, measurementCode].join(':');

/** A group's steps in their order. Sets without a time are left out. */
export const buildIntervalWorkoutSteps = (
  exercises: readonly SessionExercise[],
  mode: IntervalOrderMode,
): IntervalStep[] => inOrder(exercises, mode).flatMap((place) => toStep(place) ?? []);

export interface SetPlace extends SessionExercise {
  exerciseIndex: number;
  setIndex: number;
  set: ExerciseSet;
}

/** Every set of these exercises in the given order. An exercise with fewer sets is left out of the last rounds. */
export function inOrder(exercises: readonly SessionExercise[], mode: IntervalOrderMode): SetPlace[] {
  const places = exercises.flatMap(({ entryKey, exercise }, exerciseIndex) =>
    (exercise.exerciseData ?? []).map((set, setIndex) => ({
      entryKey,
      exercise,
      exerciseIndex,
      setIndex,
      set,
    })),
  );
  return mode === 'circuit' ? places : places.sort((a, b) => a.setIndex - b.setIndex);
}

function toStep({ entryKey, exercise, exerciseIndex, setIndex, set }: SetPlace): IntervalStep | null {
  const timed = getSetDurationMeasurement(set);
  if (!timed) return null;
  const setNumber = setNumberOf(set, setIndex);
  return {
    id: intervalStepId(entryKey, setNumber, timed.measurementCode),
    entryKey,
    exercise,
    exerciseIndex,
    setIndex,
    setNumber,
    totalSetsForExercise: exercise.exerciseData?.length ?? 0,
    measurementCode: timed.measurementCode,
    targetSeconds: getSetDurationSeconds(set),
    restSeconds: getSetRestSeconds(set),
    phase: getExerciseIntervalPhase(exercise),
    heartRateTarget: getExerciseHeartRateTarget(exercise),
    restHeartRateTarget: getExerciseRestHeartRateTarget(exercise),
    restLabel: getExerciseRestLabel(exercise),
  };
}
