import { encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { describe, expect, test } from 'vitest';
import { buildReplayTimeline } from './buildReplayTimeline';
import {
  bearingAtRouteDistance,
  chaikinSmooth,
  placeOnRoute,
  rampedProgress,
  type ReplayTimeline,
  sampleReplayTimeline,
  smoothBearing,
} from './replayTimeline';

/** North for a kilometre and then east for one, recorded as two and a half. */
const timeline: ReplayTimeline = {
  durationSeconds: 1000,
  distanceMeters: 2500,
  avgPaceSecPerKm: 400,
  splitSegments: [
    { startTimeSec: 0, endTimeSec: 300, startDistanceM: 0, endDistanceM: 1000, paceSecPerKm: 300 },
    { startTimeSec: 300, endTimeSec: 300, startDistanceM: 1000, endDistanceM: 1500, paceSecPerKm: 1 },
    { startTimeSec: 300, endTimeSec: 1000, startDistanceM: 1500, endDistanceM: 2500, paceSecPerKm: 700 },
  ],
  points: [
    { lat: 0, lng: 0 },
    { lat: 0.009, lng: 0 },
    { lat: 0.009, lng: 0.009 },
  ],
  cumulativeRouteMeters: [0, 1000, 2000],
  routeMeters: 2000,
  elevationSamples: [
    { distanceM: 200, gainM: 5 },
    { distanceM: 1200, gainM: 25 },
  ],
  elevationGainMeters: 30,
};

describe('a moment of a replay', () => {
  test('begins on the first point and ends on the last, whatever it is asked for', () => {
    for (const fraction of [0, -1, Number.NaN]) {
      const { position, distanceM, elevGainM } = sampleReplayTimeline(timeline, fraction);
      expect([position, distanceM, elevGainM]).toEqual([{ lat: 0, lng: 0 }, 0, 5]);
    }
    for (const fraction of [1, 1.5]) {
      expect(sampleReplayTimeline(timeline, fraction)).toMatchObject({
        elapsedSec: 1000,
        distanceM: 2500,
        position: { lat: 0.009, lng: 0.009 },
        elevGainM: 25,
      });
    }
  });

  test('goes at the pace of each stretch', () => {
    expect(sampleReplayTimeline(timeline, 0.15)).toMatchObject({ distanceM: 500, paceSecPerKm: 300 });
    expect(sampleReplayTimeline(timeline, 0.65)).toMatchObject({ distanceM: 2000, paceSecPerKm: 700 });
    const even = { ...timeline, splitSegments: [] };
    expect(sampleReplayTimeline(even, 0.3)).toMatchObject({ distanceM: 750, paceSecPerKm: 400 });
  });

  test('stays on the first point without a recorded distance', () => {
    const { position } = sampleReplayTimeline({ ...timeline, distanceMeters: 0, splitSegments: [] }, 0.8);
    expect(position).toEqual({ lat: 0, lng: 0 });
  });
});

test('knows which points of the line lie behind', () => {
  const behindAt = (metres: number) => placeOnRoute(timeline, metres).routeSliceEndIndex;
  expect([0, 500, 1000, 1500, 2000, 9000].map(behindAt)).toEqual([0, 0, 1, 1, 2, 2]);
});

test('heads where the line leads, and at its end where it came from', () => {
  expect(bearingAtRouteDistance(timeline, 100)).toBeCloseTo(0);
  expect(bearingAtRouteDistance(timeline, 2000)).toBeCloseTo(90);
  const spot = { ...timeline, points: timeline.points.map(() => ({ lat: 1, lng: 1 })) };
  expect(bearingAtRouteDistance(spot, 100)).toBe(0);
});

test('turns on the shorter side', () => {
  expect(smoothBearing(350, 10, 0.5)).toBeCloseTo(0);
  expect(smoothBearing(10, 190, 0.5)).toBeCloseTo(280);
});

test('sets out from rest and arrives at full speed', () => {
  const at = (t: number) => rampedProgress(t, 0.2);
  expect([at(0), at(0.2), at(1), at(Number.NaN)]).toEqual([0, expect.closeTo(0.111, 3), 1, 0]);
  expect(rampedProgress(0.3, 0.9)).toBeCloseTo(rampedProgress(0.3, 0.5));
});

test('smooths a line without moving its ends', () => {
  expect(chaikinSmooth(timeline.points, 1)).toHaveLength(6);
  expect(chaikinSmooth(timeline.points, 2).at(-1)).toEqual(timeline.points.at(-1));
  expect(chaikinSmooth(timeline.points.slice(1), 3)).toEqual(timeline.points.slice(1));
});

describe('the timeline of an activity', () => {
  const activity = {
    routePolyline: encodePolyline(timeline.points),
    startedAt: '2026-03-10T18:00:00Z',
    endedAt: '2026-03-10T18:10:10Z',
    durationSeconds: 610,
    distanceMeters: 2000,
    splits: [
      { index: 1, distanceMeters: 1000, seconds: 300, paceSecondsPerKm: 300 },
      { index: 2, distanceMeters: 1001, seconds: 315, paceSecondsPerKm: 315 },
    ],
  };

  test('ends with the recording, though rounded splits add up to more', () => {
    const built = buildReplayTimeline(activity, true);
    expect(built && sampleReplayTimeline(built, 1)).toMatchObject({ distanceM: 2000, elapsedSec: 610 });
    expect(built && sampleReplayTimeline(built, 0.999).distanceM).toBeLessThan(2000);
  });

  test('climbs where the way did, as much as was recorded', () => {
    const heights = [400, 401, 400, 440, 420].map((altitudeMeters, place) => ({
      altitudeMeters,
      distanceMeters: place * 600, // the line is longer than the recorded way
    }));
    const climbed = { ...activity, splits: [], elevationProfile: heights, elevationGainMeters: 50 };
    const climbAt = (fraction: number, from = climbed) => {
      const built = buildReplayTimeline(from, true);
      return built && Math.round(sampleReplayTimeline(built, fraction).elevGainM);
    };
    expect([0.25, 0.5, 0.625, 0.75, 1].map((fraction) => climbAt(fraction))).toEqual([0, 0, 25, 50, 50]);
    const flat = { ...climbed, elevationProfile: heights.slice(0, 3) };
    expect(climbAt(0.5, flat)).toBe(25);
  });

  test('is missing without a line', () => {
    expect(buildReplayTimeline({ ...activity, routePolyline: null }, true)).toBeNull();
    expect(
      buildReplayTimeline({ ...activity, routePolyline: encodePolyline([{ lat: 1, lng: 1 }]) }, true),
    ).toBeNull();
  });
});
