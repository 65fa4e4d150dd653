import { rgbChannels, toHexPair } from './rgbChannels.ts';

/** Moves `from` toward `to` by `fraction`. Returns `from` unless both are six-digit colours. */
export function mixHex(from: string, to: string, fraction: number): string {
  const start = rgbChannels(from);
  const end = rgbChannels(to);
  if (!start || !end) return from;
  const mix = (a: number, b: number) => toHexPair(a + (b - a) * fraction);
  return `#${mix(start[0], end[0])}${mix(start[1], end[1])}${mix(start[2], end[2])}`;
}
