import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { reporter } from '#/lib/reporting/reporter';
import { database } from '../database';
import { where } from '../record/clauses';
import { surroundings } from '../surroundings';
import { applyPulledWorkouts } from './applyPulledWorkouts';
import { clearLocalWorkouts, getLocalWorkoutById } from './localWorkouts';
import { markLocalWorkoutDeleted, saveLocalWorkout } from './saveLocalWorkout';
import {
  clearEmptyActiveNoopWorkoutSyncRows,
  deduplicateLocalWorkouts,
  discardEmptyCompletedLocalWorkouts,
  reportStaleUnsyncedCompletedWorkouts,
} from './workoutMaintenance';
import { hydrateWorkoutRow } from './workoutRow';
import { getPendingWorkoutSyncChanges, markPendingWorkoutsSynced } from './workoutSync';

const NOW = Date.parse('2026-03-01T10:00:00Z');
const MINUTE = 60_000;
const iso = (ms: number) => new Date(ms).toISOString();
const V1 = iso(NOW - 900 * MINUTE);
const V2 = iso(NOW - 800 * MINUTE);

const done = [{ exerciseCode: 'SQUAT', exerciseData: [{ setCompleted: true }] }];
const log = (rest: Workout = {}): Workout => ({
  workoutId: 'a',
  workoutType: 'Log',
  workoutLogStartedAt: V1,
  workoutData: done,
  ...rest,
});
const finished = (rest: Workout = {}) => log({ workoutLogEndedAt: V2, ...rest });

const stored = async (workoutId = 'a') => {
  const [row] = await database
    .get('workouts')
    .query(where('workout_id', '=', workoutId))
    .fetch();
  if (!row) return 'none';
  const { workoutTitle, serverUpdatedAt } = JSON.parse(row.payload);
  const version = { [V1]: 'v1', [V2]: 'v2' }[serverUpdatedAt] ?? 'new';
  return `${row.deletedAt ? 'deleted' : 'live'} ${row.localSyncStatus} ${workoutTitle} ${version}`;
};
const pull = (workout: Workout, updatedAt = V2) =>
  applyPulledWorkouts({ updated: [{ updatedAt, payloadJson: JSON.stringify(workout) }] });

beforeEach(async () => {
  surroundings.now = () => NOW;
  await clearLocalWorkouts();
});

describe('an answer to a push', () => {
  const push = getPendingWorkoutSyncChanges;

  test('settles the row that is as it was sent and gives it its version', async () => {
    await saveLocalWorkout(log({ workoutTitle: 'mine' }), { syncAction: 'start' });
    const sent = await push();
    expect(sent.created).toMatchObject([{ workoutId: 'a', updatedAt: iso(NOW), versionToken: null }]);
    await markPendingWorkoutsSynced(sent, { a: ` ${V1} ` });
    expect(await stored()).toBe('live synced mine v1');
    expect(await push()).toEqual({ created: [], updated: [], deleted: [] });
  });

  test('leaves a row edited meanwhile waiting, to be sent against the new version', async () => {
    await saveLocalWorkout(log({ workoutTitle: 'first', serverUpdatedAt: V1 }), { syncStatus: 'synced' });
    await saveLocalWorkout(log({ workoutTitle: 'second' }));
    const sent = await push();
    await saveLocalWorkout(log({ workoutTitle: 'third' }));
    await markPendingWorkoutsSynced(sent, { a: V2 });
    expect(await stored()).toBe('live pending_update third v2');
    const again = await push();
    expect(again.updated).toMatchObject([{ versionToken: V2, updatedAt: V2 }]);
    await markPendingWorkoutsSynced(again, { a: V2 });
    expect(await stored()).toBe('live synced third v2');
  });

  test('does not undo what was deleted, or brought back, meanwhile', async () => {
    await saveLocalWorkout(log({ workoutTitle: 'a' }));
    await saveLocalWorkout(log({ workoutId: 'b', workoutTitle: 'b' }));
    await markLocalWorkoutDeleted('b');
    const sent = await push();
    await markLocalWorkoutDeleted('a');
    await saveLocalWorkout(log({ workoutId: 'b', workoutTitle: 'b again' }));
    await markPendingWorkoutsSynced(sent, { a: V2 });
    expect(await stored('a')).toBe('deleted pending_delete a new');
    expect(await stored('b')).toBe('live pending_update b again new');
  });
});

