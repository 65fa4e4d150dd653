import { beforeEach, expect, test, vi } from 'vitest';
import { deviceStore } from '#/platform/storage/deviceStore';
import { wipeDevice } from '#/platform/storage/device.node';

beforeEach(wipeDevice);

/** As at the start of the app. */
const load = () => {
  vi.resetModules();
  return import('./displayLock');
};

test.each([
  [null, true],
  ['1', true],
  ['0', false],
  ['true', false],
])('with %j stored, the display stays on: %s', async (stored, isOn) => {
  if (stored !== null) await deviceStore.set('display-lock-enabled', stored);
  const lock = await load();
  expect(lock.displayLock.getSnapshot()).toBe(isOn);
});

test('the choice survives the app', async () => {
  const lock = await load();
  lock.displayLock.set(false);
  await vi.waitFor(async () => expect(await deviceStore.get('display-lock-enabled')).toBe('0'));
  expect((await load()).displayLock.getSnapshot()).toBe(false);
});
