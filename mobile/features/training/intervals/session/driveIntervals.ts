import { nameEntry } from '@corvanta/shared/src/training/workout/entryMedia';
import {
  advanceInterval,
  type IntervalAnnouncement,
  type IntervalCourse,
  type IntervalProgress,
  getIntervalPhaseTargetMs,
} from '@corvanta/shared/src/training/intervals/advanceInterval';
import type { IntervalCueEvent } from '@corvanta/shared/src/training/intervals/intervalCues';
import { saveIntervalMeasurementToExercise } from '@corvanta/shared/src/training/intervals/intervalResults';
import { buildIntervalWorkoutSteps } from '@corvanta/shared/src/training/intervals/intervalSteps';
import { findMeasurement, readNumber } from '@corvanta/shared/src/training/measurements/measurementValue';
import { findSet } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { getResolvedWorkoutExerciseCode } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { completePlayedSet } from '#/features/training/active-workout/setCompletion';
import { haptics } from '#/lib/haptics/haptics';
import { getT } from '#/lib/localization/chosenLanguage';
import { playIntervalCue, scheduleIntervalPhaseCueTimers } from '#/lib/workout-sounds/intervalCues';
import { keepTicking } from '#/lib/workout-sounds/keepTicking';
import { intervalActivity } from '../intervalActivity';
import { intervalSessionStore, type IntervalWorkoutSession, setIntervalState } from './intervalSessions';

const TICK_MS = 250;
/** What happened longer ago, as after a sleep of the phone, is not announced any more. */
const CUE_TOLERANCE_MS = 1500;

export const courseOf = ({ exercises, mode }: IntervalWorkoutSession): IntervalCourse => ({
  steps: buildIntervalWorkoutSteps(exercises, mode),
});

/** To be called once at start. From then on a running session goes on by itself, whatever the screen shows. */
export function initIntervals() {
  let stop: (() => void) | null = null;
  let cued: IntervalWorkoutSession['state'] | null = null;
  let cancelCues: (() => void) | null = null;
  let shown: IntervalWorkoutSession | null = null;

  intervalSessionStore.subscribe(() => {
    const session = intervalSessionStore.getSnapshot();
    if (shown !== session) showActivity(shown, session);
    shown = session;
    const isRunning = session?.state.isRunning === true;
    if (isRunning && !stop) stop = startTicking(session.title);
    if (!isRunning && stop) {
      stop();
      stop = null;
    }
    if (cued === (session?.state ?? null)) return;
    cued = session?.state ?? null;
    cancelCues?.();
    cancelCues = session && isRunning ? scheduleCues(session) : null;
  });
}

function showActivity(before: IntervalWorkoutSession | null, session: IntervalWorkoutSession | null) {
  const { sync, end } = intervalActivity.get();
  if (before && before.sessionId !== session?.sessionId) {
    end?.(before, { isTerminal: before.source.kind === 'timer' });
  }
  if (session?.state.isComplete) end?.(session, { isTerminal: false });
  else if (session) sync?.(session);
}

const startTicking = (title: string) =>
  keepTicking({ owner: 'intervals', title, everyMs: TICK_MS, onTick: tick });

function tick() {
  const session = intervalSessionStore.getSnapshot();
  if (session) applyProgress(session, advanceInterval(courseOf(session), session.state, Date.now()));
}

/** Keeps where the session has come, logs what was done and says what comes. */
export function applyProgress(
  session: IntervalWorkoutSession,
  { state, saved, announced }: IntervalProgress,
) {
  if (state === session.state) return;
  setIntervalState(state);
  if (session.source.kind === 'workout') {
    for (const { step, elapsedSeconds } of saved) {
      const { entryKey, setNumber, measurementCode, targetSeconds } = step;
      completePlayedSet(entryKey, setNumber, (entry) => {
        const set = findSet(entry, setNumber);
        const logged = set?.setCompleted
          ? readNumber(findMeasurement(set, measurementCode)?.measurementValue)
          : null;
        // Whoever goes back and skips on has done the set all the same.
        if (elapsedSeconds < targetSeconds && (logged ?? 0) > elapsedSeconds) return entry;
        return saveIntervalMeasurementToExercise(entry, { setNumber, measurementCode, elapsedSeconds });
      });
    }
  }
  const now = Date.now();
  const latest = announced.findLast(({ atMs }) => now - atMs <= CUE_TOLERANCE_MS);
  if (latest) playIntervalCue(toCue(latest));
  // While it is paused nothing is announced.
  else if (announced.length === 0 && saved.length > 0) haptics.light();
}

function toCue({ cue, workCompleted, step }: IntervalAnnouncement): IntervalCueEvent {
  const t = getT();
  // The rounds of a timer without a workout have no names to say.
  const exercise = step?.exercise.exerciseCode
    ? {
        name: nameEntry(step.exercise, t),
        exerciseCode: getResolvedWorkoutExerciseCode(step.exercise),
      }
    : null;
  switch (cue) {
    case 'firstWorkBegin':
    case 'workBeginAfterRest':
      return { kind: cue };
    case 'nextWorkBegin':
    case 'restBegin':
      return { kind: cue, workCompleted, exercise };
    case 'sessionComplete':
      return { kind: cue, workCompleted };
  }
}

function scheduleCues(session: IntervalWorkoutSession) {
  const { state } = session;
  const phaseTargetMs = getIntervalPhaseTargetMs(courseOf(session), state);
  const phaseEndAtMs = (state.runningStartedAt ?? 0) + phaseTargetMs - state.accumulatedMs;
  return scheduleIntervalPhaseCueTimers({ phase: state.phase, phaseEndAtMs, phaseTargetMs });
}
