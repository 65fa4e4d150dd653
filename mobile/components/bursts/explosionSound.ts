import type { ExplosionConfig } from '@corvanta/shared/src/utils/bursts/explosion';
import { createSoundPlayer } from '#/platform/audio/audio';

const HEARD_FOR_MS = 3000;

/** Lets an explosion be heard, where it has a sound. A phone in a call refuses, and nobody misses it. */
export function playExplosionSound({ sound, soundSource, soundVolume }: ExplosionConfig) {
  if (!sound || soundSource === '') return;
  try {
    const player = createSoundPlayer(soundSource, { volume: soundVolume });
    player.play();
    setTimeout(player.release, HEARD_FOR_MS);
  } catch {
    // It flies without a sound.
  }
}
