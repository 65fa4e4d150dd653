import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './harness.ts';

const button = (app: Page, name: string) => app.getByRole('button', { name, exact: true });
const isThere = (app: Page, exercise: string) =>
  app.getByRole('tab', { name: exercise, exact: true }).count();

test('people say which workout they want, start it, and change it in the middle by a sentence', async ({
  signedIn: app,
}) => {
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await button(app, 'Describe your workout').click();
  await button(app, 'Make the workout').click();
  await app.getByText('Describe the workout you want').waitFor();
  await app
    .getByRole('textbox', { name: 'Describe your workout' })
    .fill('30 minutes with front squats and lunges, no warm-up');
  await button(app, 'Make the workout').click();
  await button(app, 'Start workout').click();
  await expect.poll(() => isThere(app, 'Dumbbell Lunge')).toBe(1);

  await button(app, 'Log set 1').click();
  const done = app.getByRole('checkbox', { name: 'Done, Set 1', checked: true }).first();
  await done.waitFor();
  await button(app, 'Workout menu').click();
  await button(app, 'Say what to change').click();
  await app.getByRole('textbox', { name: 'What should be different?' }).fill('swap the lunges for step-ups');
  await button(app, 'Change the workout').click();
  await expect.poll(() => isThere(app, 'Dumbbell Step-Up')).toBe(1);
  expect(await isThere(app, 'Dumbbell Lunge')).toBe(0);
  await done.waitFor();

  // The answer comes when they have left, and closes nothing that they opened since.
  const heard = Promise.withResolvers<void>();
  await app.route('**/workouts/generate', async (route) => {
    await heard.promise;
    await route.continue();
  });
  const ask = async () => {
    await button(app, 'Workout menu').click();
    await button(app, 'Say what to change').click();
  };
  const wish = app.getByRole('textbox', { name: 'What should be different?' });
  await ask();
  await wish.fill('my knee hurts');
  await button(app, 'Change the workout').click();
  await wish.waitFor({ state: 'hidden' });
  await app.goBack();
  await ask();
  await wish.fill('shorter');
  heard.resolve();
  await app.getByText('Without what strains the knee.', { exact: true }).waitFor();
  expect(await wish.inputValue()).toBe('shorter');
});
