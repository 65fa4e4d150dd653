/*
 * Checks how saves, edits and deletions of workouts show up in the stored rows and in what the
 * readers give back. The tests write through the save functions, then read through the queries and
 * live subscriptions, or straight from the table when a column such as the sync status matters.
 * They share one database and one replaceable clock, so each test starts with an empty table and a
 * fixed time. The order of the saves matters in many of them, because a later write finds the row
 * that an earlier one left.
 */
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { database } from '../database';
import { where } from '../record/clauses';
import { surroundings } from '../surroundings';
import { getLocalExerciseLastWorkout } from './exerciseLastWorkout';
import {
  clearLocalWorkouts,
  getCurrentActiveLocalWorkout,
  getLocalWorkoutById,
  isWorkoutLocallyFinalized,
  observeCurrentActiveLocalWorkout,
  observeLocalWorkoutsDetailed,
  queryLocalWorkouts,
} from './localWorkouts';
import {
  changeLocalWorkout,
  markLocalWorkoutDeleted,
  markLocalWorkoutSyncedDeleted,
  saveLocalWorkout,
} from './saveLocalWorkout';
import type { LocalWorkoutDetail } from './workoutRow';
import type { LocalWorkoutsQuery } from './workoutQuery';

const NOW = Date.parse('2026-03-01T10:00:00Z');
/**
 * Hours may go past 24: at(119) is 23:00 on the fifth day. The hours used in these tests all lie
 * before NOW, so they can't be mistaken for a time that the clock gave.
 */
const at = (hour: number) => new Date(Date.parse('2026-02-01T00:00:00Z') + hour * 3_600_000).toISOString();
const V1 = at(1);
const V2 = at(2);

const squat = (weight: number) => ({
  exerciseCode: 'Squat',
  exerciseData: [{ setMeasurements: [{ measurementCode: 'WEIGHT', measurementValue: weight }] }],
});
/**
 * Without an end time in `rest` the log counts as open. `rest` is spread last, so a test can
 * replace the start or the sets too.
 */
const log = (workoutId: string, rest: Workout = {}): Workout => ({
  workoutId,
  workoutType: 'Log',
  workoutLogStartedAt: at(0),
  workoutData: [squat(100)],
  ...rest,
});
/**
 * Reads the row itself, deleted or not, since getLocalWorkoutById hides tombstones and doesn't
 * show the columns.
 */
const stored = async (workoutId: string) => {
  const [row] = await database
    .get('workouts')
    .query(where('workout_id', '=', workoutId))
    .fetch();
  return row;
};

beforeEach(async () => {
  // Some tests move the clock on, so it is set back before each one.
  surroundings.now = () => NOW;
  await clearLocalWorkouts();
});

describe('saving', () => {
  // The new status depends on the row that is found. None, or one still waiting to be created,
  // gives pending_create. A synced row or a tombstone gives pending_update, and the tombstone
  // comes back to life with deletedAt 0.
  test.each<[string, () => Promise<unknown>, string]>([
    ['nothing', async () => undefined, 'pending_create'],
    ['a row that was never sent', () => saveLocalWorkout(log('a')), 'pending_create'],
    ['a row of the server', () => saveLocalWorkout(log('a'), { syncStatus: 'synced' }), 'pending_update'],
    ['a deleted row', () => markLocalWorkoutDeleted('a'), 'pending_update'],
  ])('over %s', async (_, before, status) => {
    await before();
    await saveLocalWorkout(log('a', { updatedAt: V1 }));
    expect(await stored('a')).toMatchObject({ localSyncStatus: status, deletedAt: 0 });
    // The device's clock replaces the V1 passed in. Over an earlier edit the time is at least the
    // stored one plus 1 ms, so the second case gives NOW + 1; a precision of -1 allows a gap under
    // 5 ms.
    expect((await stored('a'))?.updatedAt).toBeCloseTo(NOW, -1);
  });

  test('an edit changes the workout as it is stored, and brings no deleted one back', async () => {
    const rename = () => changeLocalWorkout('a', (workout) => ({ ...workout, workoutTitle: 'Legs' }));
    // There is no row yet, so the change function isn't called.
    expect(await rename()).toBe(false);
    await saveLocalWorkout(log('a', { serverUpdatedAt: V1 }), { syncStatus: 'synced' });
    expect(await rename()).toBe(true);
    expect(await getLocalWorkoutById('a')).toMatchObject({
      workoutTitle: 'Legs',
      workoutData: [squat(100)],
      serverUpdatedAt: V1,
    });
    expect(await stored('a')).toMatchObject({ localSyncStatus: 'pending_update' });
    await markLocalWorkoutDeleted('a');
    expect(await rename()).toBe(false);
    expect(await getLocalWorkoutById('a')).toBeNull();
  });

  test('a screen that saves what it once read keeps the newer version and the untold start', async () => {
    const opened = log('a', { serverUpdatedAt: V1 });
    // The screen still holds V1 while the row moves on to V2. Its next save compares the two
    // versions and keeps the later one.
    await saveLocalWorkout({ ...opened, serverUpdatedAt: V2 }, { syncStatus: 'synced' });
    await saveLocalWorkout(opened, { syncAction: 'start' });
    // With no version at all the stored one is kept, and with no action the waiting "start" stays.
    const { serverUpdatedAt: _, ...withoutVersion } = opened;
    await saveLocalWorkout(withoutVersion);
    expect(await getLocalWorkoutById('a')).toMatchObject({ serverUpdatedAt: V2, syncAction: 'start' });
    expect(await stored('a')).toMatchObject({ syncAction: 'start' });
  });

  test("the server's copy replaces an unsent edit only by force, and is then stored as it is", async () => {
    const copy = log('a', { workoutTitle: 'theirs', updatedAt: V1 });
    await saveLocalWorkout(log('a', { workoutTitle: 'mine' }));
    // Refused, because the row is pending_create: without force, a synced copy replaces an
    // existing row only if that row is synced too.
    await saveLocalWorkout(copy, { syncStatus: 'synced' });
    expect(await getLocalWorkoutById('a')).toMatchObject({ workoutTitle: 'mine' });
    await saveLocalWorkout(copy, { syncStatus: 'synced', force: true });
    // A synced save skips the step that sets times and versions, so updatedAt is still V1 and not
    // NOW.
    expect(await getLocalWorkoutById('a')).toEqual(copy);
  });

  test('a workout without an id is given one', async () => {
    await saveLocalWorkout({ workoutType: 'Template' });
    const [workout] = await queryLocalWorkouts();
    // A UUID in text form has 32 hex digits and 4 hyphens, 36 characters in all.
    expect(workout?.workoutId).toMatch(/^[0-9a-f-]{36}$/);
  });
});

