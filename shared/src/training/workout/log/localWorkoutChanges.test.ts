import { expect, test } from 'vitest';
import {
  markActiveWorkoutsDeletedLocallyAndSync,
  markWorkoutDeletedLocallyAndSync,
  persistWorkoutTemplateCreateLocally,
} from './localWorkoutChanges.ts';
import type { Workout } from '../Workout.ts';

/** A local database that tells what was asked of it. */
function localWorkouts({ activeIds = [], failingId }: { activeIds?: string[]; failingId?: string } = {}) {
  const calls: string[] = [];
  return {
    calls,
    queryLocalWorkouts: async () => activeIds.map((workoutId): Workout => ({ workoutId })),
    markLocalWorkoutDeleted: async (id: string) => {
      if (id === failingId) throw new Error('disk full');
      calls.push(`delete ${id}`);
    },
    saveLocalWorkout: async (workout: Workout, { syncStatus }: { syncStatus: string }) => {
      calls.push(`save ${workout.workoutId} ${syncStatus}`);
    },
    syncDatabase: async () => {
      calls.push('sync');
      throw new Error('offline');
    },
  };
}

test('deleting a workout marks it and asks for a sync whose failure is nobody’s', async () => {
  const local = localWorkouts();
  expect(await markWorkoutDeletedLocallyAndSync(' a ', local)).toBe(true);
  expect(await markWorkoutDeletedLocallyAndSync('  ', local)).toBe(false);
  expect(await markWorkoutDeletedLocallyAndSync('a', { syncDatabase: local.syncDatabase })).toBe(false);
  expect(local.calls).toEqual(['delete a', 'sync']);
});

test('discarding marks each open log once and tells which failed', async () => {
  const local = localWorkouts({ activeIds: ['a', 'b', 'c'], failingId: 'b' });
  const result = await markActiveWorkoutsDeletedLocallyAndSync({ workoutLogId: ' a ' }, local);
  expect(result).toEqual({ markedIds: ['a', 'c'], failedIds: ['b'] });
  expect(local.calls).toEqual(['delete a', 'delete c', 'sync']);
});

test('discarding leaves what is logged in another open workout', async () => {
  const local = localWorkouts();
  const logged = { workoutId: 'b', workoutData: [{ exerciseData: [{ setCompleted: true }] }] };
  const queryLocalWorkouts = async () => [{ workoutId: 'a' }, logged, { workoutId: 'c' }];
  await markActiveWorkoutsDeletedLocallyAndSync({ workoutLogId: 'a' }, { ...local, queryLocalWorkouts });
  expect(local.calls).toEqual(['delete a', 'delete c', 'sync']);
});

test('discarding goes on without the list of open logs, and reports all when it cannot mark', async () => {
  const local = { ...localWorkouts(), queryLocalWorkouts: () => Promise.reject(new Error('locked')) };
  expect(await markActiveWorkoutsDeletedLocallyAndSync({}, local)).toEqual({ markedIds: [], failedIds: [] });
  expect(local.calls).toEqual([]);
  expect(await markActiveWorkoutsDeletedLocallyAndSync({ workoutLogId: 'a' }, {})).toEqual({
    markedIds: [],
    failedIds: ['a'],
  });
});

test('a template is stored to be created on the server, unless there is no exercise in it', async () => {
  const local = localWorkouts();
  const record = { workoutId: 'new', nowMs: Date.UTC(2026, 0, 5) };
  const workoutData = [{ exerciseCode: 'SQUAT' }];
  const stored = await persistWorkoutTemplateCreateLocally(
    { workoutTitle: 'Legs', workoutData },
    record,
    local,
  );
  expect(stored).toMatchObject({
    workoutId: 'new',
    workoutType: 'Template',
    workoutTitle: 'Legs',
    workoutBackgroundImage: null,
    updatedAt: '2026-01-05T00:00:00.000Z',
  });
  const note = { workoutData: [{ workoutDataType: 'Callout' as const }] };
  expect(await persistWorkoutTemplateCreateLocally(note, record, local)).toBeNull();
  expect(await persistWorkoutTemplateCreateLocally({ workoutData }, record, {})).toBeNull();
  expect(local.calls).toEqual(['save new pending_create', 'sync']);
});
