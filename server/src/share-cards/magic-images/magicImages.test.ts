import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { encodePng } from '@corvanta/shared/src/media/png';
import { decode, encode } from 'jpeg-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openActivityRows } from '../../activity/activityRows.ts';
import { type RunningServer, start } from '../../start.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';
import { openConnections } from '../../health/wearables/connections.ts';

const SIZE = 300;
let server: RunningServer;
let [ada, eve]: ReturnType<typeof signedIn>[] = [];

/** As large as real photos are, for which it has noise in its middle. */
const pixels = Buffer.alloc(SIZE * SIZE * 4, 90);
for (let at = SIZE * 400; at < SIZE * 800; at++) pixels[at] = (at * 7919) % 251;
const photoBase64 = encode({ width: SIZE, height: SIZE, data: pixels }, 95).data.toString('base64');

beforeAll(async () => {
  server = await start();
  [ada, eve] = [signedIn(server, 'ada'), signedIn(server, 'eve')];
  const log = JSON.stringify({ workoutId: 'push', workoutType: 'Log', workoutData: [] });
  openSyncRows(server.context).put(ada.userId, 'workouts', 'push', log);
  for (const source of ['MANUAL', 'GARMIN'] as const) {
    openActivityRows(server.context).keep(ada.userId, {
      fitnessActivityId: source,
      externalId: source,
      activityType: 'RUN',
      source,
      startedAt: '2026-03-09T10:00:00Z',
      endedAt: '2026-03-09T11:00:00Z',
      durationSeconds: 3600,
      showInFeed: true,
    } as Parameters<ReturnType<typeof openActivityRows>['keep']>[1]);
  }
});
afterAll(() => server.close());

const ask = (person: ReturnType<typeof signedIn> | undefined, body: object) =>
  callApi<MediaAsset[]>(server, 'POST', '/feed/magic-images', {
    accessToken: person?.accessToken ?? '',
    body: { photoBase64, ...body },
  });

test('a photo comes back in three tones, with the way over it', async () => {
  const way = new Uint8Array(40 * 20 * 4).fill(255);
  const routeImageBase64 = Buffer.from(await encodePng({ pixels: way, width: 40, height: 20 })).toString(
    'base64',
  );
  const { data } = await ask(ada, { subject: 'workout', workoutId: 'push', routeImageBase64 });
  expect(data).toHaveLength(3);
  const pictures = await Promise.all(
    data.map(async ({ fileUrl }) => decode(Buffer.from(await (await fetch(String(fileUrl))).arrayBuffer()))),
  );
  const pixelAt = (picture: (typeof pictures)[number], x: number, y: number) =>
    [...picture.data.subarray((y * SIZE + x) * 4, (y * SIZE + x) * 4 + 3)].join();
  expect(new Set(pictures.map((picture) => pixelAt(picture, 4, 4))).size).toBe(3);
  // The middle of the way, near the foot of the photo.
  const red = pictures.map((picture) => picture.data[((SIZE - 50) * SIZE + SIZE / 2) * 4] ?? 0);
  expect(Math.min(...red)).toBeGreaterThan(240);
});

test.each([
  ['a workout of somebody else', () => eve, { subject: 'workout', workoutId: 'push' }, 404, undefined],
  [
    'an activity of somebody else',
    () => eve,
    { subject: 'activity', fitnessActivityId: 'MANUAL' },
    409,
    'fitness_activity_required',
  ],
  [
    'an activity that is yet to come',
    () => ada,
    { subject: 'activity', fitnessActivityId: 'later' },
    409,
    'fitness_activity_required',
  ],
  [
    'Garmin’s data, whatever the request says',
    () => ada,
    { subject: 'activity', fitnessActivityId: 'GARMIN', source: 'MANUAL' },
    403,
    'garmin_ai_consent_required',
  ],
  [
    'what is no photo',
    () => ada,
    { subject: 'activity', fitnessActivityId: 'MANUAL', photoBase64: 'bm8=' },
    400,
    undefined,
  ],
])('refuses %s', async (_what, who, body, status, code) => {
  const answer = await ask(who(), body);
  expect(answer.status).toBe(status);
  expect((answer.data as { code?: string } | undefined)?.code).toBe(code);
});

test('Garmin’s data is used with consent', async () => {
  if (!ada) throw new Error('Ada is missing.');
  openConnections(server.context).choose(ada.userId, { hasAiConsent: true });
  expect((await ask(ada, { subject: 'activity', fitnessActivityId: 'GARMIN' })).data).toHaveLength(3);
});
