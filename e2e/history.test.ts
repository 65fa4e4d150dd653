import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { findAccount } from '../server/src/account/accounts.ts';
import type { RunningServer } from '../server/src/start.ts';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import { test, testNewPhone } from './harness.ts';

const DAY_MS = 86_400_000;
const rowsOf = ({ context }: RunningServer) => {
  const userId = findAccount(context, { column: 'user_name', value: 'runa' })?.userId ?? '';
  const rows = openSyncRows(context);
  return {
    put: (log: Workout) => rows.put(userId, 'workouts', log.workoutId ?? '', JSON.stringify(log)),
    read: (workoutId: string) => rows.read(userId, 'workouts', workoutId),
    heaviest: (exerciseCode: string) =>
      rows
        .read(userId, 'exercise_user_data', exerciseCode)
        ?.personalBestData?.personalBestMeasurements?.find((one) => one.measurementCode === 'WEIGHT')
        ?.personalBestValue,
    isShown: (workoutId: string) => {
      const row = rows.findLive(userId, 'workouts', workoutId);
      return row && (JSON.parse(row.payload) as Workout).showInFeed !== false;
    },
  };
};

const squats = (workoutId: string, workoutTitle: string, daysAgo: number): Workout => {
  const endedAt = Date.now() - daysAgo * DAY_MS;
  return {
    workoutId,
    workoutTitle,
    workoutType: 'Log',
    workoutLogStartedAt: new Date(endedAt - 3_600_000).toISOString(),
    workoutLogEndedAt: new Date(endedAt).toISOString(),
    workoutLogDuration: 3600,
    workoutData: [
      {
        exerciseCode: 'BARBELL.SQUAT',
        exerciseName: 'Barbell Squat',
        exerciseData: [true, true, false].map((setCompleted) => ({
          setCompleted,
          setMeasurements: [
            { measurementCode: 'WEIGHT', measurementValue: 100 },
            { measurementCode: 'REPS', measurementValue: 5 },
          ],
        })),
      },
    ],
  };
};

async function openHistory(app: Page) {
  await app.reload();
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await app.getByRole('tab', { name: 'History', exact: true }).click();
}

test('a past workout is found by its week, hidden from others and done again', async ({
  signedIn: app,
  phone,
  server,
}) => {
  const rows = rowsOf(server);
  rows.put(squats('now', 'Heavy squats', 0));
  rows.put(squats('before', 'Light squats', 7));
  await openHistory(app);
  await app.getByRole('heading', { name: 'Last Week' }).waitFor();
  await app.getByRole('link', { name: /^Heavy squats/ }).click();
  await app.getByText('1 EXERCISE').waitFor();
  // The set that nobody ticked was not done.
  expect(await app.getByText('100', { exact: true }).count()).toBe(2);

  const hide = async () => {
    await app.getByRole('button', { name: 'Workout options' }).last().click();
    await app.getByRole('button', { name: 'Hide from others' }).click();
  };
  await phone.setOffline(true);
  await hide();
  await app.getByRole('button', { name: /^Privacy has not been confirmed online/ }).waitFor();
  expect(rows.isShown('now')).toBe(true);
  await phone.setOffline(false);
  await expect.poll(() => rows.isShown('now'), { timeout: 20_000 }).toBe(false);

  await app.getByRole('button', { name: 'Repeat workout' }).click();
  await app.getByRole('button', { name: 'Finish', exact: true }).waitFor();
});

test('a workout of yesterday says so, also where the app was left open', async ({
  signedIn: app,
  server,
}) => {
  rowsOf(server).put(squats('now', 'Heavy squats', 0));
  await app.clock.install();
  await app.reload();
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await app.getByRole('link', { name: /^Heavy squats Today/ }).waitFor();
  await app.clock.fastForward('24:00:00');
  await app.getByRole('link', { name: /^Heavy squats Yesterday/ }).waitFor();
});

test('a wrong digit is corrected the next day without a signal, and the record that it made goes', async ({
  signedIn: app,
  phone,
  server,
}) => {
  const rows = rowsOf(server);
  const log = squats('log', 'Squats', 1);
  const [first] = log.workoutData?.[0]?.exerciseData ?? [];
  const weight = first?.setMeasurements?.[0];
  if (weight) weight.measurementValue = 1000;
  rows.put(log);
  expect(rows.heaviest('BARBELL.SQUAT')).toBe(1000);
  await openHistory(app);
  await app.getByRole('link', { name: /^Squats/ }).click();
  await app.getByRole('button', { name: 'Workout options' }).last().click();
  await app.getByRole('button', { name: 'Edit sets' }).click();
  await app.getByRole('button', { name: 'Weight, Set 1' }).waitFor();

  await phone.setOffline(true);
  await app.getByRole('button', { name: 'Weight, Set 1' }).click();
  await app.keyboard.type('105');
  await app.getByRole('checkbox', { name: 'Done, Set 3' }).click();
  const save = app.getByRole('button', { name: 'Save', exact: true });
  await save.click();
  await save.waitFor({ state: 'detached' });
  await app
    .getByText(/^1,525/)
    .first()
    .waitFor(); // five times 105, 100 and 100

  await phone.setOffline(false);
  await expect.poll(() => rows.heaviest('BARBELL.SQUAT'), { timeout: 20_000 }).toBe(105);
  const { workoutLogStartedAt, workoutLogEndedAt, workoutLogDuration } = log;
  expect(rows.read('log')).toMatchObject({ workoutLogStartedAt, workoutLogEndedAt, workoutLogDuration });
});

test('the statistics count what was done, and the browser goes back from them and from a sheet', async ({
  signedIn: app,
  server,
}) => {
  const rows = rowsOf(server);
  for (const daysAgo of [0, 2, 4]) rows.put(squats(`log-${daysAgo}`, 'Squats', daysAgo));
  await openHistory(app);
  await app.getByRole('button', { name: 'Statistics' }).click();
  await app.getByRole('tab', { name: 'Workouts, 3' }).waitFor();
  await app.getByRole('tab', { name: 'Volume, 3,000 kg' }).waitFor();
  await app.getByRole('tab', { name: 'Sets, 6' }).waitFor();
  await app.getByRole('button', { name: /^Chest: 0 of \d+ sets a week/ }).waitFor();

  await app.goBack();
  await app.getByRole('button', { name: 'Calendar' }).click();
  const sheet = app.getByRole('dialog', { name: 'Calendar' });
  await sheet.waitFor();
  await app.goBack();
  await sheet.waitFor({ state: 'detached' });
  await app.getByRole('button', { name: 'Calendar' }).waitFor();
});

testNewPhone('a screen that was never opened opens without a signal', async ({ signedIn: app, phone }) => {
  await app.waitForFunction(() => localStorage.getItem('code-at-hand'));
  await openHistory(app);
  await phone.setOffline(true);
  await app.getByRole('button', { name: 'Import' }).click();
  await app.getByRole('button', { name: 'Choose a file' }).waitFor();
});
