import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { device, wipeDevice } from '#/platform/storage/device.node';
import { type RunningServer, start } from '../../../server/src/start';
import { type App, newestCode, PASSWORD, signUpAs, startApp } from './testing/startApp';

let server: RunningServer;
let app: App;

beforeEach(async () => {
  wipeDevice();
  server = await start();
  app = await startApp(server);
  await app.started;
});
afterEach(() => server.close());

const restart = async () => {
  app = await startApp(server);
  await app.started;
};
const user = () => app.state().authData?.userInfo;

test('a person signs up, enters the code, stays signed in and signs out', async () => {
  const email = 'ada@example.com';
  expect(await app.signup(email, PASSWORD, 'ada')).toEqual({
    status: 'verification-required',
    email,
    channel: 'email',
  });
  await app.verifyEmailCode(email, '000 000');
  expect(app.state()).toMatchObject({
    error: 'That code is incorrect or has expired.',
    pendingVerificationEmail: email,
  });
  await app.verifyEmailCode(email, ` ${newestCode(server, email)} `);
  expect(app.state()).toMatchObject({
    authRestoreMode: 'manual-login',
    pendingVerificationEmail: null,
    isLoading: false,
  });
  await vi.waitFor(() => expect(app.getAppToken()).not.toBeNull());

  await restart();
  expect(app.state()).toMatchObject({ authRestoreMode: 'app-token', isRestoring: false });
  expect(user()?.userName).toBe('ada');

  await app.signOut();
  expect(app.state().authData).toBeUndefined();
  await restart();
  expect(app.state()).toMatchObject({ authRestoreMode: 'none', isRestoring: false });
  expect([...device.secure.keys()].filter((key) => /user|token$/.test(key))).toEqual([]);
});

test('signing in works by phone, and by texted code', async () => {
  const phone = '+12025550123';
  const signedUp = await app.signup('', PASSWORD, '', { phone: '(202) 555-0123' });
  expect(signedUp).toEqual({ status: 'verification-required', email: phone, channel: 'sms' });
  expect(await app.resendPendingVerification()).toBe(true);
  await app.verifyPhoneCode(phone, newestCode(server, phone));
  expect(user()?.phoneNumber).toBe(phone);

  await app.signOut();
  expect(await app.login('202 555 0123', PASSWORD)).toEqual({ status: 'authenticated' });
  await app.signOut();
  await fetch(`${server.url}/api/auth/phone-code`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ phone, type: 'login' }),
  });
  expect(await app.verifySmsLoginCode(phone, newestCode(server, phone))).toBe(true);
});

test('the way back from the code screen forgets the contact, and a code that is still being checked', async () => {
  const email = 'ada@example.com';
  await app.signup(email, PASSWORD, 'ada');
  server.moods.delay = 50;
  const checking = app.verifyEmailCode(email, newestCode(server, email));
  await app.signOut();
  await checking;
  expect(app.state()).toMatchObject({ pendingVerificationEmail: null, error: null });
  expect(app.state().authData).toBeUndefined();
  expect(app.getAccessToken()).toBeNull();
});

test('a wrong password is told kindly', async () => {
  expect(await app.login('nobody', PASSWORD)).toEqual({ status: 'failed' });
  expect(app.state().error).toBe("Those login details aren't right. Please check them and try again.");
  server.moods.status = 500;
  await app.login('nobody', PASSWORD);
  expect(app.state().error).toBe('Something went wrong on our end. Please try again in a moment.');
});

describe('another person on the same device', () => {
  beforeEach(async () => {
    await signUpAs(app, server, 'ada');
    await app.signOut();
  });

  test('is shown nothing before the first one is put away', async () => {
    const changes: unknown[] = [];
    app.onUserChange(async ({ previousUserId }) => {
      await new Promise((done) => setTimeout(done, 20));
      changes.push(previousUserId, app.state().authData);
    });
    await signUpAs(app, server, 'bob');
    expect(changes).toEqual([expect.any(String), undefined]);

    // The same person again, after an auth error and after a sign-out, is no change.
    await app.signOut();
    await app.login('bob', PASSWORD);
    expect(changes).toHaveLength(2);
  });

  test('is not signed in while the first one cannot be put away', async () => {
    const stop = app.onUserChange(() => Promise.reject(new Error('The database is busy.')));
    await app.signup('bob@example.com', PASSWORD, 'bob');
    await app.verifyEmailCode('bob@example.com', newestCode(server, 'bob@example.com'));
    expect(app.state()).toMatchObject({ error: expect.stringContaining('ready for your account') });
    expect(app.state().authData).toBeUndefined();
    expect(app.getAccessToken()).toBeNull();
    stop();
    expect(await app.login('bob', PASSWORD)).toEqual({ status: 'authenticated' });
  });

  test('who could not be let in leaves the device to the first one', async () => {
    const owners: string[] = [];
    app.onUserChange(({ userId }) => void owners.push(userId));
    const stop = app.onUserChange(() => Promise.reject(new Error('The disk is full.')));
    await app.signup('bob@example.com', PASSWORD, 'bob');
    await app.verifyEmailCode('bob@example.com', newestCode(server, 'bob@example.com'));
    stop();
    await app.login('ada', PASSWORD);
    expect(owners).toEqual([expect.any(String), user()?.userId]);
  });

  test('does not inherit the session that an auth error left behind', async () => {
    await app.login('ada', PASSWORD);
    await vi.waitFor(() => expect(app.getAppToken()).not.toBeNull());
    app.updateUserInfo({ measurementSystem: 'imperial' });
    await vi.waitFor(() => expect(device.secure.get('cv-user-measurement-system')).toBe('imperial'));
    app.clearTokens({ includeAppToken: false });
    await signUpAs(app, server, 'bob');
    await vi.waitFor(() => expect(device.secure.get('cv-user-measurement-system')).toBeUndefined());
    await restart();
    expect(user()?.userName).toBe('bob');
  });
});

