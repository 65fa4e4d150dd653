import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { expect, test } from 'vitest';
import { start } from '../../../../../server/src/start.ts';
import { snapRoute } from './snapRoute';

const { signal } = new AbortController();

test('the directions service finds the way through all places', async () => {
  const server = await start();
  const service = { url: `${server.url}/directions`, token: 'any' };
  const snapped = await snapRoute(
    [
      [8.5, 47],
      [8.5, 47.01],
      [8.51, 47.01],
    ],
    'walking',
    signal,
    service,
  );
  expect(decodePolyline(snapped?.polyline)).toHaveLength(3);
  expect(snapped?.distanceM).toBeCloseTo(1870, -2);
  expect(
    await snapRoute(
      [
        [8.5, 47],
        [8.5, 99],
      ],
      'walking',
      signal,
      service,
    ),
  ).toBeNull();
  await server.close();
});

test('without a service, or a second place, nobody is asked', async () => {
  const nobody = { url: 'http://nobody.invalid', token: undefined };
  expect(
    await snapRoute(
      [
        [8.5, 47],
        [8.5, 47.01],
      ],
      'walking',
      signal,
      nobody,
    ),
  ).toBeNull();
  expect(await snapRoute([[8.5, 47]], 'walking', signal, { ...nobody, token: 'any' })).toBeNull();
});
