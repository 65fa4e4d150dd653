/*
 * Checks a watch's connection from outside, through requests to a started server: health days, the
 * consent page, deletion, the version check and imported activities. Every test gets a fresh
 * server and signs in its own people. Two of them connect by writing to the store, because the
 * consent page is not their subject; the others use the route for connecting.
 */
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { WearableHealthResponse } from '@corvanta/shared/src/health/WearableHealth';
import { pickSnapshot } from '@corvanta/shared/src/health/wearableSnapshot';
import { addDaysYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';
import type { GarminStatus } from '@corvanta/shared/src/health/GarminStatus';
import { openConnections } from '../health/wearables/connections.ts';

let server: RunningServer;
beforeEach(async () => {
  server = await start();
});
afterEach(() => server.close());

test('only who has connected a watch has nights, the last one among them', async () => {
  const [ada, bo] = [signedIn(server, 'ada'), signedIn(server, 'bo')];
  openConnections(server.context).connect(ada.userId);
  const today = toLocalYmd();
  const ask = ({ accessToken }: typeof ada, startDate: string) =>
    callApi<WearableHealthResponse>(
      server,
      'GET',
      `/user/wearables/health/daily?startDate=${startDate}&endDate=${today}`,
      { accessToken },
    );
  // Both ends count, so six days back up to today makes a week of seven days.
  const week = (await ask(ada, addDaysYmd(today, -6))).data;
  // Days written as year, month and day sort as text in the order of time, so a plain comparison
  // is enough.
  expect(week.days.every(({ date }) => date > addDaysYmd(today, -7))).toBe(true);
  expect(pickSnapshot(week.days, today)?.night?.date).toBe(today);
  expect(week.attributions).toHaveLength(1);
  expect((await ask(bo, addDaysYmd(today, -6))).data).toMatchObject({ days: [], stale: false });
  openConnections(server.context).disconnect(ada.userId);
  // After disconnecting, the same days can still be read but are marked stale. Bo, who never
  // connected, has no days and nothing stale.
  expect((await ask(ada, addDaysYmd(today, -6))).data).toMatchObject({ days: week.days, stale: true });
  expect(await ask(ada, 'tomorrow')).toMatchObject({ status: 400 });
});

test('a watch is connected by who agrees, and not again while its data are being deleted', async () => {
  const { accessToken } = signedIn(server, 'ada');
  const ask = <Data>(method: string, path: string, body?: unknown) =>
    callApi<Data>(server, method, `/user/wearables${path}`, { accessToken, body });
  const status = async () => (await ask<GarminStatus>('GET', '/garmin')).data;
  const connect = () => ask<{ url: string }>('POST', '/connections', { providerId: 'garmin' });
  // Asks for a new address and posts the same answer to it twice. The second status shows whether
  // the address still works after it has been answered.
  const say = async (answer: string) => {
    const { url } = (await connect()).data;
    const request = {
      method: 'POST',
      headers: { 'Content-Type': 'text/plain' },
      body: `answer=${answer}\r\n`,
    };
    const first = await fetch(url, request);
    return [first.status, (await fetch(url, request)).status];
  };
  // An answer uses the address up, even one that declines: the second post finds nothing.
  expect(await say('cancel')).toEqual([200, 404]);
  expect(await status()).toMatchObject({ connected: false, attempt: 'declined' });
  // Courses are not named in the answer, and a feature left out stays off.
  expect(await say('agree\r\nworkouts=on')).toEqual([200, 404]);
  expect(await status()).toMatchObject({
    connected: true,
    attempt: 'agreed',
    features: { workouts: true, courses: false },
  });
  // The consent is granted here so that the check after the deletion can show that it was
  // withdrawn.
  expect(await ask('PUT', '/garmin/ai-consent', { granted: true })).toMatchObject({
    data: { granted: true },
  });

  expect(await ask('DELETE', '/garmin/data')).toMatchObject({ data: { disconnected: true } });
  // While the deletion is pending the status is null and not DISCONNECTED, although this person
  // was connected before.
  expect(await status()).toMatchObject({ connected: false, deletionPending: true, connectionStatus: null });
  expect(await ask('GET', '/garmin/ai-consent')).toMatchObject({ data: { granted: false } });
  // Without the pending deletion this same call succeeded twice above.
  expect(await connect()).toMatchObject({ status: 409 });
});

test('a version of the app that knows no watches cannot connect one', async () => {
  const { accessToken } = signedIn(server, 'ada');
  // Sends the version header each time, since a request without it would not be checked for what
  // the app can do. `headers` adds the capabilities.
  const connect = (headers: Record<string, string>) =>
    fetch(`${server.url}/api/user/wearables/connections`, {
      method: 'POST',
      headers: {
        Authorization: `Bearer ${accessToken}`,
        'Content-Type': 'application/json',
        'X-App-Version': '1.0.0',
        ...headers,
      },
      body: JSON.stringify({ providerId: 'garmin' }),
    });
  expect((await connect({})).status).toBe(426);
  expect((await connect({ 'X-Client-Capabilities': 'garmin' })).status).toBe(200);
});

test('a connected watch brings its activities once, credited and for nobody else to see', async () => {
  const [ada, bo] = [signedIn(server, 'ada'), signedIn(server, 'bo')];
  // This writes the connection only. The activities come with the sync requests below, not with
  // connecting.
  openConnections(server.context).connect(ada.userId);
  const fetchFor = ({ accessToken }: typeof ada) =>
    callApi(server, 'POST', '/user/wearables/sync-activities', { accessToken });
  const listFor = async ({ accessToken }: typeof ada, profile = 'me') =>
    (
      await callApi<FitnessActivity[]>(server, 'GET', `/creator-profiles/${profile}/fitness-activities`, {
        accessToken,
      })
    ).data;
  // Ada asks twice to show that a second sync adds nothing. Bo has no watch, and the request still
  // succeeds without bringing any activity.
  for (const person of [ada, ada, bo]) expect((await fetchFor(person)).status).toBe(200);
  const activities = await listFor(ada);
  // Still four after two syncs: days that already have an activity are left out the second time.
  expect(activities).toHaveLength(4);
  expect(activities[0]).toMatchObject({ source: 'GARMIN', sourceAttribution: 'Garmin' });
  expect(await listFor(bo)).toEqual([]);
  // Bo looks at Ada's profile here, not at his own, and sees none of the four imported activities.
  expect(await listFor(bo, ada.creatorProfileId)).toEqual([]);
});
