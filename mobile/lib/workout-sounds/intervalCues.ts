import type { IntervalSessionPhase } from '@corvanta/shared/src/intervals/intervalSession';
import { haptics } from '#/lib/haptics/haptics';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { canSpeak, say, stopSaying } from '#/platform/speech/speaking';
import { intervalSoundSettings } from './intervalSoundSettings';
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
  const { isOn, speaksNames } = intervalSoundSettings.getSnapshot();
  if (isOn) playSound(event);
  if (isOn && speaksNames && 'exercise' in event && event.exercise) void speakAfterSound(event.exercise.name);
}

/** The sound that begins a part lasts about as long. */
const SOUND_MS = 700;

/** A phone without a voice stays with the sounds. */
async function speakAfterSound(name: string) {
  if (!canSpeak()) return;
  await new Promise((resolve) => setTimeout(resolve, SOUND_MS));
  await stopSaying();
  await say(name, { language: chosenLanguage.getSnapshot() }).catch(() => undefined);
}

function playSound(event: IntervalCueEvent) {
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
      .map((before) => ({ atMs: phaseEndAtMs - before, play: countDown })),
  );

function countDown() {
  if (intervalSoundSettings.getSnapshot().isOn) void playTimerBeep();
}
