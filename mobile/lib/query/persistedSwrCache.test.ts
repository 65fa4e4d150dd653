import { unstable_serialize } from 'swr';
import { initCache } from 'swr/_internal';
import { afterEach, beforeEach, expect, it, test, vi } from 'vitest';
import { ApiError } from '#/lib/client/ApiError';
import { device, wipeDevice } from '#/platform/storage/device';
import { createPersistedSwrCache, hydrateSwrCacheFromStorage } from './persistedSwrCache';
import { forgettingRefused } from './refusedAnswers';

const feed = { _k: [{ url: '/feed' }], data: ['a post'] };
async function saved() {
  vi.runAllTimers();
  await vi.waitFor(() => expect(device.plain.size).toBeGreaterThan(0));
}

/** Does what a start of the app does: makes a new cache and fills it from the device. */
async function start() {
  const cache = createPersistedSwrCache();
  initCache(cache);
  await hydrateSwrCacheFromStorage(cache);
  return cache;
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  wipeDevice();
});
afterEach(() => vi.useRealTimers());

test("data hooks' answers outlast the app, others don't", async () => {
  const cache = await start();
  cache.set('auth-features', { _k: 'auth-features', data: { smsLoginEnabled: true } });
  cache.set('feed', { ...feed, isValidating: false });
  await saved();

  const next = await start();
  expect([...next.keys()]).toEqual(['feed']);
  expect(next.get('feed')).toEqual(feed);
});

test('an answer that came before the device was read stays', async () => {
  (await start()).set('feed', feed);
  await saved();
  const cache = createPersistedSwrCache();
  initCache(cache);
  const hydrated = hydrateSwrCacheFromStorage(cache);
  cache.set('feed', { ...feed, data: ['a newer post'] });
  await hydrated;
  expect(cache.get('feed')?.data).toEqual(['a newer post']);
});

test('a list that waited for its first page before the device was read shows the kept one', async () => {
  (await start()).set('feed', feed);
  await saved();
  const cache = createPersistedSwrCache();
  initCache(cache);
  cache.set('$inf$feed', { isValidating: true });
  await hydrateSwrCacheFromStorage(cache);
  expect(cache.get('$inf$feed')).toEqual({ isValidating: true, data: [feed.data] });
});

test('an answer that was taken out does not come back', async () => {
  const cache = await start();
  cache.set('feed', feed);
  await saved();
  cache.set('feed', { _k: feed._k });
  await vi.waitFor(() => expect(device.plain.size).toBe(0));
  expect([...(await start()).keys()]).toEqual([]);
});

test('what is old or unreadable is dropped', async () => {
  const query = (at: number) => JSON.stringify({ ...feed, key: feed._k, at });
  device.plain.set('query:old', query(Date.now() - 8 * 24 * 60 * 60 * 1000));
  device.plain.set('query:broken', '{');
  device.plain.set('query:feed', query(Date.now()));
  device.plain.set('somebody-elses', 'text');
  const cache = await start();
  expect([...cache.keys()]).toEqual(['feed']);
  await vi.waitFor(() => expect([...device.plain.keys()]).toEqual(['query:feed', 'somebody-elses']));
});

test("after a change of person nothing of the first one's comes back", async () => {
  (await start()).set('feed', feed);
  await saved();
  const cache = createPersistedSwrCache();
  initCache(cache);
  const hydrated = hydrateSwrCacheFromStorage(cache);
  cache.set('profile', { _k: [{ url: '/profile' }], data: 'the first person' });
  await cache.forgetStored();
  await hydrated;
  expect(cache.get('feed')).toBeUndefined();
  expect(device.plain.size).toBe(0);
});

const refusal = (status: number, code = 'unknown_workout') => new ApiError(status, { status, code });
it.each([
  ['is hidden', refusal(403), false],
  ['is gone', refusal(404), false],
  ['is gone for good', refusal(410), false],
  ["is asked of a server that doesn't know the question", refusal(404, 'no_route'), true],
  ['is asked of a server that fails', refusal(500), true],
  ['is asked without signal', new TypeError('Failed to fetch'), true],
])('what %s', async (_, failure, stays) => {
  const cache = await start();
  const id = unstable_serialize(feed._k);
  cache.set(id, feed);
  cache.set(`$inf$${id}`, { data: [feed.data] });
  await saved();
  const read = forgettingRefused(cache, () => Promise.reject(failure));
  await expect(read(feed._k)).rejects.toBe(failure);
  expect([cache.get(id)?.data, cache.get(`$inf$${id}`)?.data]).toEqual(
    stays ? [feed.data, [feed.data]] : [undefined, undefined],
  );
  await vi.waitFor(() => expect(device.plain.size).toBe(stays ? 1 : 0));
});

test('what was refused before the device was read does not come back', async () => {
  const id = unstable_serialize(feed._k);
  (await start()).set(id, feed);
  await saved();
  const cache = createPersistedSwrCache();
  initCache(cache);
  await forgettingRefused(cache, () => Promise.reject(refusal(404)))(feed._k).catch(() => {});
  await hydrateSwrCacheFromStorage(cache);
  expect(cache.get(id)?.data).toBeUndefined();
  await vi.waitFor(() => expect(device.plain.size).toBe(0));
});

test('a write through the same hooks brings its body, and its refusal forgets nothing', async () => {
  const cache = await start();
  const id = unstable_serialize(feed._k);
  cache.set(id, feed);
  const write = vi.fn<(...given: unknown[]) => Promise<never>>(() => Promise.reject(refusal(404)));
  await expect(forgettingRefused(cache, write)(feed._k, { arg: 'body' })).rejects.toThrow();
  expect(write).toHaveBeenCalledWith(feed._k, { arg: 'body' });
  expect(cache.get(id)?.data).toBe(feed.data);
});
