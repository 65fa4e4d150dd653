import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { torture } from '../mobile/db/sync/testing/torture.ts';
import type { RunningServer } from '../server/src/start.ts';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import { findRuna } from './findRuna.ts';
import type { Hands } from './fingers/recording.ts';
import { runTwoDevices } from './fingers/two-devices/runTwoDevices.ts';
import { signInAgain } from './fingers/two-devices/world.ts';
import { showAs, workout } from './fingers/workout.ts';
import { PHONE, test } from './harness.ts';

/** `npm run torture -- two` sets these: to draw new seeds for some minutes, or to repeat one. */
const { TORTURE_MINUTES, TORTURE_SEED } = process.env;
const minutes = Number(TORTURE_MINUTES ?? 0);
const isShort = !minutes && !TORTURE_SEED;
/** On a busy machine, a whole run takes a quarter of an hour. */
const LONGEST_RUN = isShort ? 10 : 30;

test(
  'what one person logs on two devices at once is there once, on both',
  { timeout: (minutes + LONGEST_RUN) * 60_000, retry: 0 },
  async ({ browser }) => {
    const run = (seed: number) => runTwoDevices(seed, browser, { isShort });
    const done = minutes > 0 ? torture(minutes, run) : run(Number(TORTURE_SEED ?? 1));
    await expect(done).resolves.toBeUndefined();
  },
);

test('a workout that only lies there shows what is ticked on the other device', async ({
  signedIn: phone,
  browser,
  server,
}) => {
  await workout.open({ app: phone } as Hands);
  await expect.poll(() => logsOf(server).length).toBe(1);
  const context = await browser.newContext({ viewport: PHONE, locale: 'en-US' });
  const tablet = await context.newPage();
  await signInAgain(tablet, server);
  await tablet.getByRole('tab', { name: /^Train/ }).click();
  await button(tablet, 'Change the view').waitFor();
  await showAs(tablet, 'list');
  const lastSet = (app: Page) => app.getByRole('checkbox', { name: 'Done, Set 1' }).last();
  await lastSet(tablet).waitFor();

  await lastSet(phone).click(); // a plank needs no weight
  await expect.poll(async () => lastSet(tablet).isChecked(), { timeout: 30_000 }).toBe(true);
  await context.close();
});

test('a workout that was finished on the phone stays as it is, whatever is pressed on the tablet', async ({
  signedIn: phone,
  browser,
  server,
}) => {
  const readLogs = () => logsOf(server);

  await workout.open({ app: phone } as Hands);
  await expect.poll(() => readLogs().length).toBe(1);
  const context = await browser.newContext({ viewport: PHONE, locale: 'en-US' });
  const tablet = await context.newPage();
  await signInAgain(tablet, server);
  await tablet.getByRole('tab', { name: /^Train/ }).click();
  await button(tablet, 'Finish').waitFor();

  await context.setOffline(true);
  await phone.getByRole('checkbox', { name: 'Done, Set 1' }).last().click(); // a plank needs no weight
  await button(phone, 'Finish').click();
  await phone.getByRole('dialog').getByRole('button', { name: 'Finish', exact: true }).click();
  await expect.poll(() => readLogs()[0]?.workoutLogEndedAt ?? '').not.toBe('');

  // Nothing is ticked on the tablet, which hasn't heard of the end.
  await button(tablet, 'Finish').click();
  await tablet.getByRole('dialog').getByRole('button', { name: 'Discard', exact: true }).click();
  await button(tablet, 'Start Full Body').waitFor();
  await context.setOffline(false);
  await tablet.getByText('This workout is finished').first().waitFor();
  const [log] = readLogs();
  expect(log?.workoutLogEndedAt).toBeTruthy();
  expect(log?.workoutData?.at(-1)?.exerciseData?.[0]?.setCompleted).toBe(true);
  await context.close();
});

const button = (app: Page, name: string) => app.getByRole('button', { name, exact: true });

const logsOf = (server: RunningServer) =>
  openSyncRows(server.context)
    .readAll(findRuna(server).userId, 'workouts')
    .filter(({ workoutType }) => workoutType === 'Log');

test('what is ticked on the phone in a workout that the tablet has replaced is kept as a finished one', async ({
  signedIn: phone,
  browser,
  server,
}) => {
  const readLogs = () => logsOf(server);
  const context = await browser.newContext({ viewport: PHONE, locale: 'en-US' });
  const tablet = await context.newPage();
  await signInAgain(tablet, server);
  await tablet.getByRole('tab', { name: /^Train/ }).click();
  await button(tablet, 'Start Full Body').waitFor();
  await tablet.route('**/sync', (request) => request.abort()); // hears of the phone's only when it starts one

  await workout.open({ app: phone } as Hands);
  await phone.getByRole('checkbox', { name: 'Done, Set 1' }).last().click();
  await expect.poll(() => readLogs().length).toBe(1);
  const [before] = readLogs();

  await button(tablet, 'Start Full Body').click();
  await tablet.getByText(/^This workout may be active on another device/).waitFor();
  await tablet.unroute('**/sync');
  await phone.route('**/sync', (request) => request.abort());
  await button(tablet, 'Replace').click();
  await button(tablet, 'Finish').waitFor();
  await expect.poll(() => readLogs().map(({ workoutId }) => workoutId)).not.toContain(before?.workoutId);

  await phone.getByRole('checkbox', { name: 'Done, Set 2' }).last().click();
  await phone.unroute('**/sync');
  await phone.getByText('This workout is finished').first().waitFor();
  const kept = readLogs().find(({ workoutId }) => workoutId === before?.workoutId);
  expect(kept?.workoutLogEndedAt).toBeTruthy();
  expect(kept?.workoutData?.at(-1)?.exerciseData?.map(({ setCompleted }) => setCompleted)).toContain(true);
  expect(readLogs()).toHaveLength(2);
  await context.close();
});
