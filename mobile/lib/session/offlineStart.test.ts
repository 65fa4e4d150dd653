import { beforeEach, expect, test, vi } from 'vitest';
import { device } from '#/platform/storage/device.node';
import { app, reopen, restart, server, user } from './testing/eachSession';
import { signUpAs } from './testing/startApp';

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
  await reopen();
  const { deviceStore } = await import('#/platform/storage/deviceStore');
  const { get } = deviceStore;
  vi.spyOn(deviceStore, 'get').mockImplementation(async (key) => {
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
  device.items.delete('cv-user');
  server.moods.status = 503;
  await restart();
  expect(app.state().authRestoreMode).toBe('jwt-skeleton');
  expect(user()).toMatchObject({ userName: 'ada', onboardingStatus: 'Completed', emailConfirmed: true });
  await app.signOut();
});

test("nobody else's cached user is taken", async () => {
  device.items.set('cv-last-person', 'somebody else');
  server.moods.status = 503;
  await restart();
  expect(app.state()).toMatchObject({ authRestoreMode: 'offline-blocked', isRestoring: false });
  expect(app.state().authData).toBeUndefined();
  await app.signOut();
});
