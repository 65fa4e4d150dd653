import type { BodyOutline } from './bodyViewData.ts';
import { getPolygonArea, type Point, simplifyPolygon } from './polygon.ts';

/** Softer edges than this belong to the ground. */
export const LEAST_ALPHA = 24;
/** A body's outline needs no more than these steps across the longer side. */
const STEPS = 480;
/** In steps: finer than what a screen shows. */
const TOLERANCE = 1;
const WAYS: readonly Point[] = [
  [1, 0],
  [0, 1],
  [-1, 0],
  [0, -1],
];

/** The line around the largest opaque area of an RGBA picture, in parts of its size. Empty without one. */
export function traceAlphaContour(pixels: ArrayLike<number>, width: number, height: number): BodyOutline {
  const step = Math.max(1, Math.ceil(Math.max(width, height) / STEPS));
  const [columns, rows] = [Math.floor(width / step), Math.floor(height / step)];
  const isBody = (x: number, y: number) =>
    x >= 0 &&
    y >= 0 &&
    x < columns &&
    y < rows &&
    (pixels[(Math.floor((y + 0.5) * step) * width + Math.floor((x + 0.5) * step)) * 4 + 3] ?? 0) >
      LEAST_ALPHA;
  const seen = new Uint8Array(columns * rows);
  let largest: Point[] = [];
  let most = 0;
  for (let y = 0; y < rows; y += 1)
    for (let x = 0; x < columns; x += 1) {
      if (seen[y * columns + x] || !isBody(x, y) || isBody(x, y - 1)) continue;
      const line = follow(x, y, isBody, (atX, atY) => (seen[atY * columns + atX] = 1));
      const area = getPolygonArea(line);
      if (area > most) [largest, most] = [line, area];
    }
  return simplifyPolygon(largest, TOLERANCE).map(
    ([x, y]) => [Number(((x * step) / width).toFixed(4)), Number(((y * step) / height).toFixed(4))] as const,
  );
}

/** Goes around an area with it on the right, from the upper left corner of one of its topmost cells. */
function follow(
  startX: number,
  startY: number,
  isBody: (x: number, y: number) => boolean,
  markTop: (x: number, y: number) => void,
): Point[] {
  const line: Point[] = [];
  let [x, y, way] = [startX, startY, 0];
  do {
    const [stepX, stepY] = WAYS[way] ?? [1, 0];
    if (way === 0) markTop(x, y);
    [x, y] = [x + stepX, y + stepY];
    const ahead = cellsAhead(x, y, way);
    const next = isBody(...ahead.left) ? (way + 3) % 4 : isBody(...ahead.right) ? way : (way + 1) % 4;
    if (next !== way) line.push([x, y]);
    way = next;
  } while (x !== startX || y !== startY || way !== 0);
  return line;
}

/** The two cells beyond a corner, seen in the direction of the way. */
function cellsAhead(x: number, y: number, way: number): { left: Point; right: Point } {
  switch (way) {
    case 0:
      return { left: [x, y - 1], right: [x, y] };
    case 1:
      return { left: [x, y], right: [x - 1, y] };
    case 2:
      return { left: [x - 1, y], right: [x - 1, y - 1] };
    default:
      return { left: [x - 1, y - 1], right: [x, y - 1] };
  }
}
