import type { LngLat } from '../geo/geoJson.ts';
import { absorbShortRuns, medianFilter, resample, type Sample } from './routeSamples.ts';

export const MAX_OVERLAP_LANES = 4;

/** A stretch of a way that was passed so often. */
export interface OverlapRun {
  passes: number;
  /** 0 to 1. */
  heat: number;
  /** Its place beside the other passes over the same ground. */
  lane: number;
  coordinates: LngLat[];
}

/** Ways closer than this are one. */
const SAME_WAY_M = 20;
/** The cosine of 40 degrees: what crosses at a larger angle is another way. */
const SAME_DIRECTION = 0.766;
/** Neighbours whose places in the way are farther apart belong to different passes. */
const SAME_PASS = 5;
/** More squares than any way crosses from south to north. */
const SQUARES_ACROSS = 1_000_000;
/** Somebody who passed four times sees the hottest colour, also where another stretch was passed less. */
const HOT_PASSES = 4;

/** Finds where a way covers the same ground more than once. */
export function analyzeRouteOverlap(polylines: readonly (readonly LngLat[])[]): { runs: OverlapRun[] } {
  const samples = resample(polylines);
  const findNear = createNeighbours(samples);
  const counted = samples.map((sample, place) => countPasses(findNear(sample), samples, place));
  const passes = medianFilter(
    counted.map((each) => each.passes),
    samples,
  );
  const lanes = medianFilter(
    counted.map((each) => each.lane),
    samples,
  );
  absorbShortRuns(passes, lanes, samples);

  const most = Math.max(HOT_PASSES, ...passes);
  const runs: OverlapRun[] = [];
  samples.forEach(({ lng, lat, part }, place) => {
    const [count, lane] = [passes[place] ?? 1, lanes[place] ?? 0];
    const isJoined = samples[place - 1]?.part === part;
    const last = runs.at(-1);
    // The next stretch begins where the last one ends, so that no gap shows.
    if (isJoined) last?.coordinates.push([lng, lat]);
    if (isJoined && last?.passes === count && last.lane === lane) return;
    runs.push({ passes: count, heat: (count - 1) / (most - 1), lane, coordinates: [[lng, lat]] });
  });
  return { runs: runs.filter(({ coordinates }) => coordinates.length > 1) };
}

/** How often the ground at a sample is passed, and the how-manieth pass the sample belongs to. */
function countPasses(near: readonly number[], samples: readonly Sample[], own: number) {
  let [passes, lane, last] = [0, 0, -Infinity];
  for (const place of near) {
    const isNew = place - last > SAME_PASS || samples[place]?.part !== samples[last]?.part;
    if (isNew) passes += 1;
    if (place === own) lane = passes - 1;
    last = place;
  }
  return { passes, lane: Math.min(lane, MAX_OVERLAP_LANES - 1) };
}

/** The samples on the same way as another, in the order of the way. They are looked up by squares of the ground. */
function createNeighbours(samples: readonly Sample[]) {
  const squares = new Map<number, number[]>();
  const squareOf = (metres: number) => Math.floor(metres / SAME_WAY_M);
  const keyOf = (column: number, row: number) => column * SQUARES_ACROSS + row;
  samples.forEach(({ x, y }, place) => {
    const key = keyOf(squareOf(x), squareOf(y));
    const square = squares.get(key);
    if (square) square.push(place);
    else squares.set(key, [place]);
  });
  return ({ x, y, dx, dy }: Sample): number[] => {
    const found: number[] = [];
    for (let column = squareOf(x) - 1; column <= squareOf(x) + 1; column += 1) {
      for (let row = squareOf(y) - 1; row <= squareOf(y) + 1; row += 1) {
        for (const place of squares.get(keyOf(column, row)) ?? []) {
          const other = samples[place];
          if (!other || (other.x - x) ** 2 + (other.y - y) ** 2 > SAME_WAY_M ** 2) continue;
          const isOwn = other.x === x && other.y === y;
          if (isOwn || Math.abs(other.dx * dx + other.dy * dy) >= SAME_DIRECTION) found.push(place);
        }
      }
    }
    return found.toSorted((a, b) => a - b);
  };
}
