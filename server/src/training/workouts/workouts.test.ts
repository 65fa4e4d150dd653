import { ACTIVE_LOG_IDENTIFIER } from '@corvanta/shared/src/training/workout/log/activeLogIdentifier';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { families } from '../../../../content/exercises/families.ts';
import { toExercises } from '../../../../content/exercises/toExercises.ts';
import { openCoaching } from '../../coaching/openCoaching.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { seedAccounts } from '../../seeds/seedAccounts.ts';
import { type RunningServer, start } from '../../start.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';
import { STARTER_TEMPLATES } from './starterTemplates.table.ts';
import { giveStarterTemplates } from './starterTemplates.ts';

let server: RunningServer;
beforeAll(async () => {
  server = await start();
});
afterAll(() => server.close());

test('a person reads and discards their own logs, and nobody else’s', async () => {
  const ada = signedIn(server, 'ada');
  const grace = signedIn(server, 'grace');
  const rows = openSyncRows(server.context);
  const log = (workoutId: string, day: number, isFinished: boolean) => ({
    workoutId,
    workoutType: 'Log',
    workoutLogStartedAt: `2026-01-0${day}T08:00:00Z`,
    workoutLogEndedAt: isFinished ? `2026-01-0${day}T09:00:00Z` : null,
  });
  const records = [log('old', 1, true), log('open', 3, false), log('new', 2, true)];
  for (const record of records) {
    rows.put(ada.userId, 'workouts', record.workoutId, JSON.stringify(record));
  }
  rows.put(ada.userId, 'workouts', 'plan', JSON.stringify({ workoutId: 'plan', workoutType: 'Template' }));

  const call = ({ accessToken }: typeof ada, path: string, method = 'GET') =>
    callApi(server, method, path, { accessToken });
  const idsOf = async (path: string) =>
    ((await call(ada, path)).data as { workoutId: string }[]).map(({ workoutId }) => workoutId);
  const active = `/workouts/${ACTIVE_LOG_IDENTIFIER}`;

  expect(await idsOf('/workout-logs')).toEqual(['open', 'new', 'old']);
  expect(await idsOf('/workout-logs?sortOrder=asc&pageSize=2')).toEqual(['old', 'new']);
  expect((await call(ada, '/workouts/plan')).data).toMatchObject({ workoutType: 'Template' });
  expect((await call(ada, active)).data).toMatchObject({ workoutId: 'open' });

  expect((await call(grace, '/workouts/open')).status).toBe(404);
  expect((await call(grace, '/workout-logs/open', 'DELETE')).status).toBe(404);
  expect((await call(ada, '/workout-logs/plan', 'DELETE')).status).toBe(404);
  expect((await call(ada, active.replace('workouts', 'workout-logs'), 'DELETE')).status).toBe(200);
  expect((await call(ada, '/workout-logs/old', 'DELETE')).status).toBe(200);
  expect((await call(ada, active)).status).toBe(404);
  expect(rows.find(ada.userId, 'workouts', 'open')?.isDeleted).toBe(true);
});

test('what somebody notes beside an exercise is for themselves and their coach', async () => {
  const [ada, coach, eve] = [signedIn(server, 'ann'), signedIn(server, 'cora'), signedIn(server, 'eve')];
  inTransaction(server.context, () => {
    const { relationships, accept } = openCoaching(server.context);
    relationships.saveCoach(coach.userId, 'cora', null);
    accept(relationships.ask(coach.userId, ada.userId));
  });
  const workoutData = [{ exerciseCode: 'SQUAT', exerciseNotes: 'Knee hurts' }];
  const done = { workoutType: 'Log', workoutLogEndedAt: '2026-01-02T09:00:00Z', workoutData };
  const put = (workoutId: string, workout: object) =>
    openSyncRows(server.context).put(ada.userId, 'workouts', workoutId, JSON.stringify(workout));
  put('noted', done);
  put('routine', { workoutType: 'Template', workoutData });
  const notesFor = async ({ accessToken }: typeof ada, workoutId = 'noted') => {
    const { data } = await callApi<Workout>(server, 'GET', `/workouts/${workoutId}`, { accessToken });
    return data.workoutData?.map(({ exerciseNotes }) => exerciseNotes);
  };
  expect([await notesFor(ada), await notesFor(coach)]).toEqual([['Knee hurts'], ['Knee hurts']]);
  expect([await notesFor(eve), await notesFor(eve, 'routine')]).toEqual([[undefined], ['Knee hurts']]);
});

