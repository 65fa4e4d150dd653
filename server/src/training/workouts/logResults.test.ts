import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import type { Claps, FeedClap } from '@corvanta/shared/src/reactions/Claps';
import type { SyncResponse } from '@corvanta/shared/src/sync/protocol';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type RunningServer, start } from '../../start.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';

type Person = ReturnType<typeof signedIn>;

let server: RunningServer;
let mia: Person;
let leo: Person;

beforeEach(async () => {
  server = await start();
  mia = signedIn(server, 'mia');
  leo = signedIn(server, 'leo');
});
afterEach(() => server.close());

const call = <Data>(method: string, path: string, { accessToken }: Person, body?: object) =>
  callApi<Data>(server, method, path, { accessToken, body });

const squats = (workoutId: string, day: number, weight: number, more: Workout = {}): Workout => ({
  workoutId,
  workoutType: 'Log',
  workoutLogEndedAt: `2026-03-0${day}T10:00:00.000Z`,
  workoutLogDuration: 1800,
  workoutData: [
    {
      exerciseCode: 'BARBELL.SQUAT',
      exerciseData: [true, false].map((setCompleted) => ({
        setCompleted,
        setMeasurements: [
          { measurementCode: 'WEIGHT', measurementValue: weight },
          { measurementCode: 'REPS', measurementValue: 5 },
        ],
      })),
    },
  ],
  ...more,
});

let pulledUntil: string | null = null;

/** Sends workouts as a device does, and gives those that it hears of in the same run, by id. */
async function sync(workouts: Workout[], deleted: string[] = []) {
  const updated = workouts.map((workout) => ({
    workoutId: workout.workoutId ?? '',
    versionToken: null,
    payloadJson: JSON.stringify(workout),
  }));
  const changes = { workouts: { created: [], updated, deleted } };
  const { data } = await call<SyncResponse>('POST', '/sync', mia, {
    changes,
    pull: true,
    lastPulledAt: pulledUntil,
  });
  pulledUntil = new Date(data.timestamp).toISOString();
  const heard = (data.changes.workouts?.updated ?? []).map(
    ({ payloadJson }) => JSON.parse(payloadJson ?? '') as Workout,
  );
  return { data, logs: Object.fromEntries(heard.map((log) => [log.workoutId, log])) };
}
const weightRecord = (log: Workout | undefined) =>
  log?.workoutAchievements?.find(({ achievementType }) => achievementType === 'PERSONAL_BEST_WEIGHT');

beforeEach(() => {
  pulledUntil = null;
});

test('a finished log comes back with its records, sums and muscles', async () => {
  const { logs } = await sync([squats('second', 2, 110), squats('first', 1, 100)]);
  expect(logs.first?.workoutAchievements).toEqual([]);
  expect(weightRecord(logs.second)).toMatchObject({
    exerciseCode: 'BARBELL.SQUAT',
    newValue: 110,
    previousValue: 100,
    setNumber: 1,
  });
  expect(logs.second).toMatchObject({
    workoutSummary: {
      exerciseCount: 1,
      totalSets: 1,
      totalReps: 5,
      totalVolume: 550,
      estimatedDuration: 1800,
    },
    muscleUsage: expect.arrayContaining([expect.objectContaining({ isPrimary: true })]) as unknown,
  });
});

test('what the server adds is no part of the device’s record', async () => {
  const { logs, data } = await sync([squats('first', 1, 100)]);
  const version = data.acknowledgements.workouts?.versionTokens?.first;
  const repeated = await sync([{ ...logs.first, workoutSummary: { totalVolume: 1e9 } }]);
  expect(repeated.data.acknowledgements.workouts?.versionTokens?.first).toBe(version);
  expect(repeated.logs).toEqual({});

  const edited = await sync([{ ...logs.first, workoutTitle: 'Legs', workoutSummary: null }]);
  expect(edited.logs.first).toMatchObject({ workoutTitle: 'Legs', workoutSummary: { totalVolume: 500 } });
});

