import { clamp } from '../clamp.ts';

export type Rgb = readonly [red: number, green: number, blue: number];

/** The channels, 0 to 255, of six hexadecimal digits behind an optional number sign; null for anything else. */
export function rgbChannels(colour: string): Rgb | null {
  const digits = colour.replace('#', '');
  if (!/^[0-9a-f]{6}$/i.test(digits)) return null;
  const value = Number.parseInt(digits, 16);
  return [value >> 16, (value >> 8) & 0xff, value & 0xff];
}

/** "#abc" as "aabbcc"; other colours only lose their number sign. */
export function expandShortHex(colour: string): string {
  const digits = colour.replace('#', '');
  return digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
}

/** A channel from 0 to 255 as two lower-case digits. */
export function toHexPair(channel: number): string {
  return clamp(Math.round(channel), 0, 255).toString(16).padStart(2, '0');
}
