import { expect } from 'vitest';
import { test } from './harness.ts';
import { isHitBySecondTap } from './isHitBySecondTap.ts';

test('whoever steers by voice or with keys can lock, unlock and end a run, and nothing below the lock', async ({
  signedIn: app,
  phone,
}) => {
  await phone.grantPermissions(['geolocation']);
  const button = (name: string) => app.getByRole('button', { name, exact: true });
  await app.getByRole('tab', { name: 'Train' }).click();
  await app.getByRole('tab', { name: 'Cardio' }).click();
  await button('Record').click();
  await button('Run').click();
  const stand = () => phone.setGeolocation({ latitude: 48.137, longitude: 11.575, accuracy: 5 });
  await expect.poll(async () => (await stand(), app.getByText('GPS Strong').isVisible())).toBe(true);
  await button('Start').click();

  await button('Lock the screen').click();
  const focused = () => app.evaluate(() => document.activeElement?.getAttribute('aria-label'));
  await expect.poll(focused).toBe('Hold to unlock');
  for (let step = 0; step < 3; step += 1) {
    await app.keyboard.press('Tab');
    expect([null, 'Hold to unlock']).toContain(await focused());
  }
  await app.keyboard.press('Escape');
  for (let touches = 0; touches < 3; touches += 1) await button('Hold to unlock').click(); // as rain and pockets do
  expect(await button('Unlock').count()).toBe(0);
  await button('Hold to unlock').dispatchEvent('click'); // as assistive technology presses
  await button('Unlock').click();

  await button('Pause').click();
  // A hand that trembles can't stay there, so it is asked as well.
  for (let tries = 0; tries < 3; tries += 1) await button('Hold to finish').click();
  await button('Cancel').click();
  await button('Hold to finish').dispatchEvent('click');
  // Nobody else comes to see a run because the finger that ended it met the switch.
  expect(await button('Finish').evaluate(isHitBySecondTap, '[role=switch]')).toBe(false);
  await app.getByRole('textbox', { name: 'Title' }).waitFor();
});

test('people who hear the app are told of a logged set, of what a search has found and of a new page', async ({
  signedIn: app,
}) => {
  const button = (name: string) => app.getByRole('button', { name, exact: true }).first();
  const isSaid = (text: string | RegExp) =>
    expect.poll(() => app.locator('#announcements').textContent()).toMatch(text);
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await button('Start Full Body').click();
  await button('Weight, Set 1').click();
  await app.keyboard.type('60');
  await isSaid('60');
  await button('Close keyboard').click();
  await button('Log set 1').press('Enter');
  await isSaid(/^Set 1 logged, rest .*(seconds|minutes?|half)$/);
  // What stands in the button's place has its focus.
  await expect
    .poll(() => app.evaluate(() => document.activeElement?.getAttribute('aria-label')))
    .toBe('Rest');
  await app.keyboard.press('Tab');
  await app.keyboard.press('Tab');
  await app.keyboard.press('Tab');
  await app.keyboard.press('Enter');
  await button('Log set 2').waitFor();
  await expect.poll(() => app.evaluate(() => document.activeElement?.textContent)).toMatch(/Log set 2$/);

  await app.getByRole('tab', { name: 'Fuel', exact: true }).click();
  await button('Add to Breakfast').click();
  await app.getByPlaceholder('Search foods').fill('banana');
  await isSaid(/^First result: Banana/);
  await button('Add Banana').waitFor();
  await app.getByText('Banana', { exact: true }).first().click();
  await isSaid('Banana');
});

test('people who hear the app are told what one more makes', async ({ signedIn: app, server }) => {
  const press = (name: string) => app.getByRole('button', { name, exact: true }).press('Enter');
  const isSaid = (text: RegExp) =>
    expect.poll(() => app.locator('#announcements').textContent()).toMatch(text);
  await app.getByRole('tab', { name: 'Today', exact: true }).first().click();
  await press('One more: Drink water');
  await isSaid(/^1 \/ 8 glasses today$/);

  await app.goto(`${server.url}/weight`);
  await press('Record weight');
  await press('More, Weight');
  await isSaid(/^\d+\.\d (lbs|kg)$/);
});

test('the focus stays in its place when the pressed button gives way to others', async ({
  signedIn: app,
  server,
}) => {
  await app.goto(`${server.url}/laps`);
  await app.getByRole('button', { name: 'Start', exact: true }).press('Enter');
  const focused = () => app.evaluate(() => document.activeElement?.getAttribute('aria-label'));
  await expect.poll(focused).toBe('Stop');

  // Of a stepper it is the whole control, not one of the nameless buttons in it.
  await app.goto(server.url);
  await app.getByRole('tab', { name: 'Fuel', exact: true }).click();
  await app.getByRole('button', { name: 'Add to Breakfast' }).click();
  await app.getByPlaceholder('Search foods').fill('banana');
  await app.getByRole('button', { name: 'Add Banana', exact: true }).press('Enter');
  await expect.poll(focused).toBe('Banana');
});

test('the chat takes the keyboard from what it covers, and steps back with the Escape key', async ({
  signedIn: app,
}) => {
  const isFocused = (text: RegExp) =>
    expect
      .poll(() =>
        app.evaluate(() => {
          const at = document.activeElement;
          return `${at?.role}: ${at?.ariaLabel ?? at?.textContent}`;
        }),
      )
      .toMatch(text);
  await app.getByRole('button', { name: 'Messages' }).press('Enter');
  await isFocused(/^dialog: Messages$/);
  await app.locator('[inert]').getByRole('button', { name: 'Add to the list' }).waitFor();

  await app.getByRole('button', { name: /^Ziv/ }).press('Enter');
  await app.getByRole('button', { name: 'Go back' }).press('Escape');
  await isFocused(/^button: Ziv/);
  await app.keyboard.press('Escape');
  await app.getByRole('dialog', { name: 'Messages' }).waitFor({ state: 'hidden' });
});
