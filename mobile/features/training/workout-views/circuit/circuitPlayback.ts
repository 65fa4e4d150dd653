import type { IntervalLiveState } from '@corvanta/shared/src/training/intervals/intervalSession';
import {
  buildIntervalWorkoutSteps,
  type SessionExercise,
} from '@corvanta/shared/src/training/intervals/intervalSteps';
import { circuitElapsedMs, type CircuitState } from './circuitEngine';
import { circuitOrderOf, type CircuitStep, nextOpenCircuitStep } from './circuitSteps';

const MOST_REMEMBERED = 32;

/** Circuits run on while their player is off the screen. */
const remembered = new Map<string, CircuitState>();

export const circuitPlaybackKey = (workoutLogId: string | null | undefined, groupId: number) =>
  JSON.stringify([workoutLogId ?? '', groupId]);

export const readCircuitPlayback = (key: string): CircuitState | undefined => remembered.get(key);

export function rememberCircuitPlayback(key: string, state: CircuitState) {
  remembered.set(key, state);
  const [oldest] = remembered.keys();
  if (remembered.size > MOST_REMEMBERED && oldest !== undefined) remembered.delete(oldest);
}

export const forgetCircuitPlayback = (key: string) => void remembered.delete(key);

/** The state from which the interval timer can continue this circuit, or null if its next work has no time. */
export function circuitIntervalHandoff(
  exercises: readonly SessionExercise[],
  steps: readonly CircuitStep[],
  state: CircuitState,
  nowMs: number,
): IntervalLiveState | null {
  const awaited = steps.find((step) => step.id === state.stepId && !step.completed);
  const current = awaited ?? nextOpenCircuitStep(steps);
  const mode = circuitOrderOf(exercises);
  const currentIndex = buildIntervalWorkoutSteps(exercises, mode).findIndex(
    (step) => step.id === current?.id,
  );
  if (currentIndex < 0) return null;
  const isAtWork = state.phase === 'work' && current === awaited;
  return {
    mode,
    phase: isAtWork ? 'exercise' : 'countdown',
    currentIndex,
    pendingNextIndex: null,
    isRunning: true,
    accumulatedMs: isAtWork ? circuitElapsedMs(state, nowMs) : 0,
    runningStartedAt: nowMs,
    completedStepIds: steps.filter((step) => step.completed).map((step) => step.id),
    loggedSeconds: {},
    isComplete: false,
    updatedAt: nowMs,
  };
}
