import { INTERVAL_COUNTDOWN_SECONDS } from '@corvanta/shared/src/training/intervals/intervalSession';
import { type CircuitStep, nextOpenCircuitStep } from './circuitSteps';

/**
 * How far a circuit is. It keeps the start of the running stretch, so it runs on while the app sleeps and catches up
 * at the next tick. Every function gives back the very same state when nothing changes.
 */
export interface CircuitState {
  phase: 'ready' | 'work' | 'rest' | 'complete';
  /** The step that is being done or waited for, or null when all are done. */
  stepId: string | null;
  /** How long the phase lasts; null for work without a time. */
  targetMs: number | null;
  /** The time of this phase before it was last resumed. */
  accumulatedMs: number;
  /** Null while paused. */
  runningStartedAt: number | null;
}

export type CircuitTransition =
  | { kind: 'firstWork'; step: CircuitStep }
  | { kind: 'work'; step: CircuitStep; afterRest: boolean }
  | { kind: 'rest'; next: CircuitStep }
  | { kind: 'complete' };

export interface CircuitAdvance {
  state: CircuitState;
  /** The steps that this call completed. */
  completed: CircuitStep[];
  transitions: CircuitTransition[];
  /** How long ago the last phase that ran out had ended. */
  overflowMs: number;
}

type Steps = readonly CircuitStep[];

const COMPLETE: CircuitState = {
  phase: 'complete',
  stepId: null,
  targetMs: null,
  accumulatedMs: 0,
  runningStartedAt: null,
};

export const circuitElapsedMs = ({ accumulatedMs, runningStartedAt }: CircuitState, nowMs: number) =>
  accumulatedMs + (runningStartedAt === null ? 0 : Math.max(0, nowMs - runningStartedAt));

export function createCircuitState(steps: Steps): CircuitState {
  const first = nextOpenCircuitStep(steps);
  if (!first) return COMPLETE;
  return {
    phase: 'ready',
    stepId: first.id,
    targetMs: INTERVAL_COUNTDOWN_SECONDS * 1000,
    accumulatedMs: 0,
    runningStartedAt: null,
  };
}

/** After the end this starts again with what was left out. */
export function playCircuit(state: CircuitState, steps: Steps, nowMs: number): CircuitState {
  const current = state.phase === 'complete' ? createCircuitState(steps) : state;
  if (current.phase === 'complete' || current.runningStartedAt !== null) return state;
  return { ...current, runningStartedAt: nowMs };
}

export const pauseCircuit = (state: CircuitState, nowMs: number): CircuitState =>
  state.runningStartedAt === null
    ? state
    : { ...state, accumulatedMs: circuitElapsedMs(state, nowMs), runningStartedAt: null };

export const restartCircuitPhase = (state: CircuitState, nowMs: number): CircuitState =>
  state.phase === 'complete'
    ? state
    : { ...state, accumulatedMs: 0, runningStartedAt: state.runningStartedAt === null ? null : nowMs };

/** The person is done with the current work. What follows runs, also when the circuit was paused. */
export function finishCircuitStep(state: CircuitState, steps: Steps, nowMs: number): CircuitAdvance {
  const step = findStep(steps, state);
  if (state.phase !== 'work' || !step) return unchanged(state);
  const after = leaveStep(steps, step, { startedAt: nowMs, withRest: true });
  return { ...after, completed: [step], overflowMs: 0 };
}

/** Ends a wait at once. Skipped work stays open, and no rest follows it. */
export function skipCircuitStep(state: CircuitState, steps: Steps, nowMs: number): CircuitAdvance {
  const step = findStep(steps, state);
  if (state.phase === 'complete' || !step) return unchanged(state);
  const startedAt = state.runningStartedAt === null ? null : nowMs;
  const after =
    state.phase === 'work'
      ? leaveStep(steps, step, { startedAt, withRest: false })
      : beginWork(step, startedAt, state.phase === 'rest');
  return { ...after, completed: [], overflowMs: 0 };
}

