/*
 * Prepares a pane of glass for breaking: its colours from an accent, and its geometry from the
 * point of impact. breakGlass lays one grid of jittered corners on spokes and rings, then reads it
 * twice, along the spokes for cracks and between them for shards. Because both use the same
 * corners, the cracks run along the shards' edges.
 */
import { luminance } from '@corvanta/shared/src/utils/colour/contrast';
import { mixHex as mixToHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { expandShortHex, rgbChannels } from '@corvanta/shared/src/utils/colour/rgbChannels';

const FALLBACK = '#8FD8FF';
const WHITE = '#ffffff';

/** What frosted glass makes of a colour, and the same colour as light letters have it. */
export function glassColours(accentText: string) {
  // Keeps six digits at most, which drops an alpha part. Text that yields no colour channels falls
  // back to the fixed blue.
  const digits = expandShortHex(accentText.trim()).slice(0, 6);
  const accent = rgbChannels(digits) ? `#${digits}` : FALLBACK;
  const text = (amount: number, alpha: number) =>
    `rgba(${rgbChannels(mixToHex(accent, WHITE, amount))?.join()},${alpha})`;
  let ink = accent;
  // Each step mixes from the accent itself, so the white does not compound: it is 6%, 12% and so
  // on up to 60%. An accent that is already light enough stays as it is.
  for (let step = 1; step <= 10 && luminance(ink) < 0.3; step += 1)
    ink = mixToHex(accent, WHITE, 0.06 * step);
  return { frost: mixToHex(accent, WHITE, 0.78), milk: text(0.72, 0.15), crack: text(0.92, 0.92), ink };
}

export interface Shard {
  /** Its corners within its own box. */
  points: string;
  left: number;
  top: number;
  w: number;
  h: number;
  delay: number;
  throwX: number;
  upV: number;
  fallDist: number;
  rot: number;
}

export interface Crack {
  d: string;
  length: number;
}

type Point = readonly [x: number, y: number];

/**
 * The jitter must not let neighbours cross. Ring 46 reaches at most 51.5 and ring 108 starts at
 * 97.2; spokes shift by at most 0.24 of their spacing. Radius 0 puts the first corner of every
 * spoke on the impact.
 */
const RINGS = [0, 46, 108, 190, 320, 900];
const SPOKES = 11;

/** Cuts a pane from where it was hit: cracks run outwards, and what lies between them are the shards. */
export function breakGlass(
  width: number,
  height: number,
  [hitX, hitY]: Point,
): { cracks: Crack[]; shards: Shard[] } {
  const between = (low: number, high: number) => low + Math.random() * (high - low);
  const corners = Array.from({ length: SPOKES }, (_, spoke) =>
    RINGS.map((radius): Point => {
      const angle = ((spoke + (radius > 0 ? between(-0.24, 0.24) : 0)) / SPOKES) * 2 * Math.PI;
      const far = radius * between(0.9, 1.12);
      return [hitX + Math.cos(angle) * far, hitY + Math.sin(angle) * far];
    }),
  );
  // The remainder wraps the spoke after the last back to the first, which closes the circle.
  const cornerOf = (spoke: number, ring: number): Point => corners[spoke % SPOKES]?.[ring] ?? [hitX, hitY];
  const cracks = corners.map((points): Crack => {
    // The slice starts one point later, so `points[index]` is the point before the current one.
    const length = points.slice(1).reduce((sum, [x, y], index) => {
      const [fromX, fromY] = points[index] ?? [x, y];
      return sum + Math.hypot(x - fromX, y - fromY);
    }, 0);
    return {
      d: `M${points.map((point) => point.map((one) => one.toFixed(1)).join(' ')).join('L')}`,
      length: length + 1,
    };
  });
  const shards = Array.from({ length: SPOKES }, (_, spoke) =>
    RINGS.slice(1).map((radius, ring): Shard => {
      // Four corners in order around the cell; in the innermost ring two coincide and leave a
      // triangle. Clamping to the pane flattens cells that lie outside it, and the filter below
      // removes these slivers.
      const shape = [
        cornerOf(spoke, ring),
        cornerOf(spoke, ring + 1),
        cornerOf(spoke + 1, ring + 1),
        cornerOf(spoke + 1, ring),
      ].map(([x, y]): Point => [Math.min(width, Math.max(0, x)), Math.min(height, Math.max(0, y))]);
      const xs = shape.map(([x]) => x);
      const ys = shape.map(([, y]) => y);
      const [left, top] = [Math.min(...xs), Math.min(...ys)];
      const outwards = Math.cos(((spoke + 0.5) / SPOKES) * 2 * Math.PI);
      return {
        points: shape.map(([x, y]) => `${(x - left).toFixed(1)},${(y - top).toFixed(1)}`).join(' '),
        left,
        top,
        w: Math.max(...xs) - left,
        h: Math.max(...ys) - top,
        delay: (radius / 900) * 0.22 + Math.random() * 0.05,
        throwX: outwards * between(50, 190),
        upV: between(20, 120),
        fallDist: between(420, 760),
        rot: between(-150, 150),
      };
    }),
  )
    .flat()
    .filter(({ w, h }) => w > 2 && h > 2);
  return { cracks, shards };
}
