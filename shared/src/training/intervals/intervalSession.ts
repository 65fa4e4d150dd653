import { isRecord } from '../../utils/isRecord.ts';
import type { IntervalOrderMode, IntervalStep } from './intervalSteps.ts';

/** The time to get ready before the first work of a session or circuit. */
export const INTERVAL_COUNTDOWN_SECONDS = 5;

export type IntervalSessionPhase = 'countdown' | 'exercise' | 'rest';

/** How far an interval session is. Its clock keeps the start of the running stretch, so it runs on while the app sleeps. */
export interface IntervalLiveState {
  mode: IntervalOrderMode;
  phase: IntervalSessionPhase;
  currentIndex: number;
  /** The step after a rest. */
  pendingNextIndex: number | null;
  isRunning: boolean;
  /** The time of this phase before it was last resumed. */
  accumulatedMs: number;
  runningStartedAt: number | null;
  completedStepIds: string[];
  /** By step id. */
  loggedSeconds: Record<string, number>;
  isComplete: boolean;
  updatedAt: number;
}

/** Whether a stored value is the state of a session that has not run to its end. */
export function isOpenState(stored: unknown): stored is IntervalLiveState {
  if (!isRecord(stored)) return false;
  const isNumberOrNull = (value: unknown) => value === null || typeof value === 'number';
  return (
    (stored.mode === 'circuit' || stored.mode === 'superset') &&
    (stored.phase === 'countdown' || stored.phase === 'exercise' || stored.phase === 'rest') &&
    typeof stored.currentIndex === 'number' &&
    isNumberOrNull(stored.pendingNextIndex) &&
    typeof stored.isRunning === 'boolean' &&
    typeof stored.accumulatedMs === 'number' &&
    isNumberOrNull(stored.runningStartedAt) &&
    Array.isArray(stored.completedStepIds) &&
    isRecord(stored.loggedSeconds) &&
    stored.isComplete === false
  );
}

export function getIntervalPhaseTargetSeconds(
  step: IntervalStep | null | undefined,
  phase: IntervalSessionPhase,
): number {
  switch (phase) {
    case 'countdown':
      return INTERVAL_COUNTDOWN_SECONDS;
    case 'rest':
      return Math.max(1, step?.restSeconds ?? 0);
    case 'exercise':
      return Math.max(1, step?.targetSeconds ?? 0);
  }
}

type CompletedIds = ReadonlySet<string>;

/** The open steps from this place on, then those before it that were left out. */
function openSteps(steps: readonly IntervalStep[], from: number, completed: CompletedIds): IntervalStep[] {
  const start = Math.max(0, from);
  return [...steps.slice(start), ...steps.slice(0, start)].filter((step) => !completed.has(step.id));
}

/** The index of the step to do after the current one; -1 when nothing is left. */
export function findNextOpenIntervalStepIndex(
  steps: readonly IntervalStep[],
  currentIndex: number,
  completed: CompletedIds,
): number {
  const [next] = openSteps(steps, currentIndex + 1, completed);
  return next ? steps.indexOf(next) : -1;
}

export interface IntervalSessionPosition {
  phase: IntervalSessionPhase;
  currentIndex: number;
  pendingNextIndex: number | null;
  completedStepIds: CompletedIds;
  phaseElapsedSeconds: number;
}

/** Until the session's end. The rest after the last step is never taken. */
export function getIntervalSessionRemainingSeconds(
  steps: readonly IntervalStep[],
  { phase, currentIndex, pendingNextIndex, completedStepIds, phaseElapsedSeconds }: IntervalSessionPosition,
): number {
  const current = steps[currentIndex];
  const left = Math.max(0, getIntervalPhaseTargetSeconds(current, phase) - phaseElapsedSeconds);
  const openFrom = (index: number) => openSteps(steps, index, completedStepIds);
  switch (phase) {
    case 'countdown':
      return left + lengthOf(openFrom(currentIndex));
    case 'rest':
      return left + lengthOf(openFrom(pendingNextIndex ?? currentIndex + 1));
    case 'exercise': {
      const others = openFrom(currentIndex + 1).filter((step) => step !== current);
      return left + (others.length > 0 ? (current?.restSeconds ?? 0) : 0) + lengthOf(others);
    }
  }
}

const lengthOf = (steps: readonly IntervalStep[]) =>
  steps.reduce((sum, step) => sum + step.targetSeconds + step.restSeconds, 0) -
  (steps.at(-1)?.restSeconds ?? 0);
