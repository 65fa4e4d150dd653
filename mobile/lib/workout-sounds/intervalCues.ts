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

/** What happened in timed training. `workCompleted` tells work that was done from work that was skipped. */
export type IntervalCueEvent =
  | { kind: 'firstWorkBegin' }
  | { kind: 'workBeginAfterRest' }
  | { kind: 'nextWorkBegin'; workCompleted: boolean; exercise: CuedExercise }
  | { kind: 'restBegin'; workCompleted: boolean; exercise: CuedExercise | null }
  | { kind: 'sessionComplete'; workCompleted: boolean };

/** Lets the person hear and feel what comes, while the phone lies on the floor. */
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

/** Counts down the phase's last seconds. Returns how to stop. */
export const scheduleIntervalPhaseCueTimers = ({ phaseEndAtMs, phaseTargetMs }: PhaseTiming) =>
  scheduleTimerCues(
    COUNTED_SECONDS.map((seconds) => seconds * 1000)
      .filter((before) => before < phaseTargetMs && phaseEndAtMs - before > Date.now())
      .map((before) => ({ atMs: phaseEndAtMs - before, play: () => void playTimerBeep() })),
  );