test('a deletion leaves a tombstone, also of a workout that the device never held', async () => {
  await saveLocalWorkout(log('a'));
  await markLocalWorkoutDeleted(' a ');
  // There is no row 'b', so a placeholder log with an empty title is created just to carry the
  // deletion.
  await markLocalWorkoutSyncedDeleted('b');
  // A blank id ends the call before anything is written.
  await markLocalWorkoutDeleted(' ');
  expect(await stored('a')).toMatchObject({ deletedAt: NOW, localSyncStatus: 'pending_delete' });
  expect(await stored('b')).toMatchObject({ deletedAt: NOW, localSyncStatus: 'synced', workoutTitle: '' });
  expect(await queryLocalWorkouts()).toEqual([]);
  // The log has no end time; being deleted is enough.
  expect(await isWorkoutLocallyFinalized('a')).toBe(true);
  expect(await isWorkoutLocallyFinalized('c')).toBe(false);
  // The server still shows the log as open: it has not heard of the deletion.
});

test.each<[LocalWorkoutsQuery, string]>([
  [{}, 'day,open,template,second,first'],
  [{ includeLogs: false }, 'template'],
  [{ includeTemplates: false }, 'open,second,first'],
  [{ onlyActiveLog: true }, 'open'],
  [{ onlyCompleted: true, sortBy: 'workoutLogEndedAt' }, 'first,second'],
  [{ completedAfterMs: Date.parse(at(5)) }, 'first'],
  [{ completedAfterMs: 1, completedBeforeMs: Date.parse(at(9)) }, 'second'],
  [{ completedAfterMs: 0, onlySynced: true }, 'second,first'],
  [{ workoutProgramId: ' program ' }, 'day'],
  [{ search: 'Chin-Ups' }, 'template'],
  [{ search: ' %?! ' }, 'day,open,template,second,first'],
  [{ offset: 2.7, limit: 2 }, 'template,second'],
  [{ offset: -1, limit: Number.NaN }, 'day,open,template,second,first'],
])('the query %o finds %s', async (query, expected) => {
  // A local save takes its time from the clock and a synced one brings at(hour). Both grow with
  // the hour, so the default order, last change first, is the reverse of the saves.
  const save = (hour: number, workout: Workout, syncStatus?: 'synced') => {
    surroundings.now = () => NOW + hour;
    return saveLocalWorkout({ ...workout, updatedAt: at(hour) }, syncStatus && { syncStatus });
  };
  await save(1, log('first', { workoutLogEndedAt: at(9) }), 'synced');
  await save(2, log('second', { workoutLogEndedAt: at(5) }), 'synced');
  await save(3, { workoutId: 'template', workoutType: 'Template', workoutTitle: 'Heavy chin ups' });
  await save(4, log('open'));
  await save(5, { workoutId: 'day', workoutType: 'Template', workoutProgramId: 'program' });
  // Changed last, so it would head the unfiltered lists if its tombstone were not left out.
  await save(6, { ...log('empty'), workoutLogStartedAt: null, workoutData: [] });
  await markLocalWorkoutDeleted('empty');
  expect((await queryLocalWorkouts(query)).map(({ workoutId }) => workoutId).join()).toBe(expected);
});

