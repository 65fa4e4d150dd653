import type { CoachSettings } from '@corvanta/shared/src/coaching/practice/CoachSettings';
import type { MyCoaching } from '@corvanta/shared/src/coaching/CoachingRecords';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { inTransaction } from '../database/inTransaction.ts';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';
import { openCoaching } from './openCoaching.ts';

type Person = ReturnType<typeof signedIn>;

let server: RunningServer;
let [cara, lee] = [] as unknown as [Person, Person];
let now = 0;

beforeEach(async () => {
  now = Date.parse('2026-05-20T12:00:00Z');
  server = await start({ clock: () => now });
  [cara, lee] = [signedIn(server, 'cara'), signedIn(server, 'lee')];
  inTransaction(server.context, () => {
    const { relationships, accept } = openCoaching(server.context);
    relationships.saveCoach(cara.userId, 'cara', null);
    accept(relationships.ask(cara.userId, lee.userId));
  });
});
afterEach(() => server.close());

const ask = <Data>(method: string, path: string, body?: object, { accessToken } = cara) =>
  callApi<Data>(server, method, path, { accessToken, ...(body && { body }) });
const settings = (method = 'GET', body?: object) => ask<CoachSettings>(method, '/coaching/settings', body);
const seenByLee = async () =>
  (await ask<MyCoaching>('GET', '/coaching/mine', undefined, lee)).data.welcomeVideo?.fileUrl ?? null;

async function upload(text: string, person = cara, type = 'video/mp4') {
  const form = new FormData();
  form.append('file', new File([text], 'hello.mp4', { type }));
  return (await ask<MediaAsset>('POST', '/media-assets', form, person)).data.mediaAssetId ?? '';
}

test('clients see a welcome video once it is ready, and no longer than their coach wants', async () => {
  const first = await upload('....ftypisom');
  const { data } = await settings('PUT', { welcomeVideoId: first });
  expect([data.welcomeVideo?.status, await seenByLee()]).toEqual(['PROCESSING', null]);
  now += 10_000;
  expect((await settings()).data.welcomeVideo?.status).toBe('READY');
  const address = (await seenByLee()) ?? '';
  expect((await fetch(address)).status).toBe(200);

  await settings('PUT', { welcomeMessage: 'Hello' });
  expect((await settings()).data.welcomeVideo?.mediaAssetId).toBe(first);
  await ask('DELETE', '/coaching/settings/welcome-video');
  expect([(await settings()).data.welcomeVideo, await seenByLee()]).toEqual([null, null]);
  expect((await fetch(address)).status).toBe(404);
});

test('what can’t be played is told to the coach alone', async () => {
  await settings('PUT', { welcomeVideoId: await upload('no film at all') });
  now += 10_000;
  expect([(await settings()).data.welcomeVideo?.status, await seenByLee()]).toEqual(['FAILED', null]);
});

test('only a coach’s own videos greet their clients', async () => {
  const [others, picture] = [await upload('....ftypisom', lee), await upload('x', cara, 'image/png')];
  const answers = [
    await settings('PUT', { welcomeVideoId: others }),
    await settings('PUT', { welcomeVideoId: picture }),
  ];
  expect(answers.map(({ status }) => status)).toEqual([404, 400]);
  expect((await settings()).data.welcomeVideo).toBeNull();
});
