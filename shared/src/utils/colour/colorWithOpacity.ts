import { toHexPair } from './rgbChannels.ts';

/** Appends the opacity to a six-digit colour. Short forms, names and rgba texts come back as they are. */
export function colorWithOpacity(colour: string, opacity: number): string {
  const trimmed = colour.trim();
  return /^#[0-9a-f]{6}$/i.test(trimmed) ? trimmed + toHexPair(opacity * 255) : trimmed;
}
