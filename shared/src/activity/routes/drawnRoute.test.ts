/*
 * Checks which activity a drawn route becomes from the modes of its legs, and which line it gets.
 */
import { expect, test } from 'vitest';
import { decodePolyline } from '../geo/polyline.ts';
import { type LegMode, toDrawnRoute } from './drawnRoute.ts';

/**
 * Points go north in steps of 0.01 degrees, so the third lies at 47.02.
 */
const draw = (...modes: LegMode[]) =>
  modes.map((mode, place) => ({ mode, c: [8.5, 47 + place / 100] as [number, number] }));

// The first point's mode belongs to no leg: cycling there still makes a run. One leg off the road
// outweighs cycling.
test.each([
  [['walking', 'cycling', 'offroad'], { activityType: 'HIKE', surface: 'TRAIL' }],
  [['walking', 'walking', 'cycling'], { activityType: 'CYCLE' }],
  [['cycling', 'walking', 'walking'], { activityType: 'RUN' }],
] as const)('legs travelled %j make %j', (modes, expected) => {
  const { polyline, ...rest } = toDrawnRoute(draw(...modes), null);
  expect(rest).toEqual(expected);
  expect(decodePolyline(polyline)[2]).toEqual({ lat: 47.02, lng: 8.5 });
});

test('a snapped line takes the place of the straight one', () => {
  const snapped = { polyline: '_p~iF~ps|U', distanceM: 5 };
  expect(toDrawnRoute(draw('walking', 'walking'), snapped).polyline).toBe(snapped.polyline);
});
