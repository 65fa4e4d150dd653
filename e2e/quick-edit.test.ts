import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './harness.ts';

const button = (app: Page, name: string) => app.getByRole('button', { name, exact: true });
const isThere = (app: Page, exercise: string) =>
  app.getByRole('tab', { name: exercise, exact: true }).count();

test('when time runs short the rest of a workout is made anew, and what is done stays', async ({
  signedIn: app,
}) => {
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await button(app, 'Start Full Body').click();
  await button(app, 'Log set 1').click();
  for (const key of ['6', '0', 'Close keyboard']) await button(app, key).click();
  const done = app.getByRole('checkbox', { name: 'Done, Set 1', checked: true }).first();
  await done.waitFor();
  expect(await isThere(app, 'Dumbbell Shoulder Press')).toBe(1);

  await button(app, 'Workout menu').click();
  await button(app, 'Quick edit').click();
  await app.getByRole('radio', { name: '10', exact: true }).click();
  await button(app, 'Change what is left').click();
  await button(app, 'Undo').waitFor();
  await expect.poll(() => isThere(app, 'Dumbbell Shoulder Press')).toBe(0);
  expect(await isThere(app, 'Barbell Squat')).toBe(1);
  await done.waitFor();

  await button(app, 'Undo').click();
  await expect.poll(() => isThere(app, 'Dumbbell Shoulder Press')).toBe(1);
});
