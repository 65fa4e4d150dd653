import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import { findRuna } from './findRuna.ts';
import { test } from './harness.ts';

const button = (app: Page, name: string) => app.getByRole('button', { name, exact: true });

const SQUATS = {
  exerciseCode: 'BARBELL.SQUAT',
  exerciseName: 'Barbell Squat',
  exerciseData: [{ setCompleted: true, setMeasurements: [{ measurementCode: 'REPS', measurementValue: 5 }] }],
};

async function finishOneSet(app: Page, ...keys: string[]) {
  await button(app, 'Start Full Body').click();
  await button(app, 'Log set 1').click();
  for (const key of keys) await button(app, key).click();
  await app.getByRole('checkbox', { name: 'Done, Set 1', checked: true }).first().waitFor();
  await button(app, 'Finish').click();
  await app.getByRole('dialog').getByRole('button', { name: 'Finish' }).click();
}

test('a streak is celebrated once a day, and the tap that ends it presses nothing', async ({
  signedIn: app,
  server,
}) => {
  const rows = openSyncRows(server.context);
  const { userId } = findRuna(server);
  for (const ago of [1, 2, 3, 4]) {
    const end = new Date();
    end.setDate(end.getDate() - ago);
    end.setHours(12);
    const log = {
      workoutId: `day-${ago}`,
      workoutType: 'Log',
      workoutTitle: `Day ${ago}`,
      workoutLogStartedAt: new Date(end.getTime() - 3_600_000).toISOString(),
      workoutLogEndedAt: end.toISOString(),
      workoutData: [SQUATS],
    };
    rows.put(userId, 'workouts', log.workoutId, JSON.stringify(log));
  }
  await app.reload();
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await app.getByRole('tab', { name: 'History', exact: true }).click();
  await app.getByRole('link', { name: /^Day 1/ }).waitFor();
  await app.getByRole('tab', { name: 'Workout', exact: true }).click();

  await finishOneSet(app, '6', '0', 'Close keyboard');
  const skip = button(app, 'Skip celebration');
  await skip.waitFor();
  expect(await app.locator('#announcements').textContent()).toBe('5 days in a row');
  // Where "Continue" stands beneath.
  const beneath = app.getByRole('button', { name: 'Continue', exact: true, includeHidden: true });
  const place = await beneath.boundingBox();
  await app.mouse.click((place?.x ?? 0) + 20, (place?.y ?? 0) + 20);
  await skip.waitFor({ state: 'hidden' });
  const week = app.getByRole('button', { name: /5 days in a row$/ });
  await week.waitFor();
  await app.getByRole('heading', { name: 'Next time' }).waitFor();

  await app.goBack();
  await app.getByRole('tab', { name: 'Workout', exact: true }).click();
  await finishOneSet(app);
  await app.getByRole('heading', { name: 'Next time' }).waitFor();
  await app.waitForTimeout(1200); // the longest that a celebration may be late
  expect(await skip.isVisible()).toBe(false);
});
