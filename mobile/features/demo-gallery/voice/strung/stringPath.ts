import { levelAt } from '../stage/voiceLevels';

export interface StringMotion {
  /** 0 to 1 each. */
  live: number;
  thinking: number;
  error: number;
}

/** How far the string swings at most, in points. */
export const AMPLITUDE = 13;
const WAVELENGTH = 26;
const STEP = 3;
const DRIFT = 8;
const FLUTTER = 34;

/**
 * A string that is plucked at its origin and fixed at its far end. What was just heard swings at the origin, and runs
 * outwards as it grows older.
 */
export function stringPath(
  origin: { x: number; y: number },
  /** In points, and to which side. */
  length: number,
  direction: 1 | -1,
  seconds: number,
  levels: readonly number[],
  { live, thinking, error }: StringMotion,
): string {
  'worklet';
  const k = (2 * Math.PI) / WAVELENGTH;
  const swell = (0.7 * seconds) % 1;
  const flutter = Math.sqrt(Math.max(0, error)) * AMPLITUDE * 0.75 * Math.sin(FLUTTER * seconds);
  const segments = Math.max(2, Math.ceil(length / STEP));
  let path = '';
  for (let point = 0; point <= segments; point++) {
    const along = point / segments;
    const x = along * length;
    const envelope = Math.cos((along * Math.PI) / 2);
    let amplitude = live * (0.8 + levelAt(levels, along) * AMPLITUDE);
    if (thinking > 0.001) amplitude += thinking * AMPLITUDE * 0.4 * Math.exp(-(((along - swell) / 0.3) ** 2));
    const swing = amplitude * envelope * Math.sin(k * Math.sqrt(x * x + 9) - DRIFT * seconds);
    const offset = Math.min(AMPLITUDE, Math.max(-AMPLITUDE, swing + flutter * envelope));
    path += `${point === 0 ? 'M' : 'L'}${(origin.x + direction * x).toFixed(1)} ${(origin.y + offset).toFixed(1)}`;
  }
  return path;
}
