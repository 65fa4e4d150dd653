import { createSoundPlayer } from '#/platform/audio/audio';
import type { SoundPlayer } from '#/platform/audio/sound';
import beep from './files/beep.wav';
import begin from './files/begin.wav';
import done from './files/done.wav';
import keepGoing from './files/keepGoing.wav';
import rest from './files/rest.wav';
import { ensureWorkoutAudioMode } from './workoutAudioMode';

const players = new Map<number, SoundPlayer>();

/** Plays a sound from its start. Its player is kept, so that the next time begins at once. */
async function play(file: number) {
  await ensureWorkoutAudioMode();
  try {
    const player = players.get(file) ?? createSoundPlayer(file);
    players.set(file, player);
    await player.seekTo(0);
    player.play();
  } catch {
    // A phone in a call refuses sounds, and nothing depends on them.
  }
}

/** Counts the last seconds of a rest or of timed work. */
export const playTimerBeep = () => play(beep);
export const playIntervalKeepGoingTone = () => play(keepGoing);
/** Says that a lap was taken. */
export const playLapSound = playIntervalKeepGoingTone;
export const playIntervalBeginFeedback = () => play(begin);
export const playIntervalWorkSetFinishedFeedback = () => play(rest);
export const playIntervalWorkoutFinishedFeedback = () => play(done);

/** Plays a recording once. */
export async function playRecording(uri: string) {
  await ensureWorkoutAudioMode();
  const player = createSoundPlayer(uri);
  player.onStatus(({ hasJustEnded, hasFailed }) => {
    if (hasJustEnded || hasFailed) player.release();
  });
  player.play();
}
