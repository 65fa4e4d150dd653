import { expect, test } from 'vitest';
import { downsamplePath } from './downsamplePath.ts';
import { buildRouteGeometry, projectOntoRoute, toLngLat } from '../routes/routeGeometry.ts';
import { decodePolyline, encodePolyline } from './polyline.ts';
import {
  bearingBetween,
  computeSegmentMetrics,
  cumulativeDistances,
  haversineMeters,
  interpolateAtDistance,
  resampleRoute,
} from './routeGeometry.ts';

const at = (lat: number, lng = 0) => ({ lat, lng });

test('lines survive their text, and the known example reads as it should', () => {
  expect(encodePolyline([at(38.5, -120.2), at(40.7, -120.95), at(43.252, -126.453)])).toBe(
    '_p~iF~ps|U_ulLnnqC_mqNvxq`@',
  );
  const line = [at(-33.86882, 151.20929), at(-33.8689, 151.2), at(0.00001, -0.00001)];
  expect(decodePolyline(encodePolyline(line))).toEqual(line);
  expect(decodePolyline(null)).toEqual([]);
  expect(decodePolyline('_p~iF~ps|U_ulL')).toHaveLength(1);
});

test.each([
  ['north', at(1), 0],
  ['east', at(0, 1), 90],
  ['south', at(-1), 180],
  ['west', at(0, -1), 270],
  ['nowhere', at(0), 0],
])('the way %s', (_name, to, bearing) => expect(bearingBetween(at(0), to)).toBeCloseTo(bearing));

test('a way across the 180th meridian is one line, and its places lie on it', () => {
  const fiji = [at(-16.8, 179.99), at(-16.8, -179.99), at(-16.81, -179.97)];
  const text = encodePolyline(fiji);
  const line = decodePolyline(text);
  expect(line.map(({ lng }) => lng)).toEqual([179.99, expect.closeTo(180.01), expect.closeTo(180.03)]);
  expect(encodePolyline(line)).toBe(text);
  const way = buildRouteGeometry(fiji.map(toLngLat));
  expect(way && projectOntoRoute(way, at(-16.8, -179.995)).distanceM).toBeLessThan(1);
  expect(way && projectOntoRoute(way, at(-16.8, 179.995)).alongM).toBeCloseTo(532, -1);
});

test('distances along a line', () => {
  const line = [at(0), at(1), at(3)];
  const distances = cumulativeDistances(line);
  expect(Math.round((distances[1] ?? 0) / 1000)).toBe(111);
  expect(interpolateAtDistance(line, distances, (distances[2] ?? 0) / 2).lat).toBeCloseTo(1.5);
  expect(interpolateAtDistance(line, distances, -5)).toEqual(at(0));
  expect(interpolateAtDistance(line, distances, 1e9)).toEqual(at(3));
  expect(resampleRoute(line, 4).map(({ lat }) => Math.round(lat))).toEqual([0, 1, 2, 3]);
  expect(resampleRoute([at(5), at(5)], 3)).toEqual([at(5), at(5), at(5)]);
});

test('a path with fewer points keeps its corners', () => {
  const path = Array.from({ length: 101 }, (_value, place) => at(place <= 50 ? place : 100 - place, place));
  expect(downsamplePath(path, 3)).toEqual([at(0, 0), at(50, 50), at(0, 100)]);
  expect(downsamplePath(path, 500)).toHaveLength(101);
});

test('the climb of a stretch', () => {
  const line = Array.from({ length: 11 }, (_value, place) => at(place / 1000));
  const length = haversineMeters(at(0), at(0.01));
  const hill = [{ altitudeMeters: 0 }, { altitudeMeters: 50 }, { altitudeMeters: 20 }];
  const whole = computeSegmentMetrics(line, 10, 0, hill);
  expect(whole.elevationGainMeters).toBeCloseTo(50, 0);
  expect(whole.elevationLossMeters).toBeCloseTo(30, 0);
  expect(whole.averageGradePercent).toBeCloseTo((20 / length) * 100);
  expect(computeSegmentMetrics(line, 0, 10, [{ altitudeMeters: 5 }])).toMatchObject({
    elevationGainMeters: null,
    maxGradePercent: null,
    distanceMeters: expect.closeTo(length, 3),
  });
  const cliff = [
    { altitudeMeters: 0, distanceMeters: 0 },
    { altitudeMeters: 900, distanceMeters: 500 },
    { altitudeMeters: 900, distanceMeters: length },
  ];
  expect(computeSegmentMetrics(line, 0, 10, cliff).maxGradePercent).toBe(60);
});
