import { expect } from 'vitest';
import { test, testNewPhone } from './harness.ts';
import { MENU_CODE, menuTitle, openHiddenMenu } from './openHiddenMenu.ts';
import { openOwnSettings } from './openOwnSettings.ts';

test('four digits open the menu, unless they are logged, and no link does', async ({
  signedIn: app,
  server,
}) => {
  await openHiddenMenu(app);
  await app.goto(`${server.url}/DebugMenu`);
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await openHiddenMenu(app);
  await app.getByRole('button', { name: 'Go back' }).click();

  await app.getByRole('button', { name: 'Start Full Body' }).click();
  await app.getByRole('button', { name: 'Weight, Set 1' }).click();
  await app.getByTestId('corvanta-keyboard').waitFor();
  for (const key of ['5', '0', 'Tab', '9', 'Tab', '3', '8', 'Escape']) await app.keyboard.press(key);
  await app.getByRole('button', { name: 'Weight, Set 2', description: '38' }).waitFor();
  expect(await menuTitle(app).isVisible()).toBe(false);
});

test('a device that is set back is filled again by its next start', async ({ signedIn: app }) => {
  await openOwnSettings(app);
  for (let tap = 0; tap < 5; tap++) await app.getByText(/^Version /).click();
  for (const digit of MENU_CODE) await app.getByRole('button', { name: digit, exact: true }).click();
  await app.getByRole('button', { name: /^Training/ }).click();
  await app.getByRole('button', { name: /^Exercise sync/ }).click();
  await app.getByRole('button', { name: 'Complete reset' }).click();
  await app.getByRole('button', { name: 'Reset', exact: true }).click();
  await app.getByText(/^Complete reset done/).waitFor();
  await app.getByText('No rows in the local DB yet.').waitFor();
  await app.reload();
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await app.getByRole('button', { name: 'Start Full Body' }).waitFor();
});

testNewPhone('whoever can’t sign in finds the menu, too', async ({ app }) => {
  await openHiddenMenu(app);
  await app.getByRole('button', { name: /^Device/ }).click();
  await app.getByText('Nobody').waitFor();
});
