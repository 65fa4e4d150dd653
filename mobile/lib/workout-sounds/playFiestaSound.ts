import { createSoundPlayer } from '#/platform/audio/audio';
import beep from './files/beep.wav';
import begin from './files/begin.wav';
import done from './files/done.wav';
import rest from './files/rest.wav';
import { ensureWorkoutAudioMode } from './workoutAudioMode';

const SOUNDS = { alarm: beep, launch: begin, fanfare: rest, finale: done };
export type FiestaSound = keyof typeof SOUNDS;

const HEARD_FOR_MS = 6000;

/** For jokes and surprises. Each sound has its own player, so that they may overlap, and none ever fails. */
export async function playFiestaSound(name: FiestaSound, volume = 1): Promise<void> {
  await ensureWorkoutAudioMode();
  try {
    const player = createSoundPlayer(SOUNDS[name], { volume });
    player.play();
    setTimeout(player.release, HEARD_FOR_MS);
  } catch {
    // A phone in a call refuses sounds.
  }
}
