import { beforeEach, expect, test, vi } from 'vitest';
import { device } from '#/platform/storage/device.node';
import { app, restart, server, user } from './testing/eachSession';
import { newestCode, PASSWORD, signUpAs } from './testing/startApp';

beforeEach(async () => {
  await signUpAs(app, server, 'ada');
  await app.signOut();
});

test('another person on the same device is shown nothing before the first one is put away', async () => {
  const changes: unknown[] = [];
  app.onUserChange(async ({ previousUserId }) => {
    await new Promise((done) => setTimeout(done, 20));
    changes.push(previousUserId, app.state().authData);
  });
  await signUpAs(app, server, 'bob');
  expect(changes).toEqual([expect.any(String), undefined]);

  // The same person signing in again is no change, neither after an error nor after a sign-out.
  await app.signOut();
  await app.login('bob', PASSWORD);
  expect(changes).toHaveLength(2);
});

test('another person on the same device is not signed in while the first one cannot be put away', async () => {
  const stop = app.onUserChange(() => Promise.reject(new Error('The database is busy.')));
  await app.signup('bob@example.com', PASSWORD, 'bob');
  await app.verifyEmailCode('bob@example.com', newestCode(server, 'bob@example.com'));
  expect(app.state()).toMatchObject({ error: expect.stringContaining('ready for your account') });
  expect(app.state().authData).toBeUndefined();
  expect(app.getAccessToken()).toBeNull();
  stop();
  expect(await app.login('bob', PASSWORD)).toEqual({ status: 'authenticated' });
});

test('another person who could not be let in leaves the device to the first one', async () => {
  const owners: string[] = [];
  app.onUserChange(({ userId }) => void owners.push(userId));
  const stop = app.onUserChange(() => Promise.reject(new Error('The disk is full.')));
  await app.signup('bob@example.com', PASSWORD, 'bob');
  await app.verifyEmailCode('bob@example.com', newestCode(server, 'bob@example.com'));
  stop();
  await app.login('ada', PASSWORD);
  expect(owners).toEqual([expect.any(String), user()?.userId]);
});

test('another person on the same device does not inherit the session that an auth error left behind', async () => {
  await app.login('ada', PASSWORD);
  await vi.waitFor(() => expect(app.getAppToken()).not.toBeNull());
  app.updateUserInfo({ measurementSystem: 'imperial' });
  await vi.waitFor(() => expect(device.items.get('cv-user-measurement-system')).toBe('imperial'));
  app.clearTokens({ includeAppToken: false });
  await signUpAs(app, server, 'bob');
  await vi.waitFor(() => expect(device.items.get('cv-user-measurement-system')).toBeUndefined());
  await restart();
  expect(user()?.userName).toBe('bob');
});
