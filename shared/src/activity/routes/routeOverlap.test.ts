/*
 * Tests the overlap analysis as a whole, then its sampling and its smoothing alone, and last the
 * paint for light maps. Ways are written in metres east and north of a point on the equator, which
 * keeps the expected numbers easy to work out.
 */
import { expect, test } from 'vitest';
import type { LngLat } from '../geo/geoJson.ts';
import { overlapLayers } from './overlapStyle.ts';
import { analyzeRouteOverlap } from './routeOverlap.ts';
import { absorbShortRuns, resample } from './routeSamples.ts';

/**
 * Near the equator the cosine of the latitude is almost 1, so metres east come back from resample
 * practically unchanged.
 */
const METRE = 1 / 111_320;
const at = (east: number, north = 0): LngLat => [east * METRE, north * METRE];
/**
 * For example, parts(3, 5) gives three samples of part 0 and then five of part 1.
 */
const parts = (...lengths: number[]) =>
  lengths.flatMap((length, part) => Array.from({ length }, () => ({ part })));

test('each pass over the same ground has a lane of its own, and what crosses is no pass', () => {
  // The first way goes 800 metres out, comes back over 600 of them and turns north. The second
  // crosses it at a right angle.
  const { runs } = analyzeRouteOverlap([
    [at(0), at(800), at(200), at(200, 500)],
    [at(500, -300), at(500, 300)],
  ]);
  expect(runs.map(({ passes, lane }) => [passes, lane])).toEqual([
    [1, 0],
    [2, 0],
    [1, 0], // where the way turns back
    [2, 1],
    [1, 0],
    [1, 0],
  ]);
  const [before, out] = runs;
  expect(before?.coordinates.at(-1)).toEqual(out?.coordinates[0]);
  // Two passes, measured against the least maximum of four: (2 - 1) / (4 - 1).
  expect(out?.heat).toBeCloseTo(1 / 3);
});

test('ways are sampled every eight metres, long ones less often, and each to its end', () => {
  // The single place yields no sample but keeps its number, so the last way is part 2.
  expect(
    resample([[at(0), at(20)], [at(0)], [at(0), at(4)]]).map(({ x, part }) => [Math.round(x), part]),
  ).toEqual([
    [0, 0],
    [8, 0],
    [16, 0],
    [20, 0],
    [0, 2],
    [4, 2],
  ]);
  expect(resample([[at(0), at(200_000)]]).length).toBeLessThan(12_010);
  expect(resample([[at(0)]])).toEqual([]);
});

test.each([
  [
    'in the middle takes after the ones before',
    parts(15),
    [1, 1, 1, 1, 1, 2, 2, 2, 2, 1, 1, 1, 1, 1, 1],
    Array(15).fill(1),
  ],
  ['at the start takes after the ones behind it', parts(8), [2, 2, 1, 1, 1, 1, 1, 1], Array(8).fill(1)],
  ['that is all there is stays', parts(3, 5), [2, 2, 2, 1, 1, 1, 1, 1], [2, 2, 2, 1, 1, 1, 1, 1]],
])('a short stretch %s', (_what, samples, labels, expected) => {
  // The second labels are all 0, so the first alone decide where a run ends. They are changed in
  // place.
  absorbShortRuns(
    labels,
    labels.map(() => 0),
    samples,
  );
  expect(labels).toEqual(expected);
});

test('light maps get white edges and no glowing core', () => {
  const paint = Object.fromEntries(overlapLayers(true).map((layer) => [layer.id, layer.paint]));
  expect(paint.casing?.['line-color']).toBe('#FFFFFF');
  expect(paint.core?.['line-opacity']).toBe(0);
});
