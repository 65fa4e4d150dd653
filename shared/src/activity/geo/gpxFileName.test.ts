import { expect, test } from 'vitest';
import { gpxFileName } from './gpxFileName.ts';
import { toOutline } from './toOutline.ts';

test.each([
  ['Café Run!', 'cafe-run.gpx'],
  ['../../etc/passwd', 'etc-passwd.gpx'],
  [' ', 'route.gpx'],
  [null, 'route.gpx'],
  [`${'a'.repeat(59)} run`, `${'a'.repeat(59)}.gpx`],
])('%j is kept as %s', (name, file) => expect(gpxFileName(name)).toBe(file));

test('a way is drawn in the middle of its box, and a single place not at all', () => {
  const box = { width: 300, height: 100, room: 10 };
  const points = toOutline('_p~iF~ps|U_ulLnnqC_mqNvxq`@', box);
  expect(points).toHaveLength(3);
  expect(Math.min(...points.map(({ y }) => y))).toBe(10);
  expect(Math.max(...points.map(({ y }) => y))).toBe(90);
  expect(toOutline('_p~iF~ps|U', box)).toEqual([]);
});
