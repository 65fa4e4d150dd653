import { afterEach, beforeEach, expect, test } from 'vitest';
import { inTransaction } from '../database/inTransaction.ts';
import { type RunningServer, start } from '../start.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { signedIn } from '../testing/signedIn.ts';

let server: RunningServer;
let userId: string;

beforeEach(async () => {
  server = await start({});
  ({ userId } = signedIn(server, 'ada'));
});
afterEach(() => server.close());

const keep = (table: 'goal_instances' | 'workouts', id: string, record: object) =>
  inTransaction(server.context, () =>
    openSyncRows(server.context).put(userId, table, id, JSON.stringify(record)),
  );

const train = (workoutId: string, day: string, minutes: number, isFinished = true) =>
  keep('workouts', workoutId, {
    workoutId,
    workoutType: 'Log',
    workoutLogStartedAt: new Date(`${day}T10:00:00`).toISOString(),
    workoutLogEndedAt: isFinished ? new Date(`${day}T11:00:00`).toISOString() : null,
    workoutLogDuration: minutes * 60,
    workoutData: [],
  });

const readDays = () => {
  const days: Record<string, number> = {};
  for (const { entryDate, value } of openSyncRows(server.context).readAll(userId, 'goal_progress'))
    days[entryDate] = (days[entryDate] ?? 0) + value / 60;
  return days;
};

test('a changed workout counts anew on its days, and other days keep their value', async () => {
  keep('goal_instances', 'g', {
    goalInstanceId: 'g',
    cadence: 'WEEKLY',
    trackingSource: 'WORKOUT',
    trackingConfig: { metric: 'DURATION_SECONDS' },
    startDate: '2026-01-01',
  });
  train('first', '2026-03-02', 30);
  train('second', '2026-03-02', 20);
  train('other', '2026-03-09', 40);
  expect(readDays()).toEqual({ '2026-03-02': 50, '2026-03-09': 40 });

  train('second', '2026-03-04', 25);
  expect(readDays()).toEqual({ '2026-03-02': 30, '2026-03-04': 25, '2026-03-09': 40 });

  train('first', '2026-03-02', 30, false);
  expect(readDays()).toEqual({ '2026-03-04': 25, '2026-03-09': 40 });
});

test('an evening workout counts once, on the day where its owner lives, and keeps it on a journey', () => {
  const { database } = server.context;
  const move = (timeZone: string) =>
    database
      .prepare("UPDATE accounts SET settings = json_set(settings, '$.timeZone', ?) WHERE user_id = ?")
      .run(timeZone, userId);
  move('America/Los_Angeles');
  keep('goal_instances', 'g', {
    goalInstanceId: 'g',
    cadence: 'WEEKLY',
    trackingSource: 'WORKOUT',
    trackingConfig: { metric: 'DURATION_SECONDS' },
    startDate: '2026-01-01',
  });
  const log = (workoutId: string, endedAt: string, minutes = 45) =>
    keep('workouts', workoutId, {
      workoutId,
      workoutType: 'Log',
      workoutLogStartedAt: new Date(Date.parse(endedAt) - 3_600_000).toISOString(),
      workoutLogEndedAt: endedAt,
      workoutLogDuration: minutes * 60,
      workoutData: [],
    });
  log('evening', '2026-03-04T04:30:00.000Z');
  expect(readDays()).toEqual({ '2026-03-03': 45 });
  // Begun before midnight, ended after it.
  log('late', '2026-03-05T08:20:00.000Z');
  expect(readDays()).toEqual({ '2026-03-03': 45, '2026-03-05': 45 });

  move('Asia/Tokyo');
  log('evening', '2026-03-04T04:30:00.000Z', 50);
  log('there', '2026-03-04T10:00:00.000Z', 20);
  expect(readDays()).toEqual({ '2026-03-03': 50, '2026-03-04': 20, '2026-03-05': 45 });
});
