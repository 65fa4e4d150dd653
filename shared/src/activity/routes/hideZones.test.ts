/*
 * Checks that an activity with its start inside a zone is cut at the edge, and that its figures,
 * splits and clock fit what is left.
 */
import { expect, test } from 'vitest';
import type { FitnessActivity } from '../FitnessActivity.ts';
import { hideZones } from './hideZones.ts';

const HOME = { latitude: 47.3, longitude: 8.5 };
/**
 * Places lie about 100 m apart, so the first ten, up to about 900 m, are hidden and the eleventh
 * is the first shown.
 */
const zones = [{ ...HOME, radiusMeters: 950 }];

/** Five kilometres northwards in half an hour, 50 seconds of it at a red light. A watch has measured one percent more. */
const run = {
  activityType: 'RUN',
  startedAt: '2026-03-10T18:00:00.000Z',
  endedAt: '2026-03-10T18:30:00.000Z',
  durationSeconds: 1750,
  distanceMeters: 5050,
  activeEnergyKcal: 400,
  elevationGainMeters: 50,
  splits: [1, 2, 3, 4, 5].map((index) => ({
    index,
    distanceMeters: 1000,
    seconds: 356,
    paceSecondsPerKm: 356,
  })),
  routeTrack: Array.from({ length: 51 }, (_none, place) => ({
    latitude: HOME.latitude + place * 0.0009,
    longitude: HOME.longitude,
    elapsedSeconds: place * 36,
    breakBefore: place === 0,
  })),
} as FitnessActivity;

// 40 of 50 steps remain, so each measured figure keeps four fifths: 5050 m becomes 4040. The start
// moves by 10 steps of 36 seconds, six minutes.
test('others get a run from the edge of a zone on, as fast and as hard as it was', () => {
  const { routeTrack = [], ...shown } = hideZones(run, zones);
  expect(shown).toMatchObject({
    startedAt: '2026-03-10T18:06:00.000Z',
    endedAt: '2026-03-10T18:30:00.000Z',
    distanceMeters: 4040,
    durationSeconds: 1400,
    activeEnergyKcal: 320,
    elevationGainMeters: 40,
  });
  // Splits go by the recording's clock: 1440 seconds over 4040 m make 356 for 1000 m. The 40 m
  // left over get no split.
  expect(shown.splits?.map(({ seconds }) => seconds)).toEqual([356, 356, 356, 356]);
  expect(routeTrack[0]).toMatchObject({ elapsedSeconds: 0, latitude: 47.309 });
});

test('a single place beside a zone is no way: it would stand beside the length of the whole', () => {
  // Eleven places leave just one outside the zone.
  const short = { ...run, routeTrack: run.routeTrack?.slice(0, 11) } as FitnessActivity;
  expect(hideZones(short, zones)).toMatchObject({ routeTrack: [], routePolyline: null });
});
