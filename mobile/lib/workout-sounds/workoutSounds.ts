import { openTrainingAudio, playSound } from '#/platform/audio/audio';
import beep from './files/beep.wav';
import begin from './files/begin.wav';
import done from './files/done.wav';
import rest from './files/rest.wav';

let mode: Promise<void> | null = null;

/** Resolves once sounds are heard as training needs it. Never rejects: a sound is worth no failure. */
export function ensureWorkoutAudioMode(): Promise<void> {
  mode ??= openTrainingAudio().catch(() => {
    mode = null;
  });
  return mode;
}

async function play(file: number) {
  await ensureWorkoutAudioMode();
  // Browsers refuse sounds before the first touch, and a phone may be in a call.
  await playSound(file).catch(() => {});
}

/** Counts the last seconds of a rest or of timed work. */
export const playTimerBeep = () => play(beep);
export const playIntervalBeginFeedback = () => play(begin);
export const playIntervalWorkSetFinishedFeedback = () => play(rest);
export const playIntervalWorkoutFinishedFeedback = () => play(done);
