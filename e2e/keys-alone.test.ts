import { expect } from 'vitest';
import { test } from './harness.ts';

test('with keys alone a set is typed and opened again, and a scrolled list is walked, left and come back to', async ({
  signedIn: app,
  server,
}) => {
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await app.getByRole('button', { name: 'Start Full Body' }).press('Enter');
  await app.getByRole('button', { name: 'Weight, Set 1' }).press('Enter');
  const drawnKeys = app.getByTestId('corvanta-keyboard');
  await drawnKeys.waitFor();
  for (const key of ['6', '0', 'Tab', '5', 'Escape']) await app.keyboard.press(key);
  await drawnKeys.waitFor({ state: 'detached' });
  await app.getByRole('button', { name: 'Weight, Set 1', description: '60' }).waitFor();
  const tick = (checked: boolean) => app.getByRole('checkbox', { name: 'Done, Set 1', checked }).waitFor();
  await tick(true);
  // The focus has followed into the last field, beside which the tick stands.
  await app.keyboard.press('Tab');
  await app.keyboard.press('Space');
  await tick(false);

  await app.goto(`${server.url}/dududaru`);
  const row = (name: string) => app.getByRole('button', { name });
  await row('Air Bike').hover();
  const scrollOn = async () => {
    await app.mouse.wheel(0, 200);
    // Rows that a busy machine draws late must not be scrolled past.
    return row('Dead Bug')
      .waitFor({ timeout: 300 })
      .then(
        () => true,
        () => false,
      );
  };
  await expect.poll(scrollOn, { timeout: 30_000 }).toBe(true);
  await row('Cobra Pose').focus();
  const names: string[] = [];
  for (let step = 0; step < 6; step++) {
    await app.keyboard.press('Tab');
    names.push(await app.locator(':focus').innerText());
  }
  expect(names).toEqual(names.toSorted());

  await app.keyboard.press('Enter');
  await app.getByRole('button', { name: 'Share exercise' }).waitFor();
  await app.getByRole('button', { name: 'Go back' }).last().press('Enter');
  await expect.poll(() => app.locator(':focus').innerText()).toBe(names.at(-1));
});
