import piano from '#/lib/workout-sounds/files/piano-c4.wav';
import dull from '#/lib/workout-sounds/files/piano-bad.wav';
import { ensureWorkoutAudioMode } from '#/lib/workout-sounds/workoutAudioMode';
import { createSoundPlayer } from '#/platform/audio/audio';
import type { SoundPlayer } from '#/platform/audio/sound';
import { rateForRatio } from './rateForRatio';

const VOLUME = 0.6;

/** Several players of one sound, so that quick notes ring into each other. */
function createChoir(file: number, size: number) {
  const players: SoundPlayer[] = [];
  let turn = 0;
  return async (speed: number) => {
    try {
      await ensureWorkoutAudioMode();
      const place = turn++ % size;
      const player = (players[place] ??= createSoundPlayer(file, { volume: VOLUME }));
      await player.seekTo(0);
      player.setSpeed(speed, false);
      player.play();
    } catch {
      // A phone in a call refuses sounds, and the chart tells its values all the same.
    }
  };
}

const playPiano = createChoir(piano, 4);
const playDull = createChoir(dull, 2);

/** The higher the ratio (0 to 1), the higher the note. */
export const playStepChime = (ratio: number): Promise<void> => playPiano(rateForRatio(ratio));
export const playStepDud = (): Promise<void> => playDull(1);
