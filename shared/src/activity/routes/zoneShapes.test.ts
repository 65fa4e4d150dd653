import { expect, test } from 'vitest';
import { formatZoneRadius, zoneCirclePoints } from './zoneShapes.ts';

test('the ring around a zone is closed, and as wide as the zone', () => {
  const ring = zoneCirclePoints({ lat: 0, lng: 0 }, 1000);
  expect(ring).toHaveLength(65);
  expect(ring.at(-1)).toEqual(ring[0]);
  const [north, east, south, west] = zoneCirclePoints({ lat: 0, lng: 0 }, 1000, 4);
  expect([north?.lat, east?.lng, south?.lat, west?.lng].map((each) => each?.toFixed(5))).toEqual([
    '0.00899',
    '0.00899',
    '-0.00899',
    '-0.00899',
  ]);
});

test.each([
  [200, '200 m', '660 ft'],
  [321.7, '322 m', '1060 ft'],
  [400, '400 m', '0.25 mi'],
  [1000, '1 km', '0.6 mi'],
  [1600, '1.6 km', '1 mi'],
  [2000, '2 km', '1.25 mi'],
])('%d metres read %s or %s', (metres, metric, imperial) => {
  const read = (isImperial: boolean) => {
    const { source, values } = formatZoneRadius(metres, isImperial);
    return source.replace('{radius}', String(values?.radius as number));
  };
  expect([read(false), read(true)]).toEqual([metric, imperial]);
});
