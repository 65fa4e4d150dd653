import type { AppSession } from '@corvanta/shared/src/account/AuthData';
import type { UserLab } from '@corvanta/shared/src/account/UserLab';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';
import { startSession } from './sessions.ts';

const START = Date.UTC(2026, 0, 1);
const PHONE = { deviceId: 'phone', deviceName: 'Pixel 9' };

let server: RunningServer;
let now = START;

beforeEach(async () => {
  now = START;
  server = await start({ clock: () => now });
});
afterEach(() => server.close());

const readAs = (accessToken: string, profile: string) =>
  callApi<UserLab>(server, 'GET', `/creator-profiles/${profile}/lab`, { accessToken });

test('administrators alone see the devices of a person, each once, with what is known of it now', async () => {
  const ada = signedIn(server, 'ada');
  const grace = signedIn(server, 'grace', ['Admin']);
  const devices = async () => (await readAs(grace.accessToken, ada.creatorProfileId)).data.appTokens;
  const headers = { 'x-app-version': '1.2', 'x-app-platform': 'android' };
  const enter = (path: string, body: object) =>
    callApi<AppSession>(server, 'POST', path, { accessToken: ada.accessToken, body, headers });

  const { refreshToken } = startSession(server.context, ada);
  const phone = { ...PHONE, refreshToken };
  const { appToken } = (await enter('/auth/app-token', phone)).data;
  const [first] = await devices();
  expect(first).toMatchObject({
    deviceName: 'Pixel 9',
    platform: 'android',
    appVersion: '1.2',
    ip: { location: { isPrivate: true } },
    isRevoked: false,
  });
  expect(JSON.stringify(first)).not.toContain(appToken);

  now += 1000;
  headers['x-app-version'] = '1.3';
  const restored = (await enter('/auth/app-session', { appToken, deviceId: PHONE.deviceId })).data;
  const renewed = { ...first, appVersion: '1.3', lastUsedAt: new Date(now).toISOString() };
  expect(await devices()).toEqual([renewed]);

  await enter('/auth/signout', { appToken: restored.appToken });
  expect(await devices()).toEqual([{ ...renewed, isRevoked: true }]);
  const refused = await enter('/auth/app-session', { ...PHONE, appToken: restored.appToken });
  expect(refused.status).toBe(401);
  await enter('/auth/app-token', phone);
  expect(await devices()).toEqual([renewed]);

  expect((await readAs(ada.accessToken, ada.creatorProfileId)).status).toBe(403);
  expect((await readAs(grace.accessToken, 'nobody')).status).toBe(404);
});
