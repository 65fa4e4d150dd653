import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './harness.ts';
import { signUp } from './signUp.ts';

const button = (app: Page, name: string) => app.getByRole('button', { name, exact: true }).last();

/** The name at the top of the list, whose rows lie in any order in the page. */
const firstExercise = (app: Page) =>
  app.getByRole('checkbox').evaluateAll((rows) => {
    const places = rows.map((row) => ({ top: row.getBoundingClientRect().top, row }));
    const [first] = places.sort((a, b) => a.top - b.top);
    return (first?.row as HTMLElement | undefined)?.innerText.split('\n')[0];
  });

test('the catalogue arrives by itself and is searched, browsed and read offline; favourites and own exercises are kept', async ({
  app,
  phone,
  server,
}) => {
  await signUp(app, server, 'mia');
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await button(app, 'Start an empty workout').click();
  await app.getByRole('checkbox', { name: 'Barbell Squat' }).first().waitFor();

  await phone.setOffline(true);
  const search = app.getByRole('textbox', { name: 'Search exercises' });
  for (const [typed, found] of [
    ['pullups', 'Pull-Up'],
    ['press bench', 'Barbell Bench Press'],
    ['bnech pres', 'Barbell Bench Press'],
    ['dumbell curls', 'Dumbbell Biceps Curl'],
    ['rdl', 'Barbell Romanian Deadlift'],
  ] as const) {
    await search.fill(typed);
    await expect.poll(() => firstExercise(app), { message: typed }).toBe(found);
  }

  await button(app, 'Muscles').click();
  await button(app, 'Calves & Shins').click();
  await button(app, 'Calves').click();
  await button(app, 'About Standing Calf Raise').click();
  await app.getByRole('heading', { name: 'How to do it' }).waitFor();

  await phone.setOffline(false);
  await button(app, 'Add to favorites').click();
  await button(app, 'Remove from favorites').waitFor();
  await button(app, 'Go back').click();

  await search.fill('Zercher Carry');
  await button(app, 'Create exercise').click();
  await app.getByRole('radio', { name: 'Weight & Time' }).click();
  await app.getByRole('checkbox', { name: 'Core' }).click();
  await button(app, 'Create exercise').click();
  await button(app, 'OK').click();
  await app.getByRole('checkbox', { name: 'Zercher Carry' }).click();
  await button(app, 'Add 1').click();
  await app.getByText('Zercher Carry').first().waitFor();

  await app.goto(`${server.url}/e/BARBELL.SQUAT`);
  await app.getByRole('heading', { name: 'Barbell Squat' }).first().waitFor();
});