describe('while the server is away', () => {
  beforeEach(() => signUpAs(app, server, 'ada'));

  test.each([503, 429])('the app starts with the cached user and catches up: %i', async (status) => {
    server.moods.status = status;
    await restart();
    expect(app.state()).toMatchObject({ authRestoreMode: 'cached-user-info', isServerAuthoritative: false });
    expect(app.state().authData).toMatchObject({ accessToken: '', userInfo: { userName: 'ada' } });
    delete server.moods.status;
    await vi.waitFor(() => expect(app.state().isServerAuthoritative).toBe(true), 5000);
  });

  test('a silent server does not keep the person waiting', async () => {
    server.moods.delay = 2000;
    await restart();
    expect(app.state()).toMatchObject({ authRestoreMode: 'cached-user-info', isRestoring: false });
    await vi.waitFor(() => expect(app.state().isServerAuthoritative).toBe(true), 5000);
  });

  test('an answer that comes while the device is asked is not undone', async () => {
    server.moods.delay = 600;
    app = await startApp(server);
    const { secureStore } = await import('#/platform/storage/secureStore');
    const { get } = secureStore;
    vi.spyOn(secureStore, 'get').mockImplementation(async (key) => {
      while (key === 'cv-user' && !app.state().authData) await new Promise((done) => setTimeout(done, 10));
      return get(key);
    });
    await app.started;
    expect(app.state()).toMatchObject({ authRestoreMode: 'app-token', isServerAuthoritative: true });
  });

  test('a late refusal ends the session that was shown meanwhile', async () => {
    server.context.database.exec(
      'DELETE FROM app_tokens; DELETE FROM refresh_tokens; DELETE FROM signing_secret',
    );
    server.moods.delay = 800;
    await restart();
    expect(user()?.userName).toBe('ada');
    await vi.waitFor(() => expect(app.state().authData).toBeUndefined(), 10_000);
  });

  test('the access token tells who it is when the cached user is gone', async () => {
    device.secure.delete('cv-user');
    server.moods.status = 503;
    await restart();
    expect(app.state().authRestoreMode).toBe('jwt-skeleton');
    expect(user()).toMatchObject({ userName: 'ada', onboardingStatus: 'Completed', emailConfirmed: true });
    await app.signOut();
  });

  test("nobody else's cached user is taken", async () => {
    device.secure.set('cv-last-person', 'somebody else');
    server.moods.status = 503;
    await restart();
    expect(app.state()).toMatchObject({ authRestoreMode: 'offline-blocked', isRestoring: false });
    expect(app.state().authData).toBeUndefined();
    await app.signOut();
  });
});

test('a refused app token leaves the session to its own tokens', async () => {
  await signUpAs(app, server, 'ada');
  server.context.database.exec('DELETE FROM app_tokens');
  await restart();
  expect(app.state().authRestoreMode).toBe('server');
  await vi.waitFor(() => expect(app.getAppToken()).not.toBeNull());
});

test('a locked device is not signed out: the next return to the app asks again', async () => {
  await signUpAs(app, server, 'ada');
  device.locked = true;
  app = await startApp(server);
  await new Promise((done) => setTimeout(done, 50));
  expect(app.state().isRestoring).toBe(true);
  device.locked = false;
  app.enterAppPhase('active');
  await app.started;
  expect(user()?.userName).toBe('ada');
});

test('a known person is shown as soon as the app is ready for people, and not signed out before', async () => {
  await signUpAs(app, server, 'ada');
  app = await startApp(server);
  const { setPreparation } = await import('./prepareForPeople');
  let isReady = false;
  setPreparation(async () => {
    if (!isReady) throw new Error('The screens could not be fetched.');
  });
  await new Promise((done) => setTimeout(done, 700));
  expect(app.state()).toMatchObject({ isRestoring: true, authRestoreMode: 'none' });
  isReady = true;
  await app.started;
  expect(user()?.userName).toBe('ada');
});

test('a store that fails for a moment signs nobody out', async () => {
  await signUpAs(app, server, 'ada');
  const failing = vi.spyOn(device.secure, 'get').mockImplementation(() => {
    throw new Error('The key store is busy.');
  });
  app = await startApp(server);
  await new Promise((done) => setTimeout(done, 50));
  failing.mockRestore();
  await app.started;
  expect(user()?.userName).toBe('ada');
});

test('a session that the server ended everywhere drops the person here, and nothing else', async () => {
  await signUpAs(app, server, 'ada');
  const cleanup = vi.fn<() => void>();
  app.registerSignOutCleanup(cleanup);
  server.context.database.exec(
    'DELETE FROM app_tokens; DELETE FROM refresh_tokens; DELETE FROM signing_secret',
  );
  await expect(app.refreshCurrentUser()).rejects.toMatchObject({ status: 401 });
  expect(app.state().authData).toBeUndefined();
  expect(cleanup).not.toHaveBeenCalled();
  expect(device.secure.get('cv-user')).toBeDefined();
});
