/*
 * Finds the turns of a route from its line alone. The line is first simplified, so that small
 * wiggles don't count, then each point left between the ends becomes a bend with a heading in and
 * out. Bends close together are merged, and what changes the heading enough becomes a turn, in the
 * order of the route.
 */
import { METRES_PER_DEGREE } from '../geo/distanceM.ts';
import { bearingBetween, type LatLng } from '../geo/routeGeometry.ts';
import { headingDifference } from './headings.ts';
import type { RouteGeometry } from './routeGeometry.ts';

export interface RouteTurn {
  alongM: number;
  direction: 'left' | 'right';
  severity: 'slight' | 'turn' | 'sharp';
  /** To the right above zero. */
  angleDeg: number;
}

const TOLERANCE_M = 12;
/** Bends so close to each other are one turn. */
const MERGE_M = 25;
const SLIGHT_DEG = 30;
const TURN_DEG = 55;
const SHARP_DEG = 120;

/** The turns that somebody who follows a route must be told of. */
export function detectTurns({ points, cum }: RouteGeometry): RouteTurn[] {
  const bends = toBends(points, cum);
  const turns: RouteTurn[] = [];
  for (let first = 0; first < bends.length;) {
    let last = first;
    // Each bend is compared with the one before it, so a chain may grow longer than the limit:
    // bends at 100, 120 and 140 m become one turn at 120 m.
    while ((bends[last + 1]?.alongM ?? Infinity) - (bends[last]?.alongM ?? 0) <= MERGE_M) last += 1;
    const [from, to] = [bends[first], bends[last]];
    first = last + 1;
    if (!from || !to) continue;
    // Only the headings before the first and after the last bend count. Two bends of 45 degrees to
    // the right make a turn of 90, while a right and an equal left cancel out and are dropped.
    const angleDeg = headingDifference(to.headingOut, from.headingIn);
    const size = Math.abs(angleDeg);
    if (size < SLIGHT_DEG) continue;
    turns.push({
      alongM: (from.alongM + to.alongM) / 2,
      direction: angleDeg > 0 ? 'right' : 'left',
      severity: size >= SHARP_DEG ? 'sharp' : size >= TURN_DEG ? 'turn' : 'slight',
      angleDeg,
    });
  }
  return turns;
}

function toBends(points: readonly LatLng[], cum: readonly number[]) {
  const kept = simplify(points);
  // `index` counts from the second kept point, so `kept[index]` is the one before `place` and
  // `kept[index + 2]` the one after.
  return kept.slice(1, -1).flatMap((place, index) => {
    const [before, at, after] = [kept[index], place, kept[index + 2]].map((each) => points[each ?? 0]);
    if (!before || !at || !after) return [];
    return [
      {
        alongM: cum[place] ?? 0,
        headingIn: bearingBetween(before, at),
        headingOut: bearingBetween(at, after),
      },
    ];
  });
}

const RADIANS = Math.PI / 180;

/** The places of the points that a simpler line needs, so that it stays within the tolerance. */
function simplify(points: readonly LatLng[]): number[] {
  // Degrees of longitude get shorter away from the equator. One factor, taken at the first point,
  // serves the whole line.
  const narrow = Math.cos((points[0]?.lat ?? 0) * RADIANS);
  const plane = points.map(({ lat, lng }) => ({
    x: lng * narrow * METRES_PER_DEGREE,
    y: lat * METRES_PER_DEGREE,
  }));
  const kept = new Set([0, points.length - 1]);
  const ranges: [start: number, end: number][] = [[0, points.length - 1]];
  for (let range = ranges.pop(); range; range = ranges.pop()) {
    const [start, end] = range;
    const distanceOff = distanceFromLine(plane[start], plane[end]);
    // Starting at the tolerance lets only points beyond it win. Zero can mean "none", as `place`
    // is at least 1.
    let [farthest, distance] = [0, TOLERANCE_M];
    for (let place = start + 1; place < end; place += 1) {
      const off = distanceOff(plane[place]);
      if (off > distance) [farthest, distance] = [place, off];
    }
    if (farthest === 0) continue;
    kept.add(farthest);
    ranges.push([start, farthest], [farthest, end]);
  }
  return [...kept].toSorted((a, b) => a - b);
}

interface PlanePoint {
  x: number;
  y: number;
}

const ORIGIN: PlanePoint = { x: 0, y: 0 };

function distanceFromLine(from = ORIGIN, to = ORIGIN) {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const length = Math.hypot(dx, dy);
  // Where both ends coincide, as on a loop, there is no line to measure from and the length would
  // divide by zero, so the distance to that point is taken.
  return ({ x, y }: PlanePoint = ORIGIN) =>
    length < 1e-6
      ? Math.hypot(x - from.x, y - from.y)
      : Math.abs(dx * (y - from.y) - dy * (x - from.x)) / length;
}
