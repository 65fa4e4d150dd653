/*
 * Checks when a sync runs and when the cached queries are refreshed after it. The clock, the user
 * and the connection are plain variables read through functions, so a test can change them between
 * calls or even during a run.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createOfflineSync } from './createOfflineSync';

let now: number;
let userId: string | undefined;
let isOnline: boolean;
let isInForeground: boolean;
const syncDatabase = vi.fn<() => Promise<void>>();
const revalidateQueries = vi.fn<() => Promise<void>>();
let sync: ReturnType<typeof createOfflineSync>;

/**
 * Syncs first, then refreshes: [2, 1] means two syncs and one refresh.
 */
const counts = () => [syncDatabase.mock.calls.length, revalidateQueries.mock.calls.length];

beforeEach(() => {
  now = 1_000_000;
  userId = 'mia';
  isOnline = true;
  isInForeground = true;
  syncDatabase.mockReset().mockResolvedValue();
  revalidateQueries.mockReset().mockResolvedValue();
  sync = createOfflineSync({
    getUserId: () => userId,
    isInForeground: () => isInForeground,
    isOnline: () => isOnline,
    now: () => now,
    syncDatabase,
    revalidateQueries,
  });
});

test('runs are ten seconds apart, failed ones too, unless forced', async () => {
  syncDatabase.mockRejectedValueOnce(new Error('away'));
  await sync();
  // The failed run still counts as the last one. 4,000 ms later is within the 10,000 ms, so the
  // next call does nothing.
  now += 4000;
  await sync();
  expect(counts()).toEqual([1, 0]);
  await sync({ force: true });
  expect(counts()).toEqual([2, 0]);
  now -= 24 * 60 * 60 * 1000; // the clock was wrong
  await sync();
  expect(counts()).toEqual([3, 0]);
});

test('fresh queries asked for in the background or offline come after the next sync, once', async () => {
  isInForeground = false;
  // This call and the offline one return before the time of the last run is set, so the third call
  // isn't throttled. Its one refresh covers both requests.
  await sync({ refreshRemote: true });
  isInForeground = true;
  isOnline = false;
  await sync({ refreshRemote: true });
  expect(counts()).toEqual([0, 0]);
  isOnline = true;
  await sync();
  expect(counts()).toEqual([1, 1]);
  await sync({ force: true });
  expect(counts()).toEqual([2, 1]);
});

test('what is asked for during a revalidation leads to another after it', async () => {
  let finish = () => {};
  revalidateQueries.mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  const first = sync({ refreshRemote: true });
  await vi.waitFor(() => expect(counts()).toEqual([1, 1]));
  // The running refresh began before this request, so it can't count for it. The second run syncs
  // at once, then waits for that refresh to end before starting its own.
  const second = sync({ refreshRemote: true, force: true });
  await vi.waitFor(() => expect(counts()).toEqual([2, 1]));
  finish();
  await Promise.all([first, second]);
  expect(counts()).toEqual([2, 2]);
});

test('nothing follows for somebody else, or for nobody', async () => {
  // The user changes while the sync is running, so the run ends without refreshing queries for the
  // new one.
  syncDatabase.mockImplementation(async () => {
    userId = 'leo';
  });
  await sync({ refreshRemote: true });
  expect(counts()).toEqual([1, 0]);
  userId = undefined;
  await sync({ force: true });
  expect(counts()).toEqual([1, 0]);
});
