import { ensureWorkoutAudioMode } from '#/lib/workout-sounds/workoutAudioMode';
import { createSoundPlayer } from '#/platform/audio/audio';
import type { SoundPlayer } from '#/platform/audio/sound';
import crash from './files/crash.wav';
import go from './files/go.wav';
import ko from './files/ko.wav';
import music from './files/music.wav';
import over from './files/over.wav';
import pass from './files/pass.wav';
import rep from './files/rep.wav';
import tick from './files/tick.wav';

const FILES = { crash, go, ko, music, over, pass, rep, tick };

export type BattleSound = keyof typeof FILES;

/** Below all that says something. */
const MUSIC = { volume: 0.22, loops: true };

const players = new Map<BattleSound, SoundPlayer>();

const ALL = Object.keys(FILES) as BattleSound[];

/** Browsers keep what was loaded once, also for a time without a signal. */
export function loadBattleSounds(names: readonly BattleSound[] = ALL) {
  for (const name of names) {
    if (!players.has(name)) players.set(name, createSoundPlayer(FILES[name], name === 'music' ? MUSIC : {}));
  }
}

/** Plays a sound from its start. */
export async function playBattleSound(name: BattleSound) {
  try {
    await ensureWorkoutAudioMode();
    loadBattleSounds([name]);
    const player = players.get(name);
    await player?.seekTo(0);
    player?.play();
  } catch {
    // A phone in a call refuses sounds, and the round goes on.
  }
}

export const stopBattleMusic = () => players.get('music')?.pause();

export function unloadBattleSounds(names: readonly BattleSound[] = ALL) {
  for (const name of names) {
    players.get(name)?.release();
    players.delete(name);
  }
}
