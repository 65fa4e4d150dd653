/*
 * Checks which records the activity and workout exports leave in the health store, and under which
 * ids. Each test starts from an emptied store with permissions requested anew, because the second
 * test takes permissions away.
 */
import type { FitnessActivityUpsertRequest } from '@corvanta/shared/src/activity/FitnessActivity';
import { beforeEach, expect, test } from 'vitest';
import { healthStore } from '#/platform/health/health.node';
import { requestPlatformHealthPermissions } from '../access/healthAccess';
import { writeActivityToHealth } from './writeActivityToHealth';
import { writeWorkoutToHealth } from './writeWorkoutToHealth';

const START = '2026-03-10T18:00:00.000Z';
/**
 * The track has points at 0, 10, 10, 20 and 1800 seconds. The second 10 and the point at the very
 * end, 30 minutes in, are to be dropped, which leaves three. Zero energy means that no energy
 * record is expected.
 */
const run: FitnessActivityUpsertRequest = {
  activityType: 'RUN',
  activityId: 'treadmill_run',
  source: 'MANUAL',
  startedAt: START,
  endedAt: '2026-03-10T18:30:00.000Z',
  durationSeconds: 1800,
  distanceMeters: 5000,
  activeEnergyKcal: 0,
  externalId: 'run-1',
  showInFeed: false,
  routeTrack: [0, 10, 10, 20, 1800].map((elapsedSeconds) => ({
    latitude: 48,
    longitude: 11,
    elapsedSeconds,
    breakBefore: false,
  })),
};
const written = () =>
  healthStore.getRecords().map(({ recordType, metadata }) => [recordType, metadata?.clientRecordId]);

beforeEach(async () => {
  healthStore.clear();
  await requestPlatformHealthPermissions();
});

test('an activity is there once, with its way and without points that the platform refuses', async () => {
  // Both writes carry the same externalId, so the second must replace the first and not add to it.
  expect([await writeActivityToHealth(run), await writeActivityToHealth(run)]).toEqual([true, true]);
  expect(written()).toEqual([
    ['ExerciseSession', 'run-1'],
    ['Distance', 'run-1:distance'],
  ]);
  const [session] = healthStore.getRecords();
  expect(session).toMatchObject({ exerciseType: 57, exerciseRoute: { route: { length: 3 } } });
});

test('only what the person allows is written', async () => {
  const isWritable = ({ recordType }: { recordType: string }) =>
    !['Distance', 'ExerciseRoute'].includes(recordType);
  // Changes the store's own array in place. The filtered copy is built before splice empties the
  // array.
  healthStore.granted.splice(0, Infinity, ...healthStore.granted.filter(isWritable));
  expect(await writeActivityToHealth(run)).toBe(true);
  expect(written()).toEqual([['ExerciseSession', 'run-1']]);
  expect(healthStore.getRecords()[0]).not.toHaveProperty('exerciseRoute');

  healthStore.clear();
  // Without the session permission nothing is written, not even the parts that have their own
  // permission.
  healthStore.granted.length = 0;
  expect(await writeActivityToHealth(run)).toBe(false);
  // An activity that ends when it starts has no length and is turned down before permissions are
  // looked at.
  expect(await writeActivityToHealth({ ...run, endedAt: START })).toBe(false);
  expect(written()).toEqual([]);
});

test('a finished workout that is caught up after a crash is there once', async () => {
  const workout = { workoutId: 'legs', workoutLogStartedAt: START, workoutLogEndedAt: run.endedAt };
  await writeWorkoutToHealth(workout);
  await writeWorkoutToHealth(workout);
  expect(written()).toEqual([['ExerciseSession', 'legs']]);
  // The workout has no title of its own, so the default one is expected, and 70 is the number for
  // STRENGTH.
  expect(healthStore.getRecords()[0]).toMatchObject({ title: 'Corvanta Workout', exerciseType: 70 });
});
