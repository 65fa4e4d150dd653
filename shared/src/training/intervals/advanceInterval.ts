import { clamp } from '../../utils/clamp.ts';
import {
  findNextOpenIntervalStepIndex,
  getIntervalPhaseTargetSeconds,
  type IntervalLiveState,
  type IntervalSessionPhase,
} from './intervalSession.ts';
import type { IntervalOrderMode, IntervalStep } from './intervalSteps.ts';

/** What is trained by the clock. */
export interface IntervalCourse {
  steps: readonly IntervalStep[];
  /** A sequence of videos: each step counts in full, however soon it was left. */
  isVideoFlow?: boolean | undefined;
}

export type IntervalCue =
  | 'firstWorkBegin'
  | 'nextWorkBegin'
  | 'workBeginAfterRest'
  | 'restBegin'
  | 'sessionComplete';

export interface IntervalAnnouncement {
  cue: IntervalCue;
  /** The work before it ran its full time. */
  workCompleted: boolean;
  /** What comes next. */
  step: IntervalStep | null;
  /** When it was due. After a sleep of the app that may be long ago. */
  atMs: number;
}

export interface IntervalProgress {
  state: IntervalLiveState;
  /** What is to be written into the workout, in order. */
  saved: { step: IntervalStep; elapsedSeconds: number }[];
  announced: IntervalAnnouncement[];
}

/** The first state: a countdown to the first step that is still open. */
export function startInterval(
  { steps }: IntervalCourse,
  mode: IntervalOrderMode,
  completedStepIds: readonly string[],
  nowMs: number,
): IntervalLiveState {
  const first = findNextOpenIntervalStepIndex(steps, -1, new Set(completedStepIds));
  return {
    mode,
    phase: 'countdown',
    currentIndex: Math.max(0, first),
    pendingNextIndex: null,
    isRunning: first >= 0,
    accumulatedMs: 0,
    runningStartedAt: first >= 0 ? nowMs : null,
    completedStepIds: [...completedStepIds],
    loggedSeconds: {},
    isComplete: first < 0,
    updatedAt: nowMs,
  };
}

export const getIntervalElapsedMs = (state: IntervalLiveState, nowMs: number) =>
  state.accumulatedMs +
  (state.isRunning && state.runningStartedAt !== null ? Math.max(0, nowMs - state.runningStartedAt) : 0);

export const getIntervalPhaseTargetMs = (
  { steps }: IntervalCourse,
  { currentIndex, phase }: IntervalLiveState,
) => getIntervalPhaseTargetSeconds(steps[currentIndex], phase) * 1000;

/** Moves the session on to this moment, through as many phases as have passed since it was last looked at. */
export function advanceInterval(
  course: IntervalCourse,
  state: IntervalLiveState,
  nowMs: number,
): IntervalProgress {
  const progress: IntervalProgress = { state, saved: [], announced: [] };
  for (;;) {
    const { isRunning, isComplete, runningStartedAt, accumulatedMs } = progress.state;
    if (!isRunning || isComplete || runningStartedAt === null) return progress;
    const endMs = runningStartedAt + getIntervalPhaseTargetMs(course, progress.state) - accumulatedMs;
    if (endMs > nowMs) return progress;
    endPhase(course, progress, endMs, 'completed');
  }
}

/** Ends the phase early: the work counts as far as it went. */
export function skipIntervalPhase(
  course: IntervalCourse,
  state: IntervalLiveState,
  nowMs: number,
): IntervalProgress {
  const progress = advanceInterval(course, state, nowMs);
  if (!progress.state.isComplete) endPhase(course, progress, nowMs, 'skipped');
  return progress;
}

