import type { IntervalSessionPhase } from '@corvanta/shared/src/intervals/intervalSession';
import { haptics } from '#/lib/haptics/haptics';
import { scheduleTimerCues } from './timerCues';
import {
  playIntervalBeginFeedback,
  playIntervalWorkoutFinishedFeedback,
  playIntervalWorkSetFinishedFeedback,
  playTimerBeep,
} from './workoutSounds';

interface CuedExercise {
  name: string;
  exerciseCode: string | null;
}

/** An event of timed training. `workCompleted` is false when the work was skipped. */
export type IntervalCueEvent =
  | { kind: 'firstWorkBegin' }
  | { kind: 'workBeginAfterRest' }
  | { kind: 'nextWorkBegin'; workCompleted: boolean; exercise: CuedExercise }
  | { kind: 'restBegin'; workCompleted: boolean; exercise: CuedExercise | null }
  | { kind: 'sessionComplete'; workCompleted: boolean };

/** Plays a sound and a vibration for what comes next, because the phone may lie on the floor. */
export function playIntervalCue(event: IntervalCueEvent) {
  switch (event.kind) {
    case 'firstWorkBegin':
    case 'workBeginAfterRest':
    case 'nextWorkBegin':
      haptics.medium();
      void playIntervalBeginFeedback();
      break;
    case 'restBegin':
      haptics.medium();
      void playIntervalWorkSetFinishedFeedback();
      break;
    case 'sessionComplete':
      haptics.success();
      void playIntervalWorkoutFinishedFeedback();
      break;
  }
}

const COUNTED_SECONDS = [3, 2, 1];

interface PhaseTiming {
  phase: IntervalSessionPhase;
  phaseEndAtMs: number;
  phaseTargetMs: number;
}

/** Counts down the phase's last seconds. Returns a function that stops it. */
export const scheduleIntervalPhaseCueTimers = ({ phaseEndAtMs, phaseTargetMs }: PhaseTiming) =>
  scheduleTimerCues(
    COUNTED_SECONDS.map((seconds) => seconds * 1000)
      .filter((before) => before < phaseTargetMs && phaseEndAtMs - before > Date.now())
      .map((before) => ({ atMs: phaseEndAtMs - before, play: () => void playTimerBeep() })),
  );
