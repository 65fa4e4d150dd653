import { expect } from 'vitest';
import type { Page } from 'playwright-core';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import type { RunningServer } from '../server/src/start.ts';
import { openSharedDocuments } from '../server/src/sync/collab/sharedDocuments.ts';
import { PHONE, test } from './harness.ts';
import { openSignedIn } from './openSignedIn.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => button(page, name).first();

/** Starts a workout and gives the link with which others join it. */
async function host(page: Page) {
  await page.getByRole('tab', { name: /^Train/ }).click();
  await button(page, 'Start Full Body').click();
  await button(page, 'Workout menu').click();
  await button(page, 'Train together').click();
  const code = await button(page, /^Copy the code/).textContent();
  return `/ps/${code?.toLowerCase()}`;
}

async function type(page: Page, name: string, keys: string) {
  await field(page, name).click();
  for (const key of keys) await page.keyboard.press(key);
  await page.keyboard.press('Escape');
}

const logsOf = (server: RunningServer, userName: string) => {
  const row = server.context.database
    .prepare('SELECT user_id FROM accounts WHERE user_name = ?')
    .get(userName);
  return openSyncRows(server.context)
    .readAll(String(row?.user_id), 'workouts')
    .filter(({ workoutType }) => workoutType === 'Log');
};

test('two people train together, lose the signal and each have a workout of their own', async ({
  signedIn: mia,
  browser,
  server,
}) => {
  const invitation = await host(mia);
  const context = await browser.newContext({ viewport: PHONE, locale: 'en-US' });
  const ben = await context.newPage();
  await openSignedIn(ben, server, 'ben');
  await ben.goto(`${server.url}${invitation}`);
  await button(ben, 'runa trains along').waitFor();
  await button(mia, 'ben trains along').waitFor();
  await mia.keyboard.press('Escape');

  // What the other one types shows in one's own cells while the phone is leaned.
  await type(ben, 'Weight, Set 1', '62');
  await mia.mouse.move(PHONE.width - 2, 400);
  await expect.poll(() => mia.getByText('62 kg').first().isVisible()).toBe(true);
  const sets = () => mia.getByRole('button', { name: /^Weight, Set/ }).count();
  const before = await sets();
  await button(ben, 'Add set').first().click();
  await expect.poll(sets).toBe(before + 1);

  // The app is closed in the middle of it, and finds its way back.
  openSharedDocuments(server.context).close();
  await ben.reload();
  await type(ben, 'Weight, Set 2', '64');
  await expect.poll(() => mia.getByText('64', { exact: false }).first().isVisible()).toBe(true);

  await ben.getByRole('checkbox', { name: 'Done, Set 1' }).first().click();
  await button(ben, 'Finish').click();
  await ben.getByRole('dialog').getByRole('button', { name: 'Finish', exact: true }).click();
  await mia.getByText('ben has finished').first().waitFor();
  await mia
    .getByText(/, 1 set$/)
    .first()
    .waitFor(); // the one that he ticked, not all that he typed into
  await button(mia, 'Finish').waitFor();
  await expect.poll(() => logsOf(server, 'ben')[0]?.workoutLogEndedAt ?? '').not.toBe('');
  const [finished] = logsOf(server, 'ben');
  expect(JSON.stringify(finished)).not.toContain('cid_');
  expect(logsOf(server, 'runa')[0]?.workoutLogEndedAt ?? null).toBeNull();
  await context.close();
});

test('whoever comes by a link in the middle of a workout keeps it, and nothing is added twice', async ({
  signedIn: mia,
  browser,
  server,
}) => {
  const invitation = await host(mia);
  const context = await browser.newContext({ viewport: PHONE, locale: 'en-US' });
  const ben = await context.newPage();
  await openSignedIn(ben, server, 'ben');
  await ben.getByRole('tab', { name: /^Train/ }).click();
  await button(ben, 'Start Full Body').click();
  await type(ben, 'Weight, Set 1', '62');
  await ben.getByRole('checkbox', { name: 'Done, Set 1' }).first().click();
  await expect.poll(() => JSON.stringify(logsOf(server, 'ben'))).toContain('62');
  await ben.goto(`${server.url}${invitation}`);
  await button(ben, 'Bring mine along').click();
  await button(mia, 'ben trains along').waitFor();
  await mia.keyboard.press('Escape');
  await expect.poll(() => new URL(ben.url()).pathname).not.toContain(invitation);

  await button(ben, 'Add exercises').click();
  await ben.getByRole('checkbox', { name: /^Pull-Up/ }).click();
  await button(ben, 'Add 1').click();
  const pullUps = (page: Page) => page.getByRole('tab', { name: 'Pull-Up', exact: true });
  await pullUps(mia).first().waitFor();
  await expect.poll(() => JSON.stringify(logsOf(server, 'ben'))).toContain('Pull-Up');
  expect([await pullUps(ben).count(), await pullUps(mia).count()]).toEqual([1, 1]);
  expect(logsOf(server, 'ben')).toHaveLength(1);
  expect(JSON.stringify(logsOf(server, 'ben'))).toContain('62');
  await context.close();
});