function endPhase(
  course: IntervalCourse,
  progress: IntervalProgress,
  atMs: number,
  reason: 'completed' | 'skipped',
): void {
  const { steps, isVideoFlow } = course;
  const { state } = progress;
  const announce = (cue: IntervalCue, index: number, workCompleted = false) => {
    if (state.isRunning || cue === 'sessionComplete') {
      progress.announced.push({ cue, workCompleted, step: steps[index] ?? null, atMs });
    }
  };
  const enter = (phase: IntervalSessionPhase, changes: Partial<IntervalLiveState> = {}) => {
    progress.state = {
      ...progress.state,
      phase,
      pendingNextIndex: null,
      accumulatedMs: 0,
      runningStartedAt: state.isRunning ? atMs : null,
      updatedAt: atMs,
      ...changes,
    };
  };

  const step = steps[state.currentIndex];
  if (state.phase === 'countdown') {
    enter('exercise');
    announce('firstWorkBegin', state.currentIndex);
    return;
  }
  if (state.phase === 'rest') {
    const next = state.pendingNextIndex ?? state.currentIndex;
    enter('exercise', { currentIndex: next });
    announce('workBeginAfterRest', next);
    return;
  }

  const completed = new Set(state.completedStepIds);
  if (step && !completed.has(step.id)) {
    const isFull = reason === 'completed' || isVideoFlow;
    const elapsed = Math.round(getIntervalElapsedMs(state, atMs) / 1000);
    const elapsedSeconds = isFull ? step.targetSeconds : clamp(elapsed, 0, step.targetSeconds);
    completed.add(step.id);
    progress.saved.push({ step, elapsedSeconds });
    progress.state = {
      ...state,
      completedStepIds: [...completed],
      loggedSeconds: { ...state.loggedSeconds, [step.id]: elapsedSeconds },
    };
  }
  const workCompleted = reason === 'completed';
  const next = findNextOpenIntervalStepIndex(steps, state.currentIndex, completed);
  if (next < 0) {
    enter('exercise', { isRunning: false, runningStartedAt: null, isComplete: true });
    announce('sessionComplete', next, workCompleted);
  } else if ((step?.restSeconds ?? 0) > 0) {
    enter('rest', { pendingNextIndex: next });
    announce('restBegin', next, workCompleted);
  } else {
    enter('exercise', { currentIndex: next });
    announce('nextWorkBegin', next, workCompleted);
  }
}

/** Later than this in a phase, going back restarts the phase. */
const BACK_TO_BEGINNING_MS = 3000;

/**
 * Returns to the beginning of the phase. Right after its start, it returns to the step before, which must then be
 * done again.
 */
export function rewindInterval(
  course: IntervalCourse,
  current: IntervalLiveState,
  nowMs: number,
): IntervalLiveState {
  const { state } = advanceInterval(course, current, nowMs);
  const isResting = state.phase === 'rest';
  const again = { accumulatedMs: 0, runningStartedAt: state.isRunning ? nowMs : null, updatedAt: nowMs };
  if (!state.isComplete && !isResting && getIntervalElapsedMs(state, nowMs) > BACK_TO_BEGINNING_MS) {
    return { ...state, ...again };
  }
  // From a rest and from the end, the step before is the one that was just done.
  const before = isResting || state.isComplete ? state.currentIndex : state.currentIndex - 1;
  const currentIndex = Math.max(0, before);
  const step = course.steps[currentIndex];
  const { [step?.id ?? '']: _undone, ...loggedSeconds } = state.loggedSeconds;
  return {
    ...state,
    ...again,
    phase: state.phase === 'countdown' ? 'countdown' : 'exercise',
    currentIndex,
    pendingNextIndex: null,
    isRunning: state.isRunning || state.isComplete,
    runningStartedAt: state.isRunning || state.isComplete ? nowMs : null,
    isComplete: false,
    completedStepIds: state.completedStepIds.filter((id) => id !== step?.id),
    loggedSeconds,
  };
}

export function toggleInterval(state: IntervalLiveState, nowMs: number): IntervalLiveState {
  return {
    ...state,
    isRunning: !state.isRunning,
    accumulatedMs: getIntervalElapsedMs(state, nowMs),
    runningStartedAt: state.isRunning ? null : nowMs,
    updatedAt: nowMs,
  };
}
