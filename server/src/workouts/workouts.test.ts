import { afterAll, beforeAll, expect, test } from 'vitest';
import { type RunningServer, start } from '../start.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { signedIn } from '../testing/signedIn.ts';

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

  const call = async ({ accessToken }: typeof ada, path: string, method = 'GET') => {
    const headers = { Authorization: `Bearer ${accessToken}` };
    const response = await fetch(`${server.url}/api${path}`, { method, headers });
    const { data } = (await response.json()) as { data?: unknown };
    return { status: response.status, data };
  };
  const idsOf = async (path: string) =>
    ((await call(ada, path)).data as { workoutId: string }[]).map(({ workoutId }) => workoutId);
  const active = '/workouts/00000000-0000-0000-0000-000000000000';

  expect(await idsOf('/workout-logs')).toEqual(['open', 'new', 'old']);
  expect(await idsOf('/workout-logs?sortOrder=asc&pageSize=2')).toEqual(['old', 'new']);
  expect((await call(ada, '/workouts/plan')).data).toMatchObject({ workoutType: 'Template' });
  expect((await call(ada, active)).data).toMatchObject({ workoutId: 'open' });

  expect((await call(grace, '/workouts/open')).status).toBe(404);
  expect((await call(grace, '/workout-logs/open', 'DELETE')).status).toBe(404);
  expect((await call(ada, '/workout-logs/plan', 'DELETE')).status).toBe(404);
  expect((await call(ada, '/workout-logs/open', 'DELETE')).status).toBe(200);
  expect((await call(ada, active)).status).toBe(404);
  expect(rows.find(ada.userId, 'workouts', 'open')?.isDeleted).toBe(true);
});
