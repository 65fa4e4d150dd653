import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { finishWorkout } from './finishWorkout.ts';
import { test } from './harness.ts';
import { placeOf, touch } from './touch.ts';

const button = (app: Page, name: string) => app.getByRole('button', { name, exact: true });
const heading = (app: Page, name: string) => app.getByRole('heading', { name, exact: true }).first();
const tick = (app: Page, name: string) => app.getByRole('checkbox', { name }).first();

async function startWorkout(app: Page) {
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await button(app, 'Start Full Body').click();
  await button(app, 'Log set 1').waitFor();
}

async function showList(app: Page) {
  await button(app, 'Change the view').click();
  await app.getByRole('radio', { name: 'List. All exercises at once' }).click();
  await button(app, 'Use list view').click();
  // The sheet still takes touches, and the view before the list shows some of the same names elsewhere.
  await app.getByRole('dialog').first().waitFor({ state: 'detached' });
  await button(app, 'Group with the exercise above').first().waitFor();
}

/** The exercises from top to bottom. */
const exercisesOf = (app: Page) =>
  app
    .getByRole('heading')
    .filter({ hasText: /^(Barbell|Dumbbell|Plank)/ })
    .allTextContents();

/** In the page, so that no busy machine makes two taps of it. */
async function doubleTap(button: Element) {
  const { left, width, bottom } = button.getBoundingClientRect();
  for (let tap = 0; tap < 2; tap += 1) {
    const touched = document.elementFromPoint(left + width * 0.8, bottom - 8);
    if (touched instanceof HTMLElement) touched.click();
    for (let frame = 0; frame < 3; frame += 1) await new Promise(requestAnimationFrame);
  }
}

test('a workout is followed set by set, then from the bench', async ({ signedIn: app }) => {
  await startWorkout(app);
  await heading(app, 'Barbell Squat').waitFor();
  // Only the first set has to be told the weight.
  await button(app, 'Log set 1').click();
  await app.getByRole('tab', { name: 'Keys' }).click();
  for (const key of ['6', '0', 'Close keyboard', 'Skip the rest']) await button(app, key).click();
  for (const number of [2, 3]) {
    // The second tap lands where the rest can be skipped by then.
    const log = button(app, `Log set ${number}`);
    await log.click({ trial: true });
    await log.evaluate(doubleTap);
    await button(app, 'Skip the rest').click();
  }
  // The next exercise comes by itself.
  await heading(app, 'Barbell Bench Press').waitFor();

  await button(app, 'Change the view').click();
  await button(app, 'Lay the phone down').click();
  for (const name of ['Weight', 'Reps']) {
    await app.getByRole('spinbutton', { name }).locator('button').last().click();
  }
  await button(app, 'Log set 1').click();
  await app.getByText('Last set 2.5 kg × 6 reps').waitFor();

  await button(app, 'Pick the phone up').click();
  await expect.poll(() => tick(app, 'Done, Set 1').isChecked()).toBe(true);
  expect(await tick(app, 'Done, Set 2').isChecked()).toBe(false);

  // The next workout begins in the hand, wherever the phone lay at the end of this one.
  for (const name of ['Workout menu', 'Add recovery', 'Sauna', 'Start']) await button(app, name).click();
  await button(app, 'Change the view').click();
  await button(app, 'Lay the phone down').click();
  await button(app, 'Pick the phone up').waitFor();
  await button(app, 'Stop').click();
  await finishWorkout(app);
  await button(app, 'Start Full Body').click();
  await tick(app, 'Done, Set 1').waitFor();
});

test('an exercise is dragged to another place, and a superset is played as a circuit', async ({
  signedIn: app,
}) => {
  await startWorkout(app);
  await showList(app);
  const finger = await touch(app);
  const squat = await placeOf(heading(app, 'Barbell Squat'));
  const from = { x: squat.x + 20, y: squat.y + 10 };
  await finger.hold(from, { x: from.x + 60, y: from.y + 90 });
  await expect
    .poll(() => exercisesOf(app))
    .toEqual(['Barbell Bench Press', 'Barbell Squat', 'Barbell Row', 'Dumbbell Shoulder Press', 'Plank']);

  await button(app, 'Group with the exercise above').first().click();
  await button(app, 'Play as a circuit').click();
  await button(app, 'Start now').click();
  await button(app, 'Done').click();
  await app.getByText('Next: Barbell Squat').waitFor();
  await button(app, 'Close the circuit').click();
  await expect.poll(() => tick(app, 'Done, Set 1').isChecked()).toBe(true);
  expect(await tick(app, 'Done, Set 2').isChecked()).toBe(false);

  // A circuit that was still played ends with its workout, though the next one's group has the same number.
  await button(app, 'Play as a circuit').click();
  await finishWorkout(app);
  await button(app, 'Start At Home').click();
  await button(app, 'Group with the exercise above').first().click();
  for (const exercise of [0, 1])
    await app.getByRole('checkbox', { name: 'Done, Set 3' }).nth(exercise).click();
  await button(app, 'Play as a circuit').click();
  await button(app, 'One more round').click();
  await app.getByText('Round 4 of 4').waitFor();
});