test('an older log that comes, changes or goes later changes what was a record', async () => {
  await sync([squats('first', 1, 100), squats('third', 3, 110)]);
  expect(weightRecord((await sync([squats('second', 2, 120)])).logs.third)).toBe(undefined);
  expect(weightRecord((await sync([squats('second', 2, 105)])).logs.third)).toMatchObject({
    previousValue: 105,
  });
  expect((await sync([squats('second', 2, 105, { workoutTitle: 'Legs' })])).logs).not.toHaveProperty('third');
  expect(weightRecord((await sync([], ['second'])).logs.third)).toMatchObject({ previousValue: 100 });
});

test('others see a finished log unless it is hidden, by id or slug', async () => {
  await sync([
    squats('shown', 1, 100, { workoutSlug: 'leg-day' }),
    squats('hidden', 2, 100, { workoutSlug: 'secret', showInFeed: false }),
    squats('open', 3, 100, { workoutLogEndedAt: null }),
  ]);
  const read = (identifier: string, reader = leo) => call<Workout>('GET', `/workouts/${identifier}`, reader);
  expect((await read('leg-day')).data).toMatchObject({
    workoutId: 'shown',
    creatorProfile: { userName: 'mia' },
    workoutSummary: { totalVolume: 500 },
  });
  const statuses = (reader: Person) =>
    Promise.all(['shown', 'hidden', 'secret', 'open'].map(async (id) => (await read(id, reader)).status));
  expect(await statuses(leo)).toEqual([200, 404, 404, 404]);
  expect(await statuses(mia)).toEqual([200, 200, 200, 200]);
  expect((await call('DELETE', '/workout-logs/shown', leo)).status).toBe(404);
  expect((await call<Workout>('POST', '/workout-logs/from-workout/shown', leo)).data).toMatchObject({
    workoutType: 'Log',
    sourceWorkoutId: 'shown',
  });
});

test('high fives are counted, capped and told of once, and reach the owner’s devices', async () => {
  await sync([squats('log', 1, 100), squats('hidden', 2, 100, { showInFeed: false })]);
  const clap = (count: unknown, id = 'log') =>
    call<Claps>('POST', `/workout-logs/${id}/clap`, leo, { count });
  expect((await clap(3)).data).toEqual({ userClaps: 3, totalClaps: 3 });
  expect((await clap(1000)).data).toEqual({ userClaps: 50, totalClaps: 50 });
  expect([(await clap(0)).status, (await clap(1, 'hidden')).status]).toEqual([400, 404]);

  expect((await sync([])).logs.log).toMatchObject({ userClaps: 0, totalClaps: 50 });
  expect((await call<FeedClap[]>('GET', '/feed/log/claps', mia)).data).toMatchObject([
    { count: 50, creatorProfile: { userName: 'leo' } },
  ]);
  const inbox = await call<{ actorCreatorProfile: PublicProfile }[]>('GET', '/notifications', mia);
  expect(inbox.data).toMatchObject([
    { notificationType: 'WorkoutLike', workoutReference: { workoutId: 'log' } },
  ]);
});

test('records that an older rule has made are worked out anew, once', async () => {
  await sync([squats('w1', 1, 100)]);
  const { database } = server.context;
  const readBest = () =>
    database
      .prepare(
        "SELECT payload ->> 'personalBestData' AS best FROM sync_rows WHERE table_name = 'exercise_user_data'",
      )
      .get()?.['best'];
  const right = readBest();
  database.exec(`
    UPDATE exercise_log_records SET records = replace(records, '100', '140');
    UPDATE exercise_month_records SET records = replace(records, '100', '140');
    DELETE FROM work_done;`);
  await sync([]);
  expect(readBest()).toBe(right);
  const parts = database.prepare('SELECT records FROM exercise_log_records').all();
  expect(JSON.stringify(parts)).not.toContain('140');
});
