/*
 * Turns the text art of arms and legs into lists of pixels, once per view when the module loads.
 * Each pixel carries its place, tone, ink and seam marks, and how far along the limb it lies.
 */
import { rows } from './art.ts';
import type { LimbName, View } from './packed.ts';
import { LIMB_ART, type LimbArt } from './figure.table.ts';
import type { Point } from './geometry.ts';
import type { LimbPixel } from './paints.ts';

/** How far along a way of several legs the nearest place to a point is, from 0 to 1. */
function alongWay(way: readonly Point[], x: number, y: number): number {
  let [passed, nearest, found] = [0, Number.POSITIVE_INFINITY, 0];
  way.slice(1).forEach((to, index) => {
    const from = way[index] ?? to;
    const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
    const length = Math.hypot(dx, dy);
    // Clamped to the leg's ends; `|| 1` avoids dividing by zero when two points coincide.
    const share = Math.min(
      1,
      Math.max(0, ((x - from[0]) * dx + (y - from[1]) * dy) / (length * length || 1)),
    );
    const distance = Math.hypot(x - from[0] - share * dx, y - from[1] - share * dy);
    if (distance < nearest) [nearest, found] = [distance, passed + share * length];
    passed += length;
  });
  // On the way (0,0), (0,10), (10,10) the point (5,12) is nearest to the middle of the second leg:
  // (10 + 5) / 20 = 0.75. The way needs some length, or this is 0 / 0.
  return found / passed;
}

function pixelsOf({ art, at, way, fromBelow }: LimbArt): LimbPixel[] {
  const lines = rows(art).map((line, row) =>
    Array.from(line).flatMap((character, column): LimbPixel[] => {
      if (character === '.') return [];
      const [x, y] = [at[0] + column, at[1] + row];
      const isSeam = 'sS_'.includes(character);
      // Digits give their own tone; "#", "s" and "S" get 2.
      return [
        {
          x,
          y,
          tone: character === '_' ? 0 : Number(character) || 2,
          ink: '#S_'.includes(character),
          seam: isSeam,
          t: alongWay(way, x, y),
        },
      ];
    }),
  );
  // Turns the order of the rows, not of the pixels within a row.
  return (fromBelow ? lines.toReversed() : lines).flat();
}

const inView = (view: View): Readonly<Record<LimbName, readonly LimbPixel[]>> => ({
  armNear: pixelsOf(LIMB_ART[view].armNear),
  armFar: pixelsOf(LIMB_ART[view].armFar),
  legNear: pixelsOf(LIMB_ART[view].legNear),
  legFar: pixelsOf(LIMB_ART[view].legFar),
});

/** The pixels of arms and legs. Pieces colour them by their order, so it stays. */
export const LIMB_PIXELS: Readonly<Record<View, Readonly<Record<LimbName, readonly LimbPixel[]>>>> = {
  run: inView('run'),
  stand: inView('stand'),
};
