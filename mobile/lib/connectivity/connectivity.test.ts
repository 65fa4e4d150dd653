/*
 * Feeds network reports to the connectivity module and moves fake time to see when it answers,
 * announces a return or runs a sync. Both modules are loaded anew for each test, so listeners,
 * waiting syncs and the last report don't carry over.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type * as Network from '#/platform/network/network';
import type * as Connectivity from './connectivity';

const SETTLE_MS = 2500;
const ONLINE = { isConnected: true, isInternetReachable: true };
const OFFLINE = { isConnected: false };

let connectivity: typeof Connectivity;
let network: typeof Network;

beforeEach(async () => {
  vi.useFakeTimers();
  vi.resetModules();
  connectivity = await import('./connectivity');
  // With no reset between the two imports, this is the same instance that connectivity listens to.
  network = await import('#/platform/network/network');
});

// A missing field counts as good, so an empty report means online. One false field is enough for
// offline, whatever the other says.
test.each([
  [{ isConnected: true }, true],
  [{}, true],
  [{ isConnected: true, isInternetReachable: false }, false],
  [{ isConnected: false, isInternetReachable: true }, false],
])('a report of %o means online: %s', (report, expected) => {
  connectivity.isOnline();
  network.announceNetwork(report);
  expect(connectivity.isOnline()).toBe(expected);
});

test('an old first answer, or none, does not undo what the phone has announced since', async () => {
  for (const read of [() => Promise.resolve(ONLINE), () => Promise.reject(new Error('no answer'))]) {
    network.answerNetworkReads(read);
    connectivity.isOnline();
    network.announceNetwork(OFFLINE);
    // Lets the promise of the first read settle without moving the clock.
    await vi.advanceTimersByTimeAsync(0);
    expect(connectivity.isOnline()).toBe(false);
  }
});

test('a return is announced once, after it has settled', () => {
  const listener = vi.fn<() => void>();
  connectivity.subscribeReconnect(listener);
  const report = (state: object, after = 0) => {
    network.announceNetwork(state);
    vi.advanceTimersByTime(after);
  };
  report(ONLINE, SETTLE_MS);
  report(OFFLINE);
  // One millisecond short of settling, so the loss that follows cancels this return.
  report(ONLINE, SETTLE_MS - 1);
  report(OFFLINE, SETTLE_MS);
  expect(listener).not.toHaveBeenCalled();

  report(ONLINE, 1000);
  // 1000 + 1499 makes 2499 ms, again one short. The full wait below suffices even if the second
  // report started the count anew.
  report(ONLINE, SETTLE_MS - 1001);
  expect(listener).not.toHaveBeenCalled();
  vi.advanceTimersByTime(SETTLE_MS);
  expect(listener).toHaveBeenCalledOnce();
});

test('syncs asked for offline become one, after the listeners, for the latest runner', () => {
  const calls: string[] = [];
  const forget = connectivity.registerDatabaseSyncOnReconnect(() => calls.push('old sync'));
  connectivity.registerDatabaseSyncOnReconnect(() => calls.push('sync'));
  // Forgetting the old runner must not remove the newer one that replaced it.
  forget();
  connectivity.subscribeReconnect(() => {
    throw new Error('this listener is broken');
  });
  connectivity.subscribeReconnect(() => calls.push('listener'));
  vi.spyOn(console, 'warn').mockReturnValue();

  network.announceNetwork(OFFLINE);
  connectivity.requestDeferredDatabaseSync();
  connectivity.requestDeferredDatabaseSync();
  expect(calls).toEqual([]);
  network.announceNetwork(ONLINE);
  vi.advanceTimersByTime(SETTLE_MS);
  expect(calls).toEqual(['listener', 'sync']);

  // Online, the sync runs within the call, with no timer moved.
  connectivity.requestDeferredDatabaseSync();
  expect(calls).toEqual(['listener', 'sync', 'sync']);
});
