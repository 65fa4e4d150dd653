import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { callApi } from '../server/src/testing/callApi.ts';
import { findRuna } from './findRuna.ts';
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

test('workouts are made for what one’s own gym has, also if it couldn’t be read at once', async ({
  signedIn: app,
  server,
}) => {
  const { accessToken } = findRuna(server);
  const add = (path: string, body?: object) =>
    callApi<{ gymLocationId: string }>(server, 'POST', `/gym-locations${path}`, { accessToken, body });
  const { data: place } = await add('', { locationName: 'Oak Gym' });
  await add(`/${place.gymLocationId}/join`);
  let isReachable = false;
  await app.route('**/gym-locations/*/equipment', (route) =>
    isReachable ? route.fulfill({ json: { data: ['KETTLEBELLS'] } }) : route.abort(),
  );
  await app.reload();
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await app.getByText(/^About \d+ minutes$/).click();
  await button(app, 'Change the choices').click();
  const gym = app.getByRole('radio', { name: 'Oak Gym', exact: true });
  await gym.click();
  await app.getByText('What this gym has could not be read').first().waitFor();

  isReachable = true;
  await button(app, 'Make the workout').click();
  const exercises = app.getByRole('button').filter({ hasText: ' × ' });
  await exercises.first().waitFor();
  const names = (await exercises.allInnerTexts()).join();
  expect(names).toMatch(/Kettlebell|Goblet|Gorilla/);
  expect(names).not.toMatch(/Barbell|Dumbbell|Machine|Cable/);

  await button(app, 'Start workout').click();
  await button(app, 'Workout menu').click();
  await button(app, 'Quick edit').click();
  await expect.poll(() => gym.isChecked()).toBe(true);
  await app.getByRole('radio', { name: 'Nothing', exact: true }).click();
  const isRead = app.waitForResponse(/\/equipment$/);
  await gym.click();
  await isRead;
  await expect.poll(() => gym.isChecked()).toBe(true);
});
