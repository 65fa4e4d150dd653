import { getPlayedOrderMode } from '@corvanta/shared/src/training/intervals/intervalGroups';
import {
  completePlannedSet,
  saveIntervalMeasurementToExercise,
} from '@corvanta/shared/src/training/intervals/intervalResults';
import {
  getSetDurationMeasurement,
  getSetDurationSeconds,
  INTERVAL_REPS_MEASUREMENT_CODE,
} from '@corvanta/shared/src/training/intervals/intervalSets';
import {
  inOrder,
  type IntervalOrderMode,
  intervalStepId,
  type SessionExercise,
  type SetPlace,
} from '@corvanta/shared/src/training/intervals/intervalSteps';
import {
  findMeasurement,
  readLoggedFirst,
} from '@corvanta/shared/src/training/measurements/measurementValue';
import { setNumberOf } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { getSetRestSeconds } from '@corvanta/shared/src/training/workout/sets/setRest';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';

/** One set of a circuit. One without a time lasts until the person says that it is done. */
export interface CircuitStep extends SessionExercise {
  id: string;
  setNumber: number;
  /** From 1. */
  round: number;
  targetSeconds: number | null;
  /** The measurement of the set's time, or null without one. */
  measurementCode: string | null;
  targetReps: number | null;
  /** The rest after this step, or 0. */
  restSeconds: number;
  completed: boolean;
}

/** The sets of a group round by round, or exercise by exercise where it has a warm-up or a cool-down. */
export const buildCircuitSteps = (exercises: readonly SessionExercise[]): CircuitStep[] =>
  inOrder(exercises, circuitOrderOf(exercises)).map(toStep);

export const circuitOrderOf = (exercises: readonly SessionExercise[]): IntervalOrderMode =>
  getPlayedOrderMode(exercises.map(({ exercise }) => exercise));

function toStep({ entryKey, exercise, setIndex, set }: SetPlace): CircuitStep {
  const timed = getSetDurationMeasurement(set);
  const setNumber = setNumberOf(set, setIndex);
  return {
    id: intervalStepId(entryKey, setNumber, timed?.measurementCode ?? INTERVAL_REPS_MEASUREMENT_CODE),
    entryKey,
    exercise,
    setNumber,
    round: setIndex + 1,
    targetSeconds: timed && getSetDurationSeconds(set),
    measurementCode: timed?.measurementCode ?? null,
    targetReps: readLoggedFirst(findMeasurement(set, INTERVAL_REPS_MEASUREMENT_CODE)),
    restSeconds: getSetRestSeconds(set),
    completed: set.setCompleted === true,
  };
}

export const circuitRoundCount = (steps: readonly CircuitStep[]) =>
  Math.max(0, ...steps.map((step) => step.round));

/** The first open step after this one, or of all without one. Steps before it that were left out wait for the next play. */
export function nextOpenCircuitStep(
  steps: readonly CircuitStep[],
  stepId?: string | null,
): CircuitStep | null {
  const index = steps.findIndex((step) => step.id === stepId);
  return steps.slice(index + 1).find((step) => !step.completed) ?? null;
}

/** Ticks the step's set. A timed one logs its planned time, also when the person was done early. */
export const completeCircuitStepOnExercise = (
  entry: WorkoutDataEntry,
  { setNumber, measurementCode, targetSeconds }: CircuitStep,
): WorkoutDataEntry =>
  measurementCode && targetSeconds
    ? saveIntervalMeasurementToExercise(entry, { setNumber, measurementCode, elapsedSeconds: targetSeconds })
    : completePlannedSet(entry, setNumber);
