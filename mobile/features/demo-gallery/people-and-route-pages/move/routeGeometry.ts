import { createDraws } from '@corvanta/shared/src/utils/createDraws';

interface Point {
  x: number;
  y: number;
}

const point = ([x, y]: readonly [number, number]): Point => ({ x, y });

/** A run around some blocks, on a field of 100 by 100. It ends where it began. */
export const ROUTE_POINTS: readonly Point[] = (
  [
    [18, 80],
    [30, 80],
    [30, 72],
    [44, 72],
    [44, 62],
    [58, 62],
    [58, 54],
    [72, 54],
    [72, 40],
    [84, 40],
    [84, 26],
    [70, 26],
    [70, 16],
    [52, 16],
    [52, 24],
    [38, 24],
    [38, 34],
    [26, 34],
    [26, 46],
    [16, 52],
    [14, 64],
    [18, 80],
  ] as const
).map(point);

/** What is left of a way once the bad positions are out. */
export const FILTER_PATH: readonly Point[] = (
  [
    [6, 34],
    [20, 28],
    [32, 30],
    [44, 20],
    [58, 16],
    [70, 20],
    [84, 12],
    [94, 16],
  ] as const
).map(point);

interface PathGeometry {
  /** As an SVG path. */
  d: string;
  /** Its length as it is drawn. */
  total: number;
  /** For each point, how much of the way lies before it. Each is a little more than the last. */
  fractions: number[];
  xs: number[];
  ys: number[];
}

interface Box {
  width: number;
  height: number;
  margin?: number;
  /** Of the field that the points lie on. */
  fieldWidth?: number;
  fieldHeight?: number;
}

/** Draws a way into a box. */
export function buildPathGeometry(
  points: readonly Point[],
  { width, height, margin = 22, fieldWidth = 100, fieldHeight = 100 }: Box,
): PathGeometry {
  const xs = points.map(({ x }) => margin + (x / fieldWidth) * (width - 2 * margin));
  const ys = points.map(({ y }) => margin + (y / fieldHeight) * (height - 2 * margin));
  const lengths: number[] = [];
  let length = 0;
  for (const [index, x] of xs.entries()) {
    const y = ys[index] ?? 0;
    if (index > 0) length += Math.hypot(x - (xs[index - 1] ?? x), y - (ys[index - 1] ?? y));
    lengths.push(length);
  }
  const total = length || 1;
  return {
    d: xs
      .map((x, index) => `${index === 0 ? 'M' : 'L'} ${x.toFixed(2)} ${(ys[index] ?? 0).toFixed(2)}`)
      .join(' '),
    total,
    // Animations ask for numbers that rise, also where two points are the same.
    fractions: lengths.map((before, index) => Math.min(1, before / total + index * 0.000001)),
    xs,
    ys,
  };
}

interface Fix extends Point {
  /** The way is drawn without it. */
  rejected: boolean;
}

const SEED = 20_260_826;
const SPREAD = 3.4;
const REJECTED = (
  [
    [26, 6],
    [53, 40],
    [79, 39],
  ] as const
).map(point);

/** Positions around the filtered way, as a phone has them, and three that lead astray. The same on every device. */
export function buildFixScatter(): Fix[] {
  const draw = createDraws(SEED);
  const kept = FILTER_PATH.slice(1).flatMap((end, index) => {
    const start = FILTER_PATH[index] ?? end;
    return [1 / 6, 1 / 2, 5 / 6].map((share): Fix => ({
      x: start.x + share * (end.x - start.x) + (draw() - 0.5) * SPREAD,
      y: start.y + share * (end.y - start.y) + (draw() - 0.5) * SPREAD,
      rejected: false,
    }));
  });
  return [...kept, ...REJECTED.map((fix) => ({ ...fix, rejected: true }))];
}
