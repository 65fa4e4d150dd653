import { createSoundPlayer, setAudioMode } from '#/platform/audio/audio';
import type { SoundPlayer } from '#/platform/audio/sound';
import beep from './files/beep.wav';
import begin from './files/begin.wav';
import done from './files/done.wav';
import rest from './files/rest.wav';

let mode: Promise<void> | null = null;

/** Prepares the audio for training. Never rejects, because training works without sounds. */
export function ensureWorkoutAudioMode(): Promise<void> {
  mode ??= setAudioMode({ lowersOthers: false, playsInBackground: false }).catch(() => {
    mode = null;
  });
  return mode;
}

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
export const playIntervalBeginFeedback = () => play(begin);
export const playIntervalWorkSetFinishedFeedback = () => play(rest);
export const playIntervalWorkoutFinishedFeedback = () => play(done);