describe('a pull', () => {
  const synced = (workout: Workout) => () => saveLocalWorkout(workout, { syncStatus: 'synced' });
  const edited =
    (workout: Workout, minutesAgo = 0, serverUpdatedAt = V1) =>
    async () => {
      await synced({ ...workout, workoutTitle: 'before', serverUpdatedAt })();
      surroundings.now = () => NOW - minutesAgo * MINUTE;
      await saveLocalWorkout(workout);
      surroundings.now = () => NOW;
    };
  const mine = { workoutTitle: 'mine' };
  const template: Workout = { workoutId: 'a', workoutType: 'Template', ...mine };

  test.each<[string, () => Promise<unknown>, Workout, string]>([
    ['a new row', async () => undefined, finished(), 'live synced theirs v2'],
    ['a synced row', synced(finished(mine)), finished(), 'live synced theirs v2'],
    ['an edited template', edited(template), template, 'live pending_update mine v2'],
    ['a log renamed here', edited(log(mine), 29), finished(), 'live pending_update theirs v2'],
    ['a log left behind', edited(log(mine), 31), finished(), 'live pending_update theirs v2'],
    ['an edit made on top of it', edited(log(mine), 31, V2), finished(), 'live pending_update mine v2'],
    ['a log left behind, with an open one', edited(log(mine), 31), log(), 'live pending_update mine v2'],
    ['an empty log', edited(log({ ...mine, workoutData: [] })), finished(), 'live pending_update theirs v2'],
    ['an unsent finish', edited(finished(mine), 99), finished(), 'live pending_update mine v2'],
    [
      'an unsent deletion',
      async () => {
        await synced(finished({ ...mine, serverUpdatedAt: V1 }))();
        await markLocalWorkoutDeleted('a');
      },
      finished(),
      'deleted pending_delete mine v1',
    ],
  ])('over %s', async (_, before, pulled, expected) => {
    await before();
    await pull({ ...pulled, workoutTitle: 'theirs', serverUpdatedAt: V1, syncAction: 'start' });
    expect(await stored()).toBe(expected);
  });

  test.each([29, 31])(
    'joins what was ticked here %i minutes ago with a finish of another device',
    async (minutes) => {
      const lunge = [...done, { exerciseCode: 'LUNGE', exerciseData: [{ setCompleted: true }] }];
      await synced(log({ serverUpdatedAt: V1 }))();
      surroundings.now = () => NOW - minutes * MINUTE;
      await saveLocalWorkout(log({ workoutData: lunge }));
      surroundings.now = () => NOW;
      await pull(finished({ workoutTitle: 'theirs' }));
      expect(await stored()).toBe('live pending_update theirs v2');
      expect(await getLocalWorkoutById('a')).toMatchObject({ workoutLogEndedAt: V2, workoutData: lunge });
    },
  );

  test('goes on from the version that an edit made during a push builds on', async () => {
    await synced(log({ serverUpdatedAt: iso(NOW - 999 * MINUTE) }))();
    const open = [{ exerciseCode: 'SQUAT', exerciseData: [{ setCompleted: false }] }];
    await saveLocalWorkout(log({ workoutTitle: 'sent' }));
    const sent = await getPendingWorkoutSyncChanges();
    await saveLocalWorkout(log({ workoutTitle: 'sent', workoutData: open }));
    await markPendingWorkoutsSynced(sent, { a: V1 });
    await pull(log({ workoutTitle: 'sent', workoutDescription: 'theirs' }));
    expect(await getLocalWorkoutById('a')).toMatchObject({ workoutData: open, workoutDescription: 'theirs' });
  });

  test.each<[string, () => Promise<unknown>, string]>([
    ['a synced row', synced(log(mine)), 'deleted synced'],
    ['an edited template', edited(template), 'deleted synced'],
    ['an unsent open log', edited(log({ ...mine, workoutData: [] }), 99), 'live pending_update'],
    ['an unsent finish', edited(finished(mine)), 'live pending_update'],
    [
      'an unsent finish of a few words',
      edited(finished({ ...mine, workoutData: [] })),
      'live pending_update',
    ],
    ['an unsent empty finish', edited(finished({ workoutData: [] })), 'deleted synced'],
  ])('of a deletion, over %s', async (_, before, expected) => {
    await before();
    await applyPulledWorkouts({ deleted: ['a', 'unknown'] });
    expect(await stored()).toContain(expected);
    expect(await stored('unknown')).toBe('none');
  });

  test('a log begun elsewhere replaces the empty ones begun here before it', async () => {
    const begin = (workoutId: string, hour: number, workoutData: Workout['workoutData'] = []) =>
      log({ workoutId, workoutTitle: '', workoutData, workoutLogStartedAt: iso(NOW + hour * 60 * MINUTE) });
    await saveLocalWorkout(begin('before', 1));
    await saveLocalWorkout(begin('with sets', 1, done));
    await saveLocalWorkout(begin('after', 3));
    await pull(begin('theirs', 2));
    expect(await stored('before')).toMatch(/^deleted pending_delete/);
    expect(await stored('with sets')).toMatch(/^live/);
    expect(await stored('after')).toMatch(/^live/);
  });
});