test('of several open logs every reader sees the same one, and sees it change', async () => {
  // Only the last entry is compared, so extra emissions on the way do no harm.
  const told: (string | undefined)[] = [];
  const end = observeCurrentActiveLocalWorkout().subscribe((detail) => told.push(detail?.workout.workoutId));
  await saveLocalWorkout(log('server', { workoutLogStartedAt: at(9) }), { syncStatus: 'synced' });
  await vi.waitFor(() => expect(told.at(-1)).toBe('server'));
  // 'mine' started six hours before 'server' and is still chosen, so the latest start alone does
  // not decide.
  await saveLocalWorkout(log('mine', { workoutLogStartedAt: at(3) }));
  await vi.waitFor(() => expect(told.at(-1)).toBe('mine'));
  expect((await getCurrentActiveLocalWorkout())?.workoutId).toBe('mine');
  // An end time above 0 takes the log out of the open ones, which leaves 'server'.
  await saveLocalWorkout(log('mine', { workoutLogEndedAt: at(4) }));
  await vi.waitFor(() => expect(told.at(-1)).toBe('server'));
  end();
});

test('a list is told again with the same objects for the workouts that did not change', async () => {
  const told: LocalWorkoutDetail[][] = [];
  await saveLocalWorkout(log('a'));
  const end = observeLocalWorkoutsDetailed().subscribe((list) => told.push(list));
  // Waiting here keeps 'b' out of the first list; otherwise both could arrive in one.
  await vi.waitFor(() => expect(told).toHaveLength(1));
  await saveLocalWorkout(log('b'));
  await vi.waitFor(() => expect(told).toHaveLength(2));
  // toContain compares array items by identity, so an equal copy of 'a' would fail.
  expect(told[1]).toContain(told[0]?.[0]);
  end();
});

test('the last performance of an exercise follows new logs, corrections and deletions', async () => {
  const lastWeight = async () =>
    (await getLocalExerciseLastWorkout(' squat '))?.workoutData.exerciseData?.[0]?.setMeasurements?.[0]
      ?.measurementValue;
  // This also caches a finder for the empty table, which the saves below must make outdated.
  expect(await lastWeight()).toBeUndefined();
  await saveLocalWorkout(log('old', { workoutLogEndedAt: at(1) }));
  await saveLocalWorkout(log('new', { workoutLogEndedAt: at(2), workoutData: [squat(110)] }));
  await saveLocalWorkout(log('open', { workoutData: [squat(999)] }));
  expect(await lastWeight()).toBe(110);
  surroundings.now = () => NOW + 1;
  // The number of logs and the latest end stay the same. Only the sum of the update times grows,
  // from 2 × NOW to 2 × NOW + 1, and that makes the search start afresh.
  await saveLocalWorkout(log('new', { workoutLogEndedAt: at(2), workoutData: [squat(115)] }));
  expect(await lastWeight()).toBe(115);
  const light = { ...squat(80), additionalData: { prescription: { deload: true } } };
  await saveLocalWorkout(log('light', { workoutLogEndedAt: at(3), workoutData: [light] }));
  expect(await lastWeight()).toBe(115);
  await markLocalWorkoutDeleted('new');
  // With 'new' gone and the deload week in 'light' skipped, the search goes back to 'old'.
  expect(await lastWeight()).toBe(100);
});

test('the last performance is found however many workouts ago it was', async () => {
  const bench = { ...squat(60), exerciseCode: 'Bench' };
  // Pages hold 50 logs, newest first, so they cover hours 119 to 70, 69 to 20 and 19 to 0. 'Bench'
  // was done in hour 0 and turns up only on the third page.
  for (let hour = 0; hour < 120; hour++) {
    const workoutData = [hour === 0 ? bench : squat(hour)];
    await saveLocalWorkout(log(`log-${hour}`, { workoutLogEndedAt: at(hour), workoutData }));
  }
  // The lookups run together and share one finder with its page in progress. 'Plank' gives null
  // after the third page, whose 20 rows are fewer than 50 and so mark the end.
  const found = await Promise.all(['Bench', 'Squat', 'Plank'].map(getLocalExerciseLastWorkout));
  expect(found.map((last) => last?.workoutId)).toEqual(['log-0', 'log-119', undefined]);
});
