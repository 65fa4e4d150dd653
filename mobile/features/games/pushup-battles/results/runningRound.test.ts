import { expect, test } from 'vitest';
import { app, server, user } from '#/lib/session/testing/eachSession';
import { signUpAs } from '#/lib/session/testing/startApp';

const START = Date.UTC(2026, 5, 1, 12);

test('what was done before the app was closed is stored at the next start', async () => {
  await signUpAs(app, server, 'mia');
  const { queryLocalWorkouts } = await import('#/db/workouts/localWorkouts');
  const { keepRunningRound, storeWaitingResults } = await import('./queueBattleResult');
  const userId = user()?.userId ?? '';
  const round = { game: 'ONE_MIN_MAX', reps: 7, startAtMs: START, endAtMs: START + 9000 } as const;
  await keepRunningRound(userId, 'alone', round);
  await keepRunningRound(userId, 'battle', { ...round, runsUntilMs: Date.now() + 60_000 }); // they may come back to it
  await storeWaitingResults();
  const logs = await queryLocalWorkouts();
  expect(logs).toHaveLength(1);
  expect(logs[0]).toMatchObject({ workoutTitle: 'Vir Ida Zod', workoutLogDuration: 9 });
});
