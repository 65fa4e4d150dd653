import { beforeEach, expect, test, vi } from 'vitest';
import { device, wipeDevice } from '#/platform/storage/device.node';
import { createExternalStore } from './createExternalStore';
import { createHeldMaximum } from './createHeldMaximum';
import { createPersistedExternalStore } from './createPersistedExternalStore';
import { createSlot } from './createSlot';
import { createPersistentItem, readPersistentValue } from './persistentItem';
import { keepDeviceItem } from './deviceItems';
import { deviceJson } from './deviceJson';
import { isKeychainUnavailableError } from './secretItems';

beforeEach(wipeDevice);

test('a store tells its listeners of changes, and of nothing else', () => {
  const store = createExternalStore({ initialValue: Number.NaN });
  const seen: number[] = [];
  const stop = store.subscribe(() => seen.push(store.getSnapshot()));
  expect([store.set(Number.NaN), store.set(1), store.update((value) => value + 1)]).toEqual([
    false,
    true,
    true,
  ]);
  stop();
  store.set(3);
  expect(seen).toEqual([1, 2]);
});

test('whoever stops listening during a change is not told of it any more, and whoever joins is', () => {
  const store = createExternalStore({ initialValue: 0 });
  const told: string[] = [];
  store.subscribe(() => {
    stopSecond();
    store.subscribe(() => told.push('third'));
  });
  const stopSecond = store.subscribe(() => told.push('second'));
  store.set(1);
  expect(told).toEqual(['third']);
});

test("features fill a slot line by line, and take back no one else's", () => {
  const tools = createSlot<{ laps?: string; map?: string; sound: string }>({ sound: 'none' });
  const takeBackFirst = tools.fill({ laps: 'watch', sound: 'beep' });
  tools.fill({ map: 'paper' });
  tools.fill({ sound: 'voice' });
  expect(tools.get()).toEqual({ laps: 'watch', map: 'paper', sound: 'voice' });
  takeBackFirst();
  expect(tools.get()).toEqual({ map: 'paper', sound: 'voice' });
});

test('the largest hold counts until it is released, and only changes are told', () => {
  const { maximum, hold } = createHeldMaximum();
  const told = vi.fn<(value: number) => void>();
  maximum.subscribe(() => told(maximum.getSnapshot()));

  const releaseFirst = hold(40);
  const releaseSecond = hold(40);
  const releaseLargest = hold(96);
  releaseLargest();
  releaseLargest();
  releaseFirst();
  expect(told.mock.calls).toEqual([[40], [96], [40]]);

  releaseSecond();
  const releaseNegative = hold(-5);
  expect(maximum.getSnapshot()).toBe(0);
  releaseNegative();
  expect(told).toHaveBeenCalledTimes(4);
});

test('a persisted store begins with what is stored, keeps only valid values and writes them back', async () => {
  const open = () =>
    createPersistedExternalStore({
      ...deviceJson('volume'),
      initialValue: 50,
      sanitize: (value) => (typeof value === 'number' ? Math.min(value, 100) : 0),
    });
  device.items.set('volume', '{broken');
  const store = open();
  expect(store.getSnapshot()).toBe(50);
  expect([store.set(900), store.set(101)]).toEqual([true, false]);
  await vi.waitFor(() => expect(device.items.get('volume')).toBe('100'));
  expect(open().getSnapshot()).toBe(100);
});

const load = async (key: string) => {
  const item = createPersistentItem(key, 'default');
  item.load();
  await vi.waitFor(() => expect(item.getSnapshot().hasLoaded).toBe(true));
  return item;
};

test("a screen's value outlives a read that failed, until the person changes it", async () => {
  device.items.set('draft', '"precious"');
  device.locked = true;
  const item = await load('draft');
  device.locked = false;
  expect(item.getSnapshot().value).toBe('default');
  expect((await load('draft')).getSnapshot().value).toBe('precious');
  item.set('new');
  item.set((previous) => `${previous}er`);
  await vi.waitFor(() => expect(device.items.get('draft')).toBe('"newer"'));
});

test.each([
  ['nothing', undefined],
  ['nonsense', '{broken'],
])("a screen's default takes the place of %s", async (_what, stored) => {
  if (stored) device.items.set('draft', stored);
  expect(await readPersistentValue('draft', 'fallback')).toBe('fallback');
  await load('draft');
  await vi.waitFor(() => expect(device.items.get('draft')).toBe('"default"'));
});

test('what is removed after a write stays removed', async () => {
  void keepDeviceItem('token', 'old');
  await keepDeviceItem('token', null);
  expect(device.items.has('token')).toBe(false);
});

test('a locked device is recognised by the cause of a failure, four deep', () => {
  const wrap = (depth: number): Error =>
    depth === 0
      ? new Error('User Interaction is not allowed.')
      : new Error('read failed', { cause: wrap(depth - 1) });
  expect([0, 3, 4].map((depth) => isKeychainUnavailableError(wrap(depth)))).toEqual([true, true, false]);
  expect(isKeychainUnavailableError(undefined)).toBe(false);
});
