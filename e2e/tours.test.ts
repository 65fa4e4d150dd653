import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './harness.ts';
import { keepSecret } from './keepSecret.ts';
import { touch } from './touch.ts';

const button = (app: Page, name: string) => app.getByRole('button', { name, exact: true });

async function finishOneSet(app: Page, ...keys: string[]) {
  await button(app, 'Log set 1').click();
  for (const key of keys) await button(app, key).click();
  await app.getByRole('checkbox', { name: 'Done, Set 1', checked: true }).first().waitFor();
  await button(app, 'Finish').click();
  await app.getByRole('dialog').getByRole('button', { name: 'Finish' }).click();
}

test('the first workout and its summary explain themselves, the next ones no more', async ({
  signedIn: app,
}) => {
  await keepSecret(app, 'cv-walkthroughs', 'on');
  await app.reload();
  const first = app.getByRole('dialog', { name: 'There is more beside this' });
  await first.waitFor();
  await app.keyboard.press('Escape');
  await first.waitFor({ state: 'detached' });
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await button(app, 'Start Full Body').click();
  await app.getByRole('dialog', { name: 'Log your sets' }).waitFor();
  await button(app, 'Got it').click();
  await finishOneSet(app, '6', '0', 'Close keyboard');
  await app.getByRole('dialog', { name: 'What it came to' }).waitFor();
  await button(app, 'Next').click();
  await button(app, 'Got it').click();
  await button(app, 'Continue').click();
  await app.getByRole('dialog', { name: 'Choose who sees it' }).waitFor();
  await button(app, 'Got it').click();
  await button(app, 'Post workout').click();
  await button(app, 'Not now').click();

  await app.getByRole('tab', { name: 'Train', exact: true }).click(); // the feed shows the post
  await app.getByRole('tab', { name: 'Workout', exact: true }).click();
  await button(app, 'Start Full Body').click();
  await button(app, 'Weight, Set 1').first().getByText('60').waitFor();
  await button(app, 'Log set 1').click();
  // The card about smart targets says the same.
  const effort = app.getByRole('dialog', { name: 'How hard was it?' });
  await effort.getByRole('button', { name: 'Got it' }).click();
  await button(app, 'Finish').click();
  await app.getByRole('dialog').getByRole('button', { name: 'Finish' }).click();
  await button(app, 'Continue').click();
  await button(app, 'Post workout').waitFor();
  expect(await app.getByRole('dialog').count()).toBe(0);
});

test('the clock goes on when sets are ticked on the watch while the first one is explained', async ({
  signedIn: app,
}) => {
  await keepSecret(app, 'cv-walkthroughs', 'on');
  await app.evaluate(() => localStorage.setItem('corvanta-simulated-watch', 'on'));
  await app.reload();
  const first = app.getByRole('dialog', { name: 'There is more beside this' });
  await first.waitFor();
  await app.keyboard.press('Escape');
  await first.waitFor({ state: 'detached' });
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await button(app, 'Start Full Body').click();
  const hint = app.getByRole('dialog', { name: 'Log your sets' });
  await hint.waitFor();
  await app.locator('details').getByText('Tick set').dispatchEvent('click'); // no dialog lies over a watch
  await hint.waitFor({ state: 'detached' });
  await button(app, 'Pause').first().waitFor();
});

test('somebody is shown how to move between workspaces, tries it, and is shown it once more when they ask', async ({
  signedIn: app,
}) => {
  await keepSecret(app, 'cv-walkthroughs', 'on');
  await app.reload();
  const dialog = (name: string) => app.getByRole('dialog', { name });
  await dialog('There is more beside this').waitFor();
  // The finger reaches what lies in the light.
  const finger = await touch(app);
  await finger.drag({ x: 300, y: 800 }, { x: 60, y: 800 });
  await dialog('Or go straight to one').waitFor();
  await button(app, 'Skip').click();
  await dialog('Or go straight to one').waitFor({ state: 'detached' });
  await app.reload();
  await app.getByRole('tablist').first().waitFor();
  await app.waitForTimeout(3000);
  expect(await dialog('There is more beside this').count()).toBe(0);

  await app.goto(`${new URL(app.url()).origin}/settings/workout`);
  await button(app, 'Show me how to move around').click();
  await dialog('There is more beside this').waitFor();
});

test('on a wide window there is one thing to show about moving, and the next start goes on from there', async ({
  signedIn: app,
}) => {
  await app.setViewportSize({ width: 1280, height: 860 });
  await keepSecret(app, 'cv-walkthroughs', 'on');
  await app.reload();
  await app.getByRole('dialog', { name: 'There is more beside this' }).waitFor();
  await button(app, 'Got it').click();
  await app.getByRole('dialog', { name: 'There is more beside this' }).waitFor({ state: 'detached' });
  await app.reload();
  await app.getByRole('dialog', { name: 'Everything has its tab' }).first().waitFor();
});
