import { expect, test } from 'vitest';
import {
  bubblePlace,
  cellSizeDegrees,
  clusterBubbleSize,
  clusterBubbleText,
  clusterPoints,
  frameCamera,
  type MapPoint,
} from './dropMap.ts';
import { dropInsights, dropsAfterDays } from './dropInsights.ts';
import { dropMoment, readPoopLogDefaults } from './dropOptions.ts';
import { addDaysYmd } from '../utils/localDay.ts';

const at = (longitude: number, latitude = 0): MapPoint => ({ longitude, latitude });

test.each([
  ['together in one cell', [at(0.001), at(0.011)], 12, undefined, [2]],
  ['apart when closer', [at(0.001), at(0.011)], 17, undefined, [1, 1]],
  ['no zoom is the usual one', [at(0.001), at(0.011)], NaN, undefined, [2]],
  ['across the date line', [at(179), at(0), at(-179)], 5, { ne: [-170, 10], sw: [170, -10] }, [1, 1]],
  ['just outside what is seen', [at(10.5)], 8, { ne: [10.4, 1], sw: [9, -1] }, [1]],
] as const)('points on the map: %s', (_, points, zoom, bounds, counts) => {
  expect(clusterPoints(points, zoom, bounds).map(({ count }) => count)).toEqual(counts);
});

test('a bubble tells how many there are', () => {
  expect([1, 2, 10, 50, 1500].map(clusterBubbleSize)).toEqual([30, 34, 43, 52, 56]);
  expect([7, 1500].map(clusterBubbleText)).toEqual(['7', '1k+']);
});

test('the camera shows where the drops are, but not the one on holiday', () => {
  const home = Array.from({ length: 10 }, (_none, index) => at(8.5 + index / 1000, 47.3 + index / 1000));
  const frame = frameCamera({ points: [...home, at(-150, -20)], padding: { paddingTop: 80 } });
  expect(frame).toMatchObject({ bounds: { paddingTop: 80 } });
  const [west] = 'bounds' in frame ? frame.bounds.sw : [0];
  expect(west).toBeGreaterThan(8);
  expect(frameCamera({ points: [at(-170), at(170)] })).toMatchObject({ zoomLevel: 1.5 });
  expect(frameCamera({ points: [at(5, 6)] })).toEqual({ centerCoordinate: [5, 6], zoomLevel: 15 });
  expect(frameCamera({ points: [], userCenter: [1, 2] })).toMatchObject({ centerCoordinate: [1, 2] });
});

const drop = (day: number, bristolType: number, more = {}) => ({
  bristolType,
  rating: 4,
  loggedAt: new Date(2026, 5, day, 8).toISOString(),
  ...more,
});

test('insights speak of habits', () => {
  const drops = [
    drop(10, 4, { durationSeconds: 300, locationName: 'Home ' }),
    drop(9, 3),
    drop(8, 7),
    drop(5, 4),
  ];
  const now = new Date(2026, 5, 11, 7);
  expect(dropInsights(drops, now)).toMatchObject({
    total: 4,
    streak: 3,
    averageDuration: 300,
    idealShare: 0.75,
    places: [{ name: 'Home', count: 1 }],
  });
  expect(dropInsights([], now)).toBeNull();
  // The day before the first drop, and today, tell nothing. Six days may be chance, and so may six drops.
  const days = Array.from({ length: 9 }, (_, index) => addDaysYmd('2026-06-03', index));
  const more = [...drops, drop(6, 1), drop(7, 4)];
  expect(dropsAfterDays(more, days, '2026-06-12')).toEqual({
    avgNextDayDrops: 6 / 7,
    idealBristolShare: null,
  });
  expect(dropsAfterDays([...more, drop(7, 2)], days, '2026-06-12').idealBristolShare).toBeCloseTo(4 / 7);
  expect(dropsAfterDays(drops, days, '2026-06-11').avgNextDayDrops).toBeNull();
  expect(dropsAfterDays([], days, '2026-06-11')).toEqual({ avgNextDayDrops: null, idealBristolShare: null });
});

test('two drops of one minute are two, and none lies ahead', () => {
  const now = new Date(2026, 5, 11, 20, 15, 7, 8);
  expect(dropMoment(new Date(2026, 5, 11, 7, 30), now)).toEqual(new Date(2026, 5, 11, 7, 30, 7, 8));
  expect(dropMoment(new Date(2026, 5, 11, 20, 40), now)).toEqual(now);
});

test('what was remembered is read field by field', () => {
  expect(
    readPoopLogDefaults({ visibility: 'EVERYONE', includeLocation: 'true', locationName: 'x'.repeat(150) }),
  ).toEqual({
    visibility: 'FRIENDS',
    includeLocation: false,
    locationName: 'x'.repeat(120),
  });
});

test.each([0, 47, -60])('no bubble lies on its neighbour at latitude %i', (latitude) => {
  const zoom = 12;
  const cell = cellSizeDegrees(zoom);
  const row = Math.floor(latitude / cell);
  // Two groups that have gathered at the border between their cells.
  const groups = [0.999, 1.001].map((longitude) =>
    Array.from({ length: 120 }, () => ({ longitude: longitude * cell, latitude: (row + 0.5) * cell })),
  );
  const [left, right] = clusterPoints(groups.flat(), zoom).map((group) => bubblePlace(group, zoom).longitude);
  const pointsBetween = (((right ?? 0) - (left ?? 0)) / cell) * 72;
  expect(pointsBetween).toBeGreaterThanOrEqual(clusterBubbleSize(120));
});
