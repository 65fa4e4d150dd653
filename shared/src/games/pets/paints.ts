import { hexToLch } from '../../utils/colour/oklab.ts';
import { type ColorMap, INK, LEGEND, rows } from './art.ts';
import type { LimbName, PackedBody, PackedLimbs, View } from './packed.ts';
import { BW, type DepthKey } from './geometry.ts';
import { packHex, pixelHex, type Ramp } from './ramps.ts';

/** Leaves a pixel as it is. */
const KEEP = -1;

/** What a piece is painted with. Tones go from 1, the lightest, to 4. */
export interface PaintKit {
  main: (tone: number) => number;
  accent: (tone: number) => number;
  body: (tone: number) => number;
  ink: number;
  hex: (color: string) => number;
  keep: number;
  /** Whether its first colour is nearly white. */
  pale: boolean;
}

export function painter(first: Ramp | null, second: Ramp | null, body: Ramp | null): PaintKit {
  const toneOf = (ramp: Ramp | null) => (tone: number) =>
    ramp?.[Math.min(4, Math.max(1, Math.round(tone))) - 1] ?? KEEP;
  return {
    main: toneOf(first),
    accent: toneOf(second),
    body: toneOf(body),
    ink: INK,
    hex: packHex,
    keep: KEEP,
    pale: first !== null && hexToLch(pixelHex(first[1]))[0] > 0.86,
  };
}

export interface LimbPixel {
  x: number;
  y: number;
  tone: number;
  /** Part of the outline. */
  ink: boolean;
  /** Where the limb goes over into the body. */
  seam: boolean;
  /** Its place between the shoulder or hip (0) and the hand or foot (1). */
  t: number;
}

export interface LimbPaint {
  limbs: readonly LimbName[];
  paint: (pixel: LimbPixel, index: number, limb: LimbName, view: View, kit: PaintKit) => number;
}

export interface BodyPaint {
  z: DepthKey;
  /** A place of the body's box, and its tone there. */
  paint: (x: number, y: number, tone: number, kit: PaintKit) => number;
}

/**
 * Letters of cloth, which takes its light from what is below: "m" and "a" are the first and the second colour,
 * their capitals a tone darker, "l" and "i" a tone lighter. "b", "c" and "d" are tones of the first colour as such.
 */
function cloth(cell: string, tone: number, kit: PaintKit, map?: ColorMap): number {
  if (cell === '.' || cell === '') return kit.keep;
  if (cell === '#') return kit.ink;
  if (cell >= '1' && cell <= '4') return kit.main(Number(cell));
  if (cell >= '5' && cell <= '8') return kit.accent(Number(cell) - 4);
  const own = map?.[cell];
  if (own) return kit.hex(own);
  switch (cell) {
    case 'm':
      return kit.main(tone);
    case 'M':
      return kit.main(tone + 1);
    case 'l':
      return kit.main(tone - 1);
    case 'a':
      return kit.accent(tone);
    case 'A':
      return kit.accent(tone + 1);
    case 'i':
      return kit.accent(tone - 1);
    case 'b':
      return kit.main(1);
    case 'c':
      return kit.main(2);
    case 'd':
      return kit.main(3);
    case 'x':
      return kit.body(tone + 1);
    default:
      return kit.hex(LEGEND[cell] ?? '#FFFFFF');
  }
}

export const packLimbPaint = ({ limbs, cells, spans = [] }: PackedLimbs): LimbPaint => ({
  limbs,
  paint: ({ t, tone }, index, limb, view, kit) => {
    const cell = cells
      ? cells[view][limb]?.charAt(index)
      : spans.find(([from, to]) => t >= from && t < to)?.[2];
    return cloth(cell ?? '.', tone, kit);
  },
});

export function packBodyPaint({ z, from, art, map }: PackedBody): BodyPaint {
  const lines = rows(art);
  // Moved sideways, a garment goes on as it ends, and a pattern as its own mirror image.
  const inside = (x: number) => {
    if (x >= 0 && x < BW) return x;
    return z === 'flavor' ? (x < 0 ? -x : 2 * (BW - 1) - x) : x < 0 ? 0 : BW - 1;
  };
  return { z, paint: (x, y, tone, kit) => cloth(lines[y - from]?.charAt(inside(x)) ?? '.', tone, kit, map) };
}
