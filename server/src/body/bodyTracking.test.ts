import { randomUUID } from 'node:crypto';
import type { BodyScanList } from '@corvanta/shared/src/body/BodyScan';
import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { openMediaAssets } from '../uploads/mediaAssets.ts';
import { type RunningServer, start } from '../start.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';
import { openBodyScans } from './bodyScans.ts';

let server: RunningServer;
let time: number;
beforeEach(async () => {
  time = Date.parse('2026-03-10T08:00:00Z');
  server = await start({ clock: () => time });
});
afterEach(() => server.close());

const RECORDED_AT = '2026-03-10T07:00:00.000Z';
const photoOf = (userId: string, description = '') => {
  const asset = { fileFormat: 'image/jpeg', description };
  return openMediaAssets(server.context).keep(userId, asset, new Uint8Array([1])).mediaAssetId;
};

test('a weight with photos reaches all devices, and a repeated one stays one entry', async () => {
  const { userId, accessToken } = signedIn(server, 'ada');
  const id = randomUUID();
  const send = (weightKg: number) =>
    callApi<WeightLogEntry>(server, 'POST', '/creator-profiles/me/weight-log', {
      accessToken,
      body: { id, weightKg, recordedAt: RECORDED_AT, notes: null, mediaAssetIds: [mediaAssetId] },
    });
  const mediaAssetId = photoOf(userId);
  const first = await send(80);
  const second = await send(79.5);
  expect(first.data.id).toBe(id); // by which a try without photos is the same, too
  expect(second.data).toMatchObject({ id, weightKg: 79.5, mediaAssets: [{ mediaAssetId }] });
  const list = await callApi(server, 'GET', '/creator-profiles/me/weight-log', { accessToken });
  expect(list.data).toEqual([second.data]);
  expect(
    openSyncRows(server.context)
      .list(userId, 'weight_log')
      .map(({ id }) => id),
  ).toEqual([first.data.id]);
  const [listed] = first.data.mediaAssets ?? [];
  const open = async () => (await fetch(listed?.fileUrl ?? '')).status;
  expect(await open()).toBe(200);
  openSyncRows(server.context).remove(userId, 'weight_log', first.data.id);
  expect(await open()).toBe(404);
});

test.each([
  ['a photo of somebody else', { mediaAssetIds: ['theirs'] }],
  ['a weight that nobody has', { weightKg: 3 }],
  ['no moment', { recordedAt: 'today' }],
])('%s is refused', async (_, wrong) => {
  const { accessToken } = signedIn(server, 'ada');
  const theirs = photoOf(signedIn(server, 'bob').userId);
  const right = { weightKg: 80, recordedAt: RECORDED_AT, notes: null, mediaAssetIds: [] };
  const body = JSON.parse(
    JSON.stringify({ ...right, ...wrong }).replace('theirs', String(theirs)),
  ) as unknown;
  const { status } = await callApi(server, 'POST', '/creator-profiles/me/weight-log', { accessToken, body });
  expect(status).toBe(400);
});

test('photos of a pose are looked at for a while, and get scores only where some are given', async () => {
  const { userId, accessToken } = signedIn(server, 'ada');
  const record = (day: number, description: string) =>
    callApi<WeightLogEntry>(server, 'POST', '/creator-profiles/me/weight-log', {
      accessToken,
      body: {
        weightKg: 80,
        recordedAt: `2026-03-0${day}T07:00:00Z`,
        mediaAssetIds: [photoOf(userId, description)],
      },
    });
  const read = async () =>
    (await callApi<BodyScanList>(server, 'GET', '/creator-profiles/me/body-scans', { accessToken })).data
      .scans;
  await record(1, 'on the beach');
  expect(await read()).toEqual([]);
  const { data } = await record(2, 'body-scan:front');
  const [pending] = await read();
  expect(pending).toMatchObject({ weightLogId: data.id, status: 'PENDING', scanCoverage: 'UPPER_BODY' });
  time += 60_000;
  expect((await read())[0]?.status).toBe('FAILED');
  const metrics = [{ key: 'physiqueScore', value: 71 }];
  openBodyScans(server.context).finish(pending?.bodyScanId ?? '', { metrics, regions: [], changes: [] });
  expect(await read()).toMatchObject([{ status: 'COMPLETED', metrics }]);
  openSyncRows(server.context).remove(userId, 'weight_log', data.id);
  expect(await read()).toEqual([]);
});
