import { createSoundPlayer } from '#/platform/audio/audio';
import type { SoundPlayer } from '#/platform/audio/sound';
import chime from './files/chime.wav';

const VOLUME = 0.25;
let player: SoundPlayer | undefined;

/** The higher a bar (0 to 1), the higher its tone, by up to an octave. An empty one stays silent. */
export async function playBarChime(height: number, isEmpty: boolean) {
  if (isEmpty) return;
  try {
    player ??= createSoundPlayer(chime, { volume: VOLUME });
    await player.seekTo(0);
    player.setSpeed(1 + height, false);
    player.play();
  } catch {
    // A phone in a call refuses sounds, and the bar shows its value all the same.
  }
}
