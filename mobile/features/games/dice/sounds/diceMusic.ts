import { ensureWorkoutAudioMode } from '#/lib/workout-sounds/workoutAudioMode';
import { createSoundPlayer } from '#/platform/audio/audio';
import type { SoundPlayer } from '#/platform/audio/sound';
import music from './files/music.wav';

const VOLUME = 0.55;
const RAMP = { steps: 10, everyMs: 45 };

let player: SoundPlayer | null = null;
let isWanted = false;
let volume = 0;
let ramp: ReturnType<typeof setInterval> | undefined;

/** Fades the music in or out, or silences it at once. */
export function setDiceMusic(isOn: boolean, isImmediate = false) {
  try {
    if (!isOn && isImmediate && player) {
      clearInterval(ramp);
      isWanted = false;
      setVolume(0);
      player.pause();
      return;
    }
    if (isOn === isWanted) return;
    isWanted = isOn;
    if (isOn && !player) {
      void ensureWorkoutAudioMode();
      volume = 0;
      player = createSoundPlayer(music, { volume: 0, loops: true });
    }
    if (isOn) {
      player?.play();
      rampTo(VOLUME);
    } else {
      rampTo(0, () => {
        if (!isWanted) player?.pause();
      });
    }
  } catch {
    // A phone in a call refuses music.
  }
}

export function unloadDiceMusic() {
  clearInterval(ramp);
  isWanted = false;
  const last = player;
  player = null;
  try {
    last?.setVolume(0);
    last?.release();
  } catch {
    // It was gone already.
  }
}

function setVolume(next: number) {
  player?.setVolume(next);
  volume = next;
}

function rampTo(target: number, onDone = () => {}) {
  clearInterval(ramp);
  if (!player) return;
  const start = volume;
  let step = 0;
  const tick = () => {
    step += 1;
    let isOver = step >= RAMP.steps;
    try {
      setVolume(start + ((target - start) * step) / RAMP.steps);
    } catch {
      isOver = true;
    }
    if (!isOver) return;
    clearInterval(ramp);
    onDone();
  };
  ramp = setInterval(tick, RAMP.everyMs);
}
