/*
 * Runs the daily activity functions against the real local table, which is emptied before each
 * test. The tests write through the merge and water functions, stand in for the server with
 * markSynced and applySyncChanges, and read the day back. The path under test is local change,
 * pending, synced, and then what a pull may replace.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  addWaterForDate,
  getLocalDailyActivityByDate,
  localDailyActivity,
  upsertDailyMetricsForDates,
} from './dailyActivities';
import { clearTablePermanently } from './rowFunctions';

const DAY = '2026-03-01';
const merge = (metrics: Parameters<typeof upsertDailyMetricsForDates>[1][number]['metrics']) =>
  upsertDailyMetricsForDates('me', [{ activityDate: DAY, metrics }]);
const today = async () => (await getLocalDailyActivityByDate(DAY))?.activity;
/**
 * Plays a complete successful upload: all that is pending is reported as sent, so the day is no
 * longer dirty.
 */
const settle = async () => localDailyActivity.markSynced(await localDailyActivity.getPendingSyncChanges());
beforeEach(async () => {
  await clearTablePermanently('daily_activities');
});

test('metrics are laid over the day; what changes nothing is neither written nor sent', async () => {
  await merge({ steps: 100, waterMl: 500 });
  await settle();
  // The steps are equal and the undefined source is stripped before comparing, so no change
  // remains and the day stays clean.
  await merge({ steps: 100, source: undefined });
  expect((await getLocalDailyActivityByDate(DAY))?.isDirty).toBe(false);
  // Unlike undefined, 0 and null are values: they replace 100 and 500.
  await merge({ steps: 0, waterMl: null });
  expect(await today()).toMatchObject({ steps: 0, waterMl: null, creatorProfileId: 'me' });
  expect((await localDailyActivity.getPendingSyncChanges()).updated).toHaveLength(1);
});

test('water is added and taken back, also twice at once', async () => {
  // Both calls start before either has finished. A total of 300 or 200 would mean that one
  // overwrote the other.
  await Promise.all([addWaterForDate('me', DAY, 300), addWaterForDate('me', DAY, 200)]);
  expect(await today()).toMatchObject({ waterMl: 500 });
  await addWaterForDate('me', DAY, -900);
  expect(await today()).toMatchObject({ waterMl: 0 });
});

test('an unsent day outlives what the server sends and what was sent before it', async () => {
  await merge({ steps: 1 });
  const sent = await localDailyActivity.getPendingSyncChanges();
  // Changes the day after the snapshot was taken, so confirming that snapshot must not mark steps
  // 2 as sent.
  await merge({ steps: 2 });
  await localDailyActivity.markSynced(sent);
  const id = sent.created[0]?.id ?? '';
  const pull = (steps: number) => {
    const payloadJson = JSON.stringify({ dailyActivityId: id, activityDate: DAY, steps });
    return localDailyActivity.applySyncChanges({
      updated: [{ payloadJson, updatedAt: '2026-03-02T00:00:00.000Z' }],
    });
  };
  await pull(99);
  await localDailyActivity.applySyncChanges({ deleted: [id] });
  expect(await today()).toMatchObject({ steps: 2 });
  // Once nothing is unsent, the same kind of pull is taken over.
  await settle();
  await pull(3);
  expect(await today()).toMatchObject({ steps: 3, serverUpdatedAt: '2026-03-02T00:00:00.000Z' });
});
