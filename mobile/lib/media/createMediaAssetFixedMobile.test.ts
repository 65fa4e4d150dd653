import { setClient } from '@corvanta/shared/src/api/client';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type RunningServer, start } from '../../../server/src/start.ts';
import { signedIn } from '../../../server/src/testing/signedIn.ts';
import { createRestClient } from '../client/restClient';
import { createMediaAssetFixedMobile } from './createMediaAssetFixedMobile';

let server: RunningServer;

beforeAll(async () => {
  server = await start();
  const { accessToken } = signedIn(server, 'ada');
  setClient(
    createRestClient({
      baseURL: `${server.url}/api`,
      requestTimeoutMs: 10_000,
      appHeaders: {},
      getSession: () => 1,
      getAuthToken: () => Promise.resolve(accessToken),
      renewToken: () => Promise.resolve(null),
      onAuthError: () => {},
    }),
  );
});
afterAll(() => server.close());

const MB = 1024 * 1024;

const upload = (bytes: number, onProgress?: (share: number) => void) => {
  const type = 'video/mp4';
  const uri = URL.createObjectURL(new Blob([new Uint8Array(bytes)], { type }));
  return createMediaAssetFixedMobile({
    file: { uri, name: 'film.mp4', type },
    mediaType: 'VIDEO',
    uploadDirectory: 'chat',
    enforceMediaLimits: true,
    onProgress,
  });
};

test('a film is sent and tells how much of it has gone out', async () => {
  const shares: number[] = [];
  const { data } = await upload(2 * MB, (share) => shares.push(share));
  expect(data.data.mediaAssetId).toBeTruthy();
  expect(shares.at(-1)).toBe(1);
});

test('the largest file that may be sent arrives, and a larger one is refused before it is sent', async () => {
  expect((await upload(31 * MB)).data.data.mediaAssetId).toBeTruthy();
  const shares: number[] = [];
  await expect(upload(31 * MB + 1, (share) => shares.push(share))).rejects.toThrow('too large');
  expect(shares).toEqual([]);
});
