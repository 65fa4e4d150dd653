import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { RunningServer } from '../server/src/start.ts';
import { finishWorkout } from './finishWorkout.ts';
import { test } from './harness.ts';
import { trainOneSet } from './trainOneSet.ts';

const button = (app: Page, name: string) => app.getByRole('button', { name, exact: true });

const finishedLogs = ({ context }: RunningServer) =>
  context.database
    .prepare("SELECT payload FROM sync_rows WHERE table_name = 'workouts' AND NOT is_deleted")
    .all()
    .map(({ payload }) => JSON.parse(String(payload)) as Workout)
    .filter(({ workoutLogEndedAt }) => workoutLogEndedAt);

test('a workout is summed up and posted without a signal, and the next one stays as private', async ({
  signedIn: app,
  phone,
  server,
}) => {
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await trainOneSet(app, '6', '0', 'Close keyboard');
  await app.waitForLoadState('networkidle');
  await phone.setOffline(true);
  await button(app, 'Finish').click();
  await app.getByRole('dialog').getByRole('button', { name: 'Finish' }).click();
  await app.getByRole('heading', { name: 'Next time' }).waitFor();
  await button(app, 'Continue').click();

  await app.getByRole('textbox', { name: 'Title' }).fill('Legs at last');
  await app.getByRole('switch', { name: 'Show in the feed' }).click();
  await button(app, 'Save workout').click();
  await button(app, 'Not now').click();
  await phone.setOffline(false);
  await expect
    .poll(() => finishedLogs(server), { timeout: 20_000 })
    .toMatchObject([{ workoutTitle: 'Legs at last', showInFeed: false }]);
  const [log] = finishedLogs(server);
  expect(log?.workoutData?.[0]?.exerciseData?.[0]?.setCompleted).toBe(true);

  // Private before anything is posted.
  await app.getByRole('tab', { name: 'Workout', exact: true }).click();
  await trainOneSet(app);
  await finishWorkout(app);
  await expect
    .poll(() => finishedLogs(server).map(({ showInFeed }) => showInFeed), { timeout: 20_000 })
    .toEqual([false, false]);
});