const MOST_PHASES_A_TICK = 200;

/** Lets the time that has passed act, through as many phases as it covers. */
export function tickCircuit(start: CircuitState, steps: Steps, nowMs: number): CircuitAdvance {
  const result: CircuitAdvance = unchanged(start);
  let open = steps;
  for (let pass = 0; pass < MOST_PHASES_A_TICK; pass += 1) {
    const { state } = result;
    if (state.phase === 'complete') break;
    const step = findStep(open, state);
    if (!step || step.completed) {
      const next = nextOpenCircuitStep(open, state.stepId);
      if (!next) enter(result, { state: COMPLETE, transitions: [{ kind: 'complete' }] });
      else result.state = retarget(state, next, nowMs);
      continue;
    }
    const endsAt = phaseEndsAt(state);
    if (endsAt === null || nowMs < endsAt) break;
    result.overflowMs = nowMs - endsAt;
    if (state.phase === 'work') {
      result.completed.push(step);
      open = open.map((one) => (one === step ? { ...one, completed: true } : one));
      enter(result, leaveStep(open, step, { startedAt: endsAt, withRest: true }));
    } else {
      enter(result, endWait(state, step, endsAt));
    }
  }
  return result;
}

/** When the current phase ends, or null if it is paused or has no time. */
export const phaseEndsAt = ({ runningStartedAt, targetMs, accumulatedMs }: CircuitState): number | null =>
  runningStartedAt === null || targetMs === null ? null : runningStartedAt + targetMs - accumulatedMs;

type Entered = Pick<CircuitAdvance, 'state' | 'transitions'>;

function enter(result: CircuitAdvance, { state, transitions }: Entered) {
  result.state = state;
  result.transitions.push(...transitions);
}

const unchanged = (state: CircuitState): CircuitAdvance => ({
  state,
  completed: [],
  transitions: [],
  overflowMs: 0,
});

const findStep = (steps: Steps, { stepId }: CircuitState) => steps.find((step) => step.id === stepId);

const endWait = (state: CircuitState, step: CircuitStep, startedAt: number): Entered =>
  state.phase === 'ready'
    ? { state: workOn(step, startedAt), transitions: [{ kind: 'firstWork', step }] }
    : beginWork(step, startedAt, true);

const beginWork = (step: CircuitStep, startedAt: number | null, afterRest: boolean): Entered => ({
  state: workOn(step, startedAt),
  transitions: [{ kind: 'work', step, afterRest }],
});

/** After the last step there is no rest. */
function leaveStep(
  steps: Steps,
  step: CircuitStep,
  { startedAt, withRest }: { startedAt: number | null; withRest: boolean },
): Entered {
  const next = nextOpenCircuitStep(steps, step.id);
  if (!next) return { state: COMPLETE, transitions: [{ kind: 'complete' }] };
  if (!withRest || step.restSeconds <= 0) return beginWork(next, startedAt, false);
  const targetMs = step.restSeconds * 1000;
  return {
    state: { phase: 'rest', stepId: next.id, targetMs, accumulatedMs: 0, runningStartedAt: startedAt },
    transitions: [{ kind: 'rest', next }],
  };
}

const workOn = (step: CircuitStep, runningStartedAt: number | null): CircuitState => ({
  phase: 'work',
  stepId: step.id,
  targetMs: step.targetSeconds === null ? null : step.targetSeconds * 1000,
  accumulatedMs: 0,
  runningStartedAt,
});

/**
 * The awaited set was ticked on its card or removed. A wait then continues towards the next set, and work begins
 * again.
 */
const retarget = (state: CircuitState, next: CircuitStep, nowMs: number): CircuitState =>
  state.phase === 'work'
    ? workOn(next, state.runningStartedAt === null ? null : nowMs)
    : { ...state, stepId: next.id };
