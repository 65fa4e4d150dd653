import {
  getIntervalElapsedMs,
  getIntervalPhaseTargetMs,
  rewindInterval,
  skipIntervalPhase,
  startInterval,
  toggleInterval,
} from '@corvanta/shared/src/training/intervals/advanceInterval';
import { getIntervalSessionRemainingSeconds } from '@corvanta/shared/src/training/intervals/intervalSession';
import { useEffect, useState } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { applyProgress, courseOf } from '../session/driveIntervals';
import {
  intervalSessionStore,
  type IntervalWorkoutSession,
  setIntervalState,
} from '../session/intervalSessions';

/** The clock is read again this often while it runs. */
const LOOK_MS = 200;

/** A running session as a screen shows it. */
export function useIntervalSession(session: IntervalWorkoutSession) {
  const { state } = session;
  const course = courseOf(session);
  const now = useNow(state.isRunning);
  const targetMs = getIntervalPhaseTargetMs(course, state);
  const elapsedMs = Math.min(targetMs, getIntervalElapsedMs(state, now));
  const step = course.steps[state.currentIndex];
  const nextIndex = state.phase === 'rest' ? state.pendingNextIndex : null;
  return {
    state,
    steps: course.steps,
    /** What is done now, or after the rest. */
    step: (nextIndex === null ? undefined : course.steps[nextIndex]) ?? step,
    remainingSeconds: Math.ceil((targetMs - elapsedMs) / 1000),
    progress: targetMs > 0 ? elapsedMs / targetMs : 0,
    /** Until the end of everything. */
    sessionSeconds: getIntervalSessionRemainingSeconds(course.steps, {
      ...state,
      completedStepIds: new Set(state.completedStepIds),
      phaseElapsedSeconds: elapsedMs / 1000,
    }),
    toggle: () => setIntervalState(toggleInterval(state, Date.now())),
    skip: () => applyProgress(session, skipIntervalPhase(course, state, Date.now())),
    rewind: () => setIntervalState(rewindInterval(course, state, Date.now())),
    restart: () => setIntervalState(startInterval(course, state.mode, [], Date.now())),
  };
}

/** The session that is under way, if any. */
export const useRunningInterval = () => useExternalStore(intervalSessionStore);

function useNow(isRunning: boolean): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const look = () => setNow(Date.now());
    look();
    if (!isRunning) return;
    const timer = setInterval(look, LOOK_MS);
    return () => clearInterval(timer);
  }, [isRunning]);
  return now;
}
