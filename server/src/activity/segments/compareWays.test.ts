import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import type { LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { expect, test } from 'vitest';
import { compareWays } from './compareWays.ts';

/** A hundred metres north or east. */
const BLOCK = 0.0009;
const CORNERS = { here: [0, 0], north: [20, 0], northEast: [20, 12], farNorth: [32, 0] } as const;
type Corner = keyof typeof CORNERS;

const lineTo = ([fromNorth, fromEast]: readonly number[], [toNorth, toEast]: readonly number[]) =>
  Array.from({ length: 11 }, (_none, step): LatLng => ({
    lat: BLOCK * (Number(fromNorth) + ((Number(toNorth) - Number(fromNorth)) * step) / 10),
    lng: BLOCK * (Number(fromEast) + ((Number(toEast) - Number(fromEast)) * step) / 10),
  }));

/** A run past some corners, each two hundred metres in so many seconds. */
function run(id: string, secondsEach: number, corners: readonly Corner[]): FitnessActivity {
  const points = corners
    .slice(1)
    .flatMap((corner, leg) =>
      lineTo(CORNERS[corners[leg] ?? 'here'], CORNERS[corner]).slice(leg === 0 ? 0 : 1),
    );
  return {
    fitnessActivityId: id,
    creatorProfileId: 'ada',
    activityType: 'RUN',
    source: 'MANUAL',
    startedAt: '',
    endedAt: '',
    durationSeconds: secondsEach * (points.length - 1),
    externalId: id,
    showInFeed: true,
    routePolyline: encodePolyline(points),
    routeTrack: points.map(({ lat, lng }, place) => ({
      latitude: lat,
      longitude: lng,
      elapsedSeconds: place * secondsEach,
      breakBefore: false,
    })),
  };
}

const today = run('today', 60, ['here', 'north', 'northEast']);

test.each([
  ['a faster one', 50, false],
  ['a slower one', 70, true],
])('the same way again is compared with %s', (_name, secondsEach, isPersonalRecord) => {
  const earlier = [
    run('slow', 90, ['here', 'north', 'northEast']),
    run('best', secondsEach, ['here', 'north', 'northEast']),
  ];
  expect(compareWays(today, earlier)).toEqual([
    {
      kind: 'ROUTE',
      isPersonalRecord,
      elapsedSeconds: 1200,
      bestElapsedSeconds: secondsEach * 20,
      bestFitnessActivityId: 'best',
      earlierCount: 2,
      distanceMeters: expect.closeTo(3200, -2),
    },
  ]);
});

test('what only shares a part of the way is compared over that part', () => {
  const [section, ...others] = compareWays(today, [run('straight', 70, ['here', 'north', 'farNorth'])]);
  expect(others).toEqual([]);
  expect(section).toMatchObject({ kind: 'SECTION', isPersonalRecord: true, startDistanceMeters: 0 });
  expect(section?.kind === 'SECTION' && section.endDistanceMeters).toBeCloseTo(1960, -2);
  expect(section?.elapsedSeconds).toBeLessThan(600);
});

test('a part is compared with all who came that way, also as a part of the same whole', () => {
  const earlier = [
    run('whole', 50, ['here', 'north', 'northEast']),
    run('straight', 70, ['here', 'north', 'farNorth']),
  ];
  expect(compareWays(today, earlier)[1]).toMatchObject({
    kind: 'SECTION',
    isPersonalRecord: false,
    bestFitnessActivityId: 'whole',
    earlierCount: 2,
  });
});

test('the way back is another way', () => {
  expect(compareWays(today, [run('back', 50, ['northEast', 'north', 'here'])])).toEqual([]);
});
