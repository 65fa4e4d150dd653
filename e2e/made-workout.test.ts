import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './harness.ts';

const button = (app: Page, name: string) => app.getByRole('button', { name, exact: true });
const exercisesIn = (app: Page) => app.getByRole('button').filter({ hasText: ' × ' });
const openTrain = (app: Page) => app.getByRole('tab', { name: 'Train', exact: true }).click();

test('a workout for today is made, changed and started, and its changes are not lost unasked', async ({
  signedIn: app,
}) => {
  await openTrain(app);
  const today = app.getByText(/^About \d+ minutes$/);
  await today.click();
  const exercises = exercisesIn(app);
  await exercises.first().waitFor();
  const [first = '', second = ''] = await exercises.allInnerTexts();

  await exercises.first().click();
  await button(app, 'Move down').click();
  await expect.poll(async () => (await exercises.allInnerTexts()).slice(0, 2)).toEqual([second, first]);
  await app.goBack();
  await button(app, 'Cancel').click();
  await button(app, 'Change the choices').click();
  await app.getByRole('radio', { name: '30', exact: true }).click();
  await button(app, 'Keep the one I changed').click();

  await button(app, 'Start workout').click();
  const tabs = app.getByRole('tab', { name: second.split('\n')[0] ?? '', exact: true });
  await tabs.first().waitFor();
  expect(await button(app, 'Discard').count()).toBe(0);
});

test('the same day brings the same workout after a restart', async ({ signedIn: app }) => {
  await openTrain(app);
  const readExercises = async () => {
    await app.getByText(/^About \d+ minutes$/).click();
    await exercisesIn(app).first().waitFor();
    // While its picture loads, an exercise's text begins with an icon.
    return (await exercisesIn(app).allInnerTexts()).map((text) => text.replace(/^\W+/, ''));
  };
  const before = await readExercises();
  await app.goBack();
  await app.reload();
  expect(await readExercises()).toEqual(before);
});