describe('maintenance', () => {
  test('of duplicate rows the last change stays', async () => {
    const rows = database.get('workouts');
    const twin = (updatedAt: string, status: 'synced' | 'pending_update') =>
      rows.prepareCreate(hydrateWorkoutRow(finished({ workoutTitle: status, updatedAt }), status));
    await database.write(() => database.batch([twin(V2, 'pending_update'), twin(V1, 'synced')]));
    expect(await deduplicateLocalWorkouts()).toBe(1);
    expect(await stored()).toContain('pending_update');
    expect(await deduplicateLocalWorkouts()).toBe(0);
  });

  test('an empty finished log is discarded, one that does not read is kept', async () => {
    const empty = { workoutData: [], workoutTitle: null };
    await saveLocalWorkout(finished({ workoutId: 'sent', ...empty }), { syncStatus: 'synced' });
    await saveLocalWorkout(finished({ workoutId: 'unsent', ...empty }));
    await saveLocalWorkout(finished({ workoutId: 'broken', ...empty }));
    await saveLocalWorkout(finished());
    await database.write(() =>
      database.execute(`UPDATE workouts SET payload = '{"workoutData": [' WHERE workout_id = 'broken'`),
    );
    expect(await discardEmptyCompletedLocalWorkouts({ onlyPending: true })).toBe(1);
    expect(await discardEmptyCompletedLocalWorkouts()).toBe(1);
    expect((await getPendingWorkoutSyncChanges()).deleted.toSorted()).toEqual(['sent', 'unsent']);
  });

  test('an open log that stayed empty leaves the push queue', async () => {
    await saveLocalWorkout(log({ workoutData: [], workoutTitle: 'left' }));
    await saveLocalWorkout(log({ workoutId: 'started', workoutData: [] }), { syncAction: 'start' });
    expect(await clearEmptyActiveNoopWorkoutSyncRows()).toBe(0);
    surroundings.now = () => NOW + 24 * 60 * MINUTE;
    expect(await clearEmptyActiveNoopWorkoutSyncRows()).toBe(1);
    expect(await stored()).toContain('deleted pending_delete left');
  });

  test('a finished log that waits for days is reported once', async () => {
    const capture = vi.spyOn(reporter, 'captureMessage').mockReturnValue();
    await saveLocalWorkout(finished());
    await saveLocalWorkout(finished({ workoutId: 'empty', workoutData: [] }));
    await reportStaleUnsyncedCompletedWorkouts();
    expect(capture).not.toHaveBeenCalled();
    const later = NOW + 3 * 24 * 60 * MINUTE;
    await reportStaleUnsyncedCompletedWorkouts(later);
    await reportStaleUnsyncedCompletedWorkouts(later);
    expect(capture).toHaveBeenCalledExactlyOnceWith(
      'Workout sync: workout_completed_unsynced_stale (a)',
      expect.objectContaining({ level: 'error' }),
    );
  });
});
