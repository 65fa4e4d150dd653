import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { expect, test } from 'vitest';
import { readWay } from './readWay';

/** A kilometre to the north, the second half of it twice as fast. */
const NORTH = 0.009;
const track = [0, 0.5, 1].map((share, place) => ({
  latitude: NORTH * share,
  longitude: 0,
  elapsedSeconds: [0, 200, 300][place] ?? 0,
  breakBefore: false,
}));
const run: FitnessActivity = {
  fitnessActivityId: 'run',
  creatorProfileId: 'ada',
  activityType: 'RUN',
  source: 'MANUAL',
  startedAt: '',
  endedAt: '',
  durationSeconds: 300,
  distanceMeters: 1010,
  externalId: 'run',
  showInFeed: true,
  routePolyline: encodePolyline(track.map(({ latitude, longitude }) => ({ lat: latitude, lng: longitude }))),
  routeTrack: track,
  elevationProfile: [
    { distanceMeters: 0, altitudeMeters: 400 },
    { distanceMeters: 1000, altitudeMeters: 500 },
  ],
};

test('a way tells what it was like at each place', () => {
  const read = readWay(run);
  const late = read?.(0.75);
  expect(late?.place.lat).toBeCloseTo(NORTH * 0.75, 4);
  expect(late?.distanceMeters).toBeCloseTo(757.5);
  expect(late?.altitudeMeters).toBeCloseTo(475, 0);
  expect(late?.elapsedSeconds).toBeCloseTo(250, 0);
  expect(late?.paceSecPerKm).toBeCloseTo(198, 0);
  expect(read?.(0)).toMatchObject({ distanceMeters: 0, elapsedSeconds: 0 });
});

test('what is not known stays open', () => {
  expect(readWay({ ...run, routePolyline: null })).toBeNull();
  // Somebody's home was cut off the line, or off the track.
  const read = readWay({ ...run, routeTrack: track.slice(0, 2), elevationProfile: [] });
  expect(read?.(0.5)).toMatchObject({ elapsedSeconds: null, paceSecPerKm: null, altitudeMeters: null });
});
