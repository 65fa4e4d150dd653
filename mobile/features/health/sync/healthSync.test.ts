/*
 * Runs whole syncs against the health store for tests and the local database, with a client that
 * only takes activity imports. Each sync test puts records on the platform, syncs, and looks at
 * the stored days, the diary, the sent imports or the time of the last sync. Platform methods,
 * stores, session and database outlive a test, so `beforeEach` sets them back and connects Ada
 * anew. Several tests sync repeatedly, because what an earlier sync remembered decides what a
 * later one may correct.
 */
import type { HealthActivityImport } from '@corvanta/shared/src/activity/HealthActivityImport';
import { NetworkError, setClient } from '@corvanta/shared/src/api/client';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { addDaysYmd, parseYmd, todayIso, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { beforeEach, expect, test } from 'vitest';
import {
  addWaterForDate,
  getLocalDailyActivityByDate,
  upsertDailyMetricsForDates,
} from '#/db/dailyActivities';
import { database } from '#/db/database';
import { localDiaryEntry } from '#/db/nutrition/nutritionTables';
import { changeSession } from '#/lib/session/sessionState';
import { healthStore } from '#/platform/health/health.node';
import { device } from '#/platform/storage/device.node';
import type { HealthRecord } from '#/platform/health/healthPlatform';
import { backfillCursor } from '../access/backfillCursor';
import { healthAccess, requestPlatformHealthPermissions } from '../access/healthAccess';
import { backfillHistoricalDailyMetrics } from './backfillDays';
import { windowStart } from './healthSync';
import { lastHealthSync } from './lastHealthSync';
import { syncHealthDataNow } from './syncHealthDataNow';

const ADA = 'ada-profile';
const today = todayIso();
const daysAgo = (days: number) => addDaysYmd(today, -days);

/** What the server has been sent, and how it takes that. */
let imports: HealthActivityImport[][];
/**
 * Runs before an import is noted, so one that throws fails the request and leaves `imports` as it
 * was.
 */
let takeImport: () => void;

const signIn = (creatorProfileId: string) =>
  changeSession({ authData: { userInfo: { userId: creatorProfileId, creatorProfileId } } as never });

/** Records at eight in the morning. */
const at = (day: string, minutes = 30) => {
  const start = parseYmd(day).getTime() + 8 * 3_600_000;
  // The id is made of day and length, so records of one kind on the same day need different
  // `minutes` to be told apart. The origin isn't the app's own, or the import would leave the
  // record out.
  return {
    startTime: new Date(start).toISOString(),
    endTime: new Date(start + minutes * 60_000).toISOString(),
    metadata: { id: `${day}/${minutes}`, dataOrigin: 'example.watch' },
  };
};
const walk = (day: string, count: number): HealthRecord => ({ recordType: 'Steps', count, ...at(day) });
const water = (day: string, value: number): HealthRecord => ({
  recordType: 'Hydration',
  volume: { value, unit: 'milliliters' },
  ...at(day),
});

const { platform } = healthStore;
/**
 * Taken before a test replaces a method, so that the real one can be put back or called through.
 */
const original = { ...platform };
const dayOf = async (day: string) => (await getLocalDailyActivityByDate(day))?.activity;

beforeEach(async () => {
  Object.assign(platform, original);
  for (const table of ['daily_activities', 'diary_entries']) {
    await database.write(() => database.execute(`DELETE FROM ${table}`));
  }
  healthStore.clear();
  backfillCursor.set({});
  lastHealthSync.set({});
  imports = [];
  takeImport = () => {};
  // Any other request fails as if the phone were offline, so the tests rest on what is stored
  // locally.
  setClient(async ({ url, data }) => {
    if (!url.endsWith('/import')) throw new NetworkError('away');
    takeImport();
    imports.push((data as { activities: HealthActivityImport[] }).activities);
    return { data: {} };
  });
  // Access belongs to whoever is signed in when it is granted, so the order of these two matters.
  signIn(ADA);
  await requestPlatformHealthPermissions();
});

test('a year of days comes in, and what the platform forgets is corrected', async () => {
  healthStore.put(walk(today, 4000), walk(daysAgo(3), 9000), walk(daysAgo(200), 700), walk(daysAgo(400), 1));
  expect(await syncHealthDataNow(ADA)).toMatchObject({ ran: true, dailyMetrics: { steps: 4000 } });
  // From an empty cursor the chunks of 90 days reach back to day 90, 180, 270 and 360, and a fifth
  // stops at 365. Day 200 comes in with the third, and day 400 is out of reach.
  await backfillHistoricalDailyMetrics(ADA);
  expect(await dayOf(daysAgo(200))).toMatchObject({ steps: 700, source: 'HEALTH_CONNECT' });
  expect(await dayOf(daysAgo(400))).toBeUndefined();
  expect(backfillCursor.getSnapshot()).toEqual({ [ADA]: daysAgo(365) });

  // The platform now knows today alone. Day 3 is still within the days that a sync reads, so it
  // falls to 0, while day 200 lies before them and keeps its steps.
  healthStore.clear();
  healthStore.put(walk(today, 4500));
  await syncHealthDataNow(ADA);
  expect(await dayOf(today)).toMatchObject({ steps: 4500 });
  expect(await dayOf(daysAgo(3))).toMatchObject({ steps: 0 });
  expect(await dayOf(daysAgo(200))).toMatchObject({ steps: 700 });
});

test('a device lowers what it has counted itself, and nothing of another one', async () => {
  // Writes to the database past the platform, so this device has never counted these figures and
  // must take them for another one's.
  const measure = (metrics: object) =>
    upsertDailyMetricsForDates(ADA, [{ activityDate: daysAgo(2), metrics }]);
  await measure({ steps: 9000, distanceMeters: 6000 });
  healthStore.put(walk(daysAgo(2), 700));
  await syncHealthDataNow(ADA);
  expect(await dayOf(daysAgo(2))).toMatchObject({ steps: 9000, distanceMeters: 6000 });
  // The later spread replaces times and id, which makes this a second walk beside the first: 700 +
  // 9500 = 10,200, more than the 9000 of the other device.
  const more = { ...walk(daysAgo(2), 9500), ...at(daysAgo(2), 60) };
  healthStore.put(more);
  await syncHealthDataNow(ADA);
  expect(await dayOf(daysAgo(2))).toMatchObject({ steps: 10_200 });
  healthStore.clear();
  healthStore.put(walk(daysAgo(2), 700));
  await syncHealthDataNow(ADA);
  // The 10,200 were this device's own count, so they may sink to 700. It never counted a distance,
  // so the 6000 stay.
  expect(await dayOf(daysAgo(2))).toMatchObject({ steps: 700, distanceMeters: 6000 });
});

test('water of other apps only raises what was logged here', async () => {
  await addWaterForDate(ADA, today, 1500);
  healthStore.put(water(today, 250), water(daysAgo(1), 800));
  await syncHealthDataNow(ADA);
  expect(await dayOf(today)).toMatchObject({ waterMl: 1500 });
  expect(await dayOf(daysAgo(1))).toMatchObject({ waterMl: 800 });
  // Steps would fall to 0 here. Water isn't among the counted days, so yesterday's 800 stay
  // although no record is left.
  healthStore.clear();
  await syncHealthDataNow(ADA);
  expect(await dayOf(daysAgo(1))).toMatchObject({ waterMl: 800 });
});

test('workouts of other apps are sent, again after a failure, and only then is the sync done', async () => {
  const session = { recordType: 'ExerciseSession', exerciseType: 57, ...at(daysAgo(1)) } as const;
  // The second session has the app's own origin and must not be sent back as somebody else's
  // workout.
  healthStore.put(session, { ...session, metadata: { id: 'own', dataOrigin: platform.ownOrigin } });
  takeImport = () => {
    throw new NetworkError('away');
  };
  expect(await syncHealthDataNow(ADA)).toMatchObject({ ran: true, reason: 'activity-import-failed' });
  // Without a noted time the next sync reads the same days again, and so finds the workout that
  // wasn't taken.
  expect(lastHealthSync.getSnapshot()).toEqual({});
  takeImport = () => {};
  expect(await syncHealthDataNow(ADA)).toMatchObject({ activitiesImported: 1 });
  expect(imports).toEqual([[expect.objectContaining({ activityType: 'RUN', durationSeconds: 1800 })]]);
  expect(Object.keys(lastHealthSync.getSnapshot())).toEqual([ADA]);
});

test('days that could not be read are read by the next sync, and nothing is corrected meanwhile', async () => {
  healthStore.put(walk(today, 4000));
  await syncHealthDataNow(ADA);
  // Cleared so that the check below shows whether the failing sync notes a time of its own.
  lastHealthSync.set({});
  platform.aggregateByDay = () => Promise.reject(new Error('busy'));
  expect(await syncHealthDataNow(ADA)).toMatchObject({ ran: true, dailyMetrics: null });
  expect(lastHealthSync.getSnapshot()).toEqual({});
  // A failed reading isn't an empty one: taken as empty, it would lower the 4000 to 0.
  expect(await dayOf(today)).toMatchObject({ steps: 4000 });
});

test('whoever signs in on the phone of somebody who has connected it is asked first', async () => {
  healthStore.put(walk(today, 4000));
  signIn('bo-profile');
  expect(healthAccess.getSnapshot().status).toBe('unasked');
  expect(await syncHealthDataNow('bo-profile')).toMatchObject({ ran: false });
  expect(await dayOf(today)).toBeUndefined();
  signIn(ADA);
  // Bo signed in but granted nothing, so Ada's access still holds. Once Bo grants it below, it
  // passes to Bo and Ada has to be asked again.
  expect(await syncHealthDataNow(ADA)).toMatchObject({ ran: true });
  signIn('bo-profile');
  await requestPlatformHealthPermissions();
  expect(await syncHealthDataNow('bo-profile')).toMatchObject({ ran: true });
  signIn(ADA);
  expect(healthAccess.getSnapshot().status).toBe('unasked');
});

test("nothing of the last person reaches the next one's records", async () => {
  healthStore.put(walk(today, 4000));
  // Changes the account in the middle of the reading, after the sync has begun for Ada and before
  // it has figures to store.
  platform.aggregateByDay = async (...asked) => {
    signIn('bo-profile');
    return original.aggregateByDay(...asked);
  };
  expect(await syncHealthDataNow(ADA)).toMatchObject({ ran: false, reason: 'account-changed' });
  expect([await dayOf(today), lastHealthSync.getSnapshot()]).toEqual([undefined, {}]);
});

test('meals go out and come in once, and deleted ones stay away on both sides', async () => {
  const toast: DiaryEntry = {
    diaryEntryId: 'toast',
    entryDate: today,
    mealSlot: 'BREAKFAST',
    loggedAt: new Date().toISOString(),
    macroSnapshot: { name: 'Toast', kcal: 250, proteinG: 0, fiberG: 0 },
  };
  await localDiaryEntry.upsert(toast);
  const soup = {
    energy: { value: 300, unit: 'kilocalories' as const },
    name: 'Soup',
    mealType: 2,
    ...at(daysAgo(1)),
  };
  healthStore.put({ recordType: 'Nutrition', ...soup });
  // What the app writes to the platform carries the diary entry's id as `clientRecordId`.
  const own = () => healthStore.getRecords().filter(({ metadata }) => metadata?.clientRecordId === 'toast');
  const diary = async () =>
    (await localDiaryEntry.fetchWhere([])).map(({ macroSnapshot }) => String(macroSnapshot?.name)).toSorted();

  platform.insertRecords = () => Promise.reject(new Error('full'));
  await syncHealthDataNow(ADA);
  expect(own()).toEqual([]);
  platform.insertRecords = original.insertRecords;
  // The first of these makes up for the failed write. The second shows that Toast is neither
  // written twice nor read back as a new meal.
  await syncHealthDataNow(ADA);
  await syncHealthDataNow(ADA);
  expect(own()).toEqual([expect.objectContaining({ name: 'Toast', mealType: 1 })]);
  expect(await diary()).toEqual(['Soup', 'Toast']);

  for (const { diaryEntryId } of await localDiaryEntry.fetchWhere([])) {
    await localDiaryEntry.softDelete(diaryEntryId);
  }
  // Soup's record still lies on the platform, so only the remembered deletion keeps it out of the
  // diary.
  await syncHealthDataNow(ADA);
  expect([own(), await diary()]).toEqual([[], []]);
});

test('meals that another app corrects or deletes follow it, unless they were changed here', async () => {
  const meal = (name: string, value: number, minutes: number): HealthRecord => ({
    recordType: 'Nutrition',
    energy: { value, unit: 'kilocalories' },
    name,
    mealType: 2,
    ...at(daysAgo(1), minutes),
  });
  // Replaces all that the platform holds, so a meal that isn't passed counts as deleted there. The
  // same `minutes` mean the same record, even with other figures.
  const sync = async (...meals: HealthRecord[]) => {
    healthStore.clear();
    healthStore.put(...meals);
    await syncHealthDataNow(ADA);
    const entries = await localDiaryEntry.fetchWhere([]);
    return Object.fromEntries(entries.map(({ macroSnapshot }) => [macroSnapshot?.name, macroSnapshot?.kcal]));
  };
  await sync(meal('Soup', 300, 1), meal('Rice', 400, 2), meal('Tart', 500, 3), meal('Cake', 600, 4));
  for (const entry of await localDiaryEntry.fetchWhere([])) {
    const { name } = entry.macroSnapshot ?? {};
    // What the server looks up is nobody's change.
    const macroSnapshot = { ...entry.macroSnapshot, ...(name === 'Cake' ? { kcal: 50 } : { fiberG: 2 }) };
    await localDiaryEntry.upsert({ ...entry, macroSnapshot });
  }
  // Soup follows its correction and Tart its deletion. Cake was changed here, so it outlasts its
  // record and keeps 50.
  expect(await sync(meal('Soup', 350, 1), meal('Rice', 400, 2))).toEqual({ Soup: 350, Rice: 400, Cake: 50 });
  // A reading without any meals deletes none.
  expect(await sync()).toEqual({ Soup: 350, Rice: 400, Cake: 50 });
  await sync(meal('Soup', 350, 1), meal('Rice', 400, 2));
  // Tart went while Soup and Rice were still being read. Here no earlier meal is left beside the
  // new one, and the earlier ones stay.
  expect(await sync(meal('Stew', 700, 5))).toEqual({ Soup: 350, Rice: 400, Cake: 50, Stew: 700 });
});

test('meals that the same app has logged on the last phone, too, are eaten once, and stay deleted', async () => {
  const soup = {
    recordType: 'Nutrition' as const,
    energy: { value: 300, unit: 'kilocalories' as const },
    name: 'Soup',
    mealType: 2,
    ...at(daysAgo(1)),
  };
  healthStore.put(soup);
  await syncHealthDataNow(ADA);
  device.plain.delete(`cv-health-read-meals.${ADA}`); // a new phone
  healthStore.clear();
  // The same meal under another id, so it can't be recognised by the id alone.
  healthStore.put({ ...soup, metadata: { ...soup.metadata, id: 'written anew' } });
  await syncHealthDataNow(ADA);
  const [entry, ...others] = await localDiaryEntry.fetchWhere([]);
  expect([entry?.macroSnapshot?.name, others]).toEqual(['Soup', []]);
  await localDiaryEntry.softDelete(entry?.diaryEntryId ?? '');
  await syncHealthDataNow(ADA);
  expect(await localDiaryEntry.fetchWhere([])).toEqual([]);
});

// A short absence still reads a week, 20 days get two more on top, and 200 are cut to 90.
test.each([
  [3, 7],
  [20, 22],
  [200, 90],
])('after %i days without a sync the last %i are read', (away, read) => {
  // Noon leaves room for a clock change: an hour more or less stays on the same local day.
  const now = new Date(2026, 4, 20, 12).getTime();
  // A day below 1 rolls back into earlier months: 20 - 90 = -70 in May is 19 February.
  const expected = toLocalYmd(new Date(2026, 4, 20 - read));
  expect(windowStart(now - away * 86_400_000, now)).toBe(expected);
});
