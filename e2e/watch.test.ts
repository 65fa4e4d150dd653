import { expect } from 'vitest';
import { test } from './harness.ts';

test('what is pressed on the watch and on the lock screen stands in the workout', async ({
  signedIn: app,
}) => {
  await app.evaluate(() => {
    localStorage.setItem('corvanta-simulated-watch', 'on');
    localStorage.setItem('corvanta-simulated-lock-screen', 'on');
  });
  await app.reload();
  const button = (name: string) => app.getByRole('button', { name, exact: true });
  const isDone = (set: number) =>
    app
      .getByRole('checkbox', { name: `Done, Set ${set}`, checked: true })
      .first()
      .waitFor();
  await app.getByText('Watch', { exact: true }).click();
  await app.locator('details').getByText('Start Full Body').click();
  await button('Tick set').click();
  await app.getByText(/set 2$/).waitFor();
  await button('Send again').click();
  await app.getByText('{"ok":true,"reason":"duplicate"}').waitFor();
  await app.getByText('Watch', { exact: true }).click();
  await app.getByRole('tab', { name: 'Train' }).click();
  await isDone(1);

  await button('Lock').click();
  await button('Skip rest').click();
  await button('Lock').click();
  await button('Set done').click();
  await isDone(2);
  expect(await app.getByRole('checkbox', { name: 'Done, Set 3', checked: true }).count()).toBe(0);
});

test('what the watch is told to do is done, and can be taken back on the phone', async ({
  signedIn: app,
}) => {
  await app.evaluate(() => localStorage.setItem('corvanta-simulated-watch', 'on'));
  await app.reload();
  const watch = app.locator('details');
  const isDrunk = (ml: number) => watch.getByText(`${ml} ml of water`, { exact: true }).waitFor();
  await watch.getByText('Watch', { exact: true }).click();
  await watch.getByRole('button', { name: 'Drink a glass' }).click();
  await isDrunk(250);
  await watch.getByPlaceholder('Say something').fill('I drank a glass of water');
  await watch.getByRole('button', { name: 'Do this' }).click();
  await isDrunk(500);
  await app.getByRole('button', { name: 'Undo' }).click();
  await isDrunk(250);
});