test('nobody else reads in a battle which squad was invited to it', async () => {
  const [ada, eve] = [signedIn(server, 'abby'), signedIn(server, 'edna')];
  const battle = { roomId: 'room', version: 1, participants: [{ id: ada.userId, name: 'Ada' }] };
  const sources = { sourceSquadId: 'gym', sourceConversationId: 'chat', sourceTargetUserId: 'mia' };
  const pushupBattleResult = { ...battle, ...sources };
  const log = { workoutType: 'Log', workoutLogEndedAt: '2026-01-02T09:00:00Z', pushupBattleResult };
  openSyncRows(server.context).put(ada.userId, 'workouts', 'battle', JSON.stringify(log));
  const read = async (person: typeof ada) =>
    (await callApi<Workout>(server, 'GET', '/workouts/battle', person)).data.pushupBattleResult;
  expect([await read(ada), await read(eve)]).toEqual([pushupBattleResult, battle]);
});

test('a log starts from a template, and replaces an open one only when that is allowed', async () => {
  const mary = signedIn(server, 'mary');
  giveStarterTemplates(server.context, mary.userId);
  const rows = openSyncRows(server.context);
  const workoutsOf = (type: string) =>
    rows
      .list(mary.userId, 'workouts')
      .map(({ payload }) => JSON.parse(payload) as Workout)
      .filter(({ workoutType }) => workoutType === type);
  const start = (workoutId: string | undefined, query = '') =>
    callApi<Workout>(server, 'POST', `/workout-logs/from-workout/${workoutId}${query}`, mary);
  const [template] = workoutsOf('Template');

  const first = await start(template?.workoutId);
  expect(first.data).toMatchObject({ workoutType: 'Log', sourceWorkoutId: template?.workoutId });
  expect(await start(template?.workoutId)).toMatchObject({ status: 409, code: 'active_workout_log' });
  const second = await start(template?.workoutId, '?allowOverwrite=true');
  expect(workoutsOf('Log').map(({ workoutId }) => workoutId)).toEqual([second.data.workoutId]);

  const odd = { workoutId: 'odd', workoutType: 'Template', workoutData: {} };
  rows.put(mary.userId, 'workouts', 'odd', JSON.stringify(odd));
  expect((await start('odd')).status).toBe(400);
  expect((await start('unknown')).status).toBe(404);
});

test('starter templates name exercises of the catalogue', () => {
  const catalogue = new Set(toExercises(families, () => []).map((one) => one.exerciseCode));
  const named = STARTER_TEMPLATES.flatMap(({ exercises }) => exercises);
  expect(named.filter(([code]) => !catalogue.has(code))).toEqual([]);
});

test('accounts to try the app with come once, with the password that was asked for', async () => {
  await seedAccounts(server.context, 'a long enough password');
  await seedAccounts(server.context, 'another password');
  const signIn = (password: string) =>
    callApi<{ accessToken: string }>(server, 'POST', '/auth/login', {
      body: { identifier: 'rising', kind: 'username', password },
    });
  expect((await signIn('another password')).status).toBe(401);
  const { data: session } = await signIn('a long enough password');
  const { data } = await callApi<Workout[]>(server, 'GET', '/workout-logs?pageSize=50', session);
  const squats = data
    .flatMap((log) => log.workoutData ?? [])
    .filter((entry) => entry.exerciseCode === 'BARBELL.SQUAT')
    .map((entry) => entry.exerciseData?.[0]?.setMeasurements?.[0]?.measurementValue);
  expect(new Set(squats).size).toBe(12);
  expect(squats).toEqual(squats.toSorted((a, b) => Number(b) - Number(a)));
});
