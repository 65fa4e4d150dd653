import type { Pix } from './pix.ts';
import { packHex, type Ramp } from './ramps.ts';

/** Named colours of an art's letters. */
export type ColorMap = Readonly<Record<string, string>>;

/** What the characters of pixel text are drawn in. */
export interface Inks {
  /** Digits 1 to 4, from light to dark. */
  first: Ramp | null;
  /** Digits 5 to 8. */
  second: Ramp | null;
  /** The outline. */
  ink?: number;
  map?: ColorMap | undefined;
}

/** The outline of everything. */
export const INK = packHex('#231A26');

/** Letters that mean the same colour in every piece. */
export const LEGEND: ColorMap = {
  W: '#FFFFFF',
  u: '#D5D0DA',
  v: '#A9A3B3',
  g: '#8A8593',
  k: '#3A3440',
  K: '#231A26',
  y: '#FFD84A',
  Y: '#E8A912',
  r: '#E5484D',
  R: '#B02A3C',
  p: '#F7A8B8',
  o: '#F08A3C',
  n: '#A9703F',
  N: '#7A4A2A',
  e: '#4FB477',
  E: '#2E7D55',
  s: '#7CC8F2',
  S: '#3C86C8',
};

/** The lines of pixel text. Empty ones don't count. */
export const rows = (art: string): string[] =>
  art
    .replaceAll('\r', '')
    .split('\n')
    .filter((row) => row !== '');

export const widthOf = (lines: readonly string[]): number =>
  lines.reduce((widest, line) => Math.max(widest, line.length), 0);

/** Mirrored from left to right. */
export function flipped(art: string): string {
  const lines = rows(art);
  const width = widthOf(lines);
  return lines.map((line) => Array.from(line.padEnd(width, '.')).toReversed().join('')).join('\n');
}

/** The colour of one character. Nothing for empty places and for tones of a ramp that is missing. */
export function resolve(character: string, { first, second, ink = INK, map }: Inks): number | undefined {
  if (character === '.') return undefined;
  if (character === '#') return ink;
  if (character >= '1' && character <= '4') return first?.[Number(character) - 1];
  if (character >= '5' && character <= '8') return second?.[Number(character) - 5];
  return packHex(map?.[character] ?? LEGEND[character] ?? '#FFFFFF');
}

/** Draws pixel text with its upper left corner at a place. */
export function stamp(picture: Pix, art: string, x: number, y: number, inks: Inks): void {
  const colors = new Map<string, number | undefined>();
  rows(art).forEach((line, row) => {
    for (let column = 0; column < line.length; column += 1) {
      const character = line.charAt(column);
      if (character === '.') continue;
      if (!colors.has(character)) colors.set(character, resolve(character, inks));
      const color = colors.get(character);
      if (color !== undefined) picture.set(x + column, y + row, color);
    }
  });
}
