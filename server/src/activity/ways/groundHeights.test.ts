import { encodePolyline, decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { expect, test } from 'vitest';
import { toTrack } from '../../testing/recordWay.ts';
import { toTrackHeights, withGroundHeights } from './groundHeights.ts';
import { thinLine } from './thinWay.ts';

test('a ride of 400 kilometres keeps its heights up to its last place', () => {
  const road = Array.from({ length: 20_000 }, (_none, place) => ({ lat: 40 + place * 0.00018, lng: 7 }));
  const track = toTrack(road, 3).map((point, place) => ({ ...point, altitude: place / 10 }));
  const recorded = toTrackHeights(track);
  const drawn = decodePolyline(thinLine(encodePolyline(road)));
  const heights = withGroundHeights(drawn, recorded ? [recorded] : []).map(({ altitude }) => altitude);
  expect([heights[0], heights.at(-1)]).toEqual([0, 1999.9]);
});
