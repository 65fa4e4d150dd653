import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { BuddyStanding } from '@corvanta/shared/src/people/BuddyStanding';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { openFollows } from '../access/follows.ts';
import { start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { HOME, north, recordWay } from '../testing/recordWay.ts';
import { signedIn } from '../testing/signedIn.ts';
import { openActivityRows } from './activityRows.ts';

test('boards leave out what a zone hides of older runs, also of those that an older version has stored', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'zones-'));
  const data = join(folder, 'server.sqlite');
  let server = await start({ data });
  const [ada, fan] = [signedIn(server, 'ada'), signedIn(server, 'fan')];
  openFollows(server.context).follow(fan.userId, ada.userId);
  const board = async () => {
    const path = '/leaderboard/buddies?feedType=following&period=week';
    const { data: people } = await callApi<BuddyStanding[]>(server, 'GET', path, fan);
    return people.find(({ userName }) => userName === 'ada')?.stats?.distance;
  };
  const [startedAt, endedAt] = [3_600_000, 0].map((ago) => new Date(Date.now() - ago).toISOString());
  const run = { startedAt, endedAt, distanceMeters: 5000 } as Partial<FitnessActivity>;
  await recordWay(server, ada.accessToken, north(50), run);
  expect(await board()).toBe(5);

  const body = { latitude: HOME.lat, longitude: HOME.lng, radiusMeters: 400 };
  const zone = await callApi<{ privacyZoneId: string }>(server, 'POST', '/user/privacy-zones', {
    ...ada,
    body,
  });
  await vi.waitFor(async () => expect(await board()).toBeLessThan(4.7));
  const own = () => openActivityRows(server.context).readAll(ada.userId);
  expect(own()).toMatchObject([{ startedAt, distanceMeters: 5000 }]);
  await callApi(server, 'DELETE', `/user/privacy-zones/${zone.data.privacyZoneId}`, ada);
  await vi.waitFor(async () => expect(await board()).toBe(5));

  server.context.database
    .prepare('INSERT INTO privacy_zones VALUES (?, ?, ?)')
    .run(zone.data.privacyZoneId, ada.userId, JSON.stringify(zone.data));
  server.context.database.exec('DROP TABLE changed_zones');
  expect(await board()).toBe(5);
  await server.close();
  server = await start({ data });
  await vi.waitFor(async () => expect(await board()).toBeLessThan(4.7));
  await server.close();
  rmSync(folder, { recursive: true });
});
