/*
 * Plays the token code against a real server in the same process, whose clock reads `now`. Each
 * test starts with a wiped device and 'ada' signed up; `asked` then collects the paths requested
 * after that. Tests bend the server through `moods` or its database, and compare the tokens in
 * memory, on the device and at the server.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { device, wipeDevice } from '#/platform/storage/device.node';
import { type RunningServer, start } from '../../../server/src/start';
import { type App, signUpAs, startApp } from '../session/testing/startApp';

const MINUTE = 60_000;

let server: RunningServer;
let app: App;
let now: number;
let asked: string[];

beforeEach(async () => {
  wipeDevice();
  now = Date.now();
  server = await start({ clock: () => now });
  app = await startApp(server);
  await signUpAs(app, server, 'ada');
  asked = [];
  const { fetch } = globalThis;
  // The real `fetch` was taken beforehand, since the spy would otherwise call itself. '/api/user'
  // is recorded as '/user'.
  vi.spyOn(globalThis, 'fetch').mockImplementation((address, init) => {
    if (typeof address === 'string') asked.push(new URL(address).pathname.replace('/api', ''));
    return fetch(address, init);
  });
});
afterEach(async () => {
  vi.restoreAllMocks();
  await server.close();
});

const getUser = () => app.client({ method: 'GET', url: '/user' });
const count = (path: string) => asked.filter((address) => address === path).length;
const liveTokens = () =>
  server.context.database.prepare('SELECT count(*) AS count FROM app_tokens').get()?.count;

test('five requests with an expired token share one refresh', async () => {
  // getActiveAccessToken and renewToken both lead to requestTokenRefresh, where callers during a
  // run get the same promise. A request refused later finds a token unlike its own and takes that.
  now += 20 * MINUTE;
  const answers = await Promise.all(Array.from({ length: 5 }, getUser));
  expect(answers.map(({ data }) => data)).toHaveLength(5);
  expect(count('/auth/refresh-token')).toBe(1);
});

test('an unreachable server ends no session', async () => {
  now += 20 * MINUTE;
  // The refresh throws before it reaches clearTokens, so the same refresh token works again once
  // the status is gone.
  Object.assign(server.moods, { status: 503, only: 'refresh-token' });
  await expect(getUser()).rejects.toMatchObject({ name: 'NetworkError' });
  delete server.moods.status;
  expect(await getUser()).toMatchObject({ data: { data: { userName: 'ada' } } });
});

test('without a refresh token the app token makes one new session, however many ask', async () => {
  const first = app.getAppToken();
  // This keeps the app token and the session number, so all three callers can join one run of
  // spendAppToken. A second run with the same token would be refused.
  app.setTokens(null, null);
  await Promise.all([getUser(), app.restoreSessionFromAppToken(), getUser()]);
  expect(count('/auth/app-session')).toBe(1);
  expect(app.getAppToken()).not.toBe(first);
  await vi.waitFor(() => expect(device.secrets.get('cv-app-token')).toBe(app.getAppToken()));
});

test('a refused refresh token signs nobody out whose device can make a new session', async () => {
  server.context.database.exec('DELETE FROM refresh_tokens');
  now += 20 * MINUTE;
  expect(await getUser()).toMatchObject({ data: { data: { userName: 'ada' } } });
  expect(app.state().authData).toBeDefined();
});

test.each([
  ['a refresh', () => app.requestTokenRefresh()],
  ['an app session', () => app.restoreSessionFromAppToken()],
  ['a new app token', () => app.registerAppToken()],
])('%s that ends after the sign-out puts no token back and leaves none alive', async (_what, ask) => {
  // The answer is held for 60 ms and the sign-out begins after about 20, so the answer finds its
  // token or session number changed and is revoked instead of stored.
  Object.assign(server.moods, { delay: 60, only: 'auth' });
  const asking = ask();
  await new Promise((done) => setTimeout(done, 20));
  await app.signOut();
  await asking;
  expect([app.getAccessToken(), app.getRefreshToken(), app.getAppToken()]).toEqual([null, null, null]);
  // Nobody waits for that revoking, so the rows may vanish a little later.
  await vi.waitFor(() => expect(liveTokens()).toBe(0));
  expect([...device.secrets.keys()]).toEqual([]);
});

test("one person's request never goes out, or comes back, in the next person's name", async () => {
  server.moods.delay = 40;
  // Catching at once turns the rejection into a value, so it isn't reported as unhandled while
  // 'bob' signs up.
  const asking = getUser().catch((failure: unknown) => failure);
  await new Promise((done) => setTimeout(done, 10));
  void app.signOut();
  server.moods.delay = 0;
  await signUpAs(app, server, 'bob');
  expect(await asking).toMatchObject({ code: 'ERR_REQUEST_CANCELED' });
});

test('a restart finds the tokens, and an earlier version of them becomes readable in the background', async () => {
  // Without this mark restoreTokens starts the migration again, and doesn't wait for it.
  device.items.delete('cv-tokens-background-readable');
  expect([...device.secrets.keys()].toSorted()).toEqual([
    'cv-access-token',
    'cv-app-token',
    'cv-refresh-token',
  ]);
  const deviceId = device.items.get('cv-device-id');
  app = await startApp(server);
  await app.started;
  expect(app.getAccessToken()).not.toBeNull();
  expect(await app.getOrCreateDeviceId()).toBe(deviceId);
  await vi.waitFor(() => expect(device.items.get('cv-tokens-background-readable')).toBe('1'));
  expect(await app.hasEverAuthenticated()).toBe(true);
});
