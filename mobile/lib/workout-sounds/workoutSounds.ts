import { haptics } from '#/lib/haptics/haptics';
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
  // A player that has failed stays broken, so a new one has its turn. A phone in a call refuses both.
  if (!(await restart(file))) await restart(file);
}

async function restart(file: number): Promise<boolean> {
  try {
    const player = players.get(file) ?? createSoundPlayer(file);
    players.set(file, player);
    if (player.getStatus().hasFailed) throw new Error('The player is broken.');
    await player.seekTo(0);
    player.play();
    return true;
  } catch {
    const broken = players.get(file);
    players.delete(file);
    broken?.release();
    return false;
  }
}

export const playTimerBeep = () => play(beep);

/** Counts the last seconds of timed work, also for whoever hears nothing. */
export function playCountdownBeep(): Promise<void> {
  haptics.medium();
  return playTimerBeep();
}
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
