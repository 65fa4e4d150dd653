import { createSoundPlayer } from '#/platform/audio/audio';
import type { SoundPlayer } from '#/platform/audio/sound';
import land from './files/land.wav';
import thud1 from './files/thud-1.wav';
import thud2 from './files/thud-2.wav';
import thud3 from './files/thud-3.wav';

/** Each twice, so that a knock never cuts off one of those just before it. */
const THUDS = [thud1, thud2, thud3, thud1, thud2, thud3];

let bank: { thuds: SoundPlayer[]; land: SoundPlayer } | null = null;
let nextThud = 0;

/** The game goes on without a sound that the phone refuses. */
function attempt<Result>(work: () => Result): Result | undefined {
  try {
    return work();
  } catch {
    return undefined;
  }
}

export function loadDiceSounds() {
  bank ??=
    attempt(() => ({ thuds: THUDS.map((file) => createSoundPlayer(file)), land: createSoundPlayer(land) })) ??
    null;
}

export function unloadDiceSounds() {
  const players = bank ? [...bank.thuds, bank.land] : [];
  bank = null;
  for (const player of players) attempt(() => player.release());
}

/** A die knocks against something, from 0 for barely to 1. */
export function playDiceThud(intensity: number) {
  const player = bank?.thuds[nextThud % THUDS.length];
  if (!player) return;
  nextThud += 1;
  void replay(player, Math.min(1, 0.25 + 0.75 * Math.max(0, intensity)));
}

export function playDiceLand() {
  if (bank) void replay(bank.land, 1);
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
