import { ensureWorkoutAudioMode } from '#/lib/workout-sounds/workoutAudioMode';
import { createSoundPlayer } from '#/platform/audio/audio';
import type { SoundPlayer } from '#/platform/audio/sound';
import land from './files/land.wav';
import thud1 from './files/thud-1.wav';
import thud2 from './files/thud-2.wav';
import thud3 from './files/thud-3.wav';

/** Each twice, so that a knock never cuts off one of those just before it. */
const THUDS = [thud1, thud2, thud3, thud1, thud2, thud3];

interface Bank {
  thuds: SoundPlayer[];
  land: SoundPlayer | null;
}

let bank: Bank | null = null;
let nextThud = 0;

/** Builds the players once. A phone that refuses one keeps those before it. */
export function loadDiceSounds() {
  if (bank) return;
  const made: Bank = { thuds: [], land: null };
  bank = made;
  void ensureWorkoutAudioMode();
  try {
    for (const file of THUDS) made.thuds.push(createSoundPlayer(file));
    made.land = createSoundPlayer(land);
  } catch {
    // The game goes on with fewer sounds.
  }
  // Phones take a moment for the first sound: it is one that nobody hears.
  const last = made.thuds.at(-1);
  if (last) void replay(last, 0);
}

export function unloadDiceSounds() {
  const players = bank ? [...bank.thuds, bank.land] : [];
  bank = null;
  for (const player of players) {
    try {
      player?.release();
    } catch {
      // It was gone already.
    }
  }
}

/** A die knocks against something, from 0 for barely to 1. */
export function playDiceThud(intensity: number) {
  const player = bank?.thuds[nextThud % bank.thuds.length];
  if (!player) return;
  nextThud += 1;
  void replay(player, Math.min(1, 0.25 + 0.75 * Math.max(0, intensity)));
}

export function playDiceLand() {
  if (bank?.land) void replay(bank.land, 1);
}

async function replay(player: SoundPlayer, volume: number) {
  try {
    player.setVolume(volume);
    const { isPlaying, position } = player.getStatus();
    if (isPlaying || position > 0) await player.seekTo(0).catch(() => {});
    player.play();
  } catch {
    // Released meanwhile, or refused.
  }
}
