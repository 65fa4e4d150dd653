import { clamp } from '@corvanta/shared/src/utils/clamp';

/** A major pentatonic scale, in semitones. */
const SCALE = [0, 2, 4, 7, 9, 12];

/** How fast a note is played so that a higher bar sounds higher, by an octave at most. */
export function rateForRatio(ratio: number): number {
  const held = Number.isFinite(ratio) ? clamp(ratio, 0, 1) : 0;
  const semitones = SCALE[Math.round(held * (SCALE.length - 1))] ?? 0;
  return Math.min(2, 2 ** (semitones / 12));
}
