import { type RequestFn, NetworkError } from '@corvanta/shared/src/api/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { wipeDevice } from '#/platform/storage/device';

const send = vi.fn<RequestFn>();

async function startApp() {
  vi.resetModules();
  const { setClient } = await import('@corvanta/shared/src/api/client');
  setClient(send);
  return (await import('./notifyNewUserAtLoginScreen')).notifyNewUserAtLoginScreen;
}

beforeEach(() => {
  wipeDevice();
  send.mockReset().mockResolvedValue({ data: {} });
});

test('a new visitor is told of once, and again only after a failure', async () => {
  const notify = await startApp();
  send.mockRejectedValueOnce(new NetworkError('away'));
  await notify();
  await Promise.all([notify(), notify()]);
  expect(send).toHaveBeenCalledTimes(2);
  expect(send).toHaveBeenLastCalledWith(
    expect.objectContaining({ url: '/feedback/login-screen-view', useAuth: false }),
  );

  await (
    await startApp()
  )();
  expect(send).toHaveBeenCalledTimes(2);
});

test('whoever has been signed in here is no new visitor', async () => {
  await startApp();
  const { beginSession, clearTokensAsync, hasEverAuthenticated } = await import('#/lib/client/tokens');
  beginSession('access', 'refresh');
  await clearTokensAsync();
  await vi.waitFor(async () => expect(await hasEverAuthenticated()).toBe(true));
  await (
    await startApp()
  )();
  expect(send).not.toHaveBeenCalled();
});
