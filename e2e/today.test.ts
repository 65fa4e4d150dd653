import { dailyActivityIdFor } from '@corvanta/shared/src/health/dailyActivityIdFor';
import { addDaysYmd, todayIso } from '@corvanta/shared/src/utils/localDay';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { findAccount } from '../server/src/account/accounts.ts';
import type { RunningServer } from '../server/src/start.ts';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import { findRuna } from './findRuna.ts';
import { PHONE, test } from './harness.ts';

const button = (app: Page, name: string | RegExp) => app.getByRole('button', { name, exact: true });

/** What a phone in the person's pocket has counted. */
function walk({ context }: RunningServer, day: string, steps: number) {
  const person = findAccount(context, { column: 'user_name', value: 'runa' });
  const dailyActivityId = dailyActivityIdFor(person?.creatorProfileId ?? '', day);
  const walked = { dailyActivityId, activityDate: day, steps };
  openSyncRows(context).put(
    person?.userId ?? '',
    'daily_activities',
    dailyActivityId,
    JSON.stringify(walked),
  );
}

/** Runs in the page: notes each number of glasses that the goal has shown. */
function watchGlasses() {
  const glasses = new Set<string>();
  const look = () => {
    const [shown] = /\d+ \/ 8 glasses today/.exec(document.body?.innerText ?? '') ?? [];
    if (shown) glasses.add(shown);
  };
  new MutationObserver(look).observe(document, { subtree: true, childList: true, characterData: true });
  Object.assign(globalThis, { glasses });
}

/** Runs in the page. */
const isWhole = ({ scrollWidth, clientWidth }: Element) => scrollWidth <= clientWidth;

test('the day’s steps, water and next workout stand above the goals', async ({
  signedIn: app,
  phone,
  server,
}) => {
  const today = todayIso();
  walk(server, today, 4321);
  await app.goto(`${server.url}/today`);
  await button(app, '4,321 steps').waitFor();

  await app.getByText('Drink water').waitFor(); // everybody's first goal

  // Where letters are large for the phone, the line beside the workout takes a second one.
  const { width, height } = PHONE;
  await app.setViewportSize({ width: 260, height });
  const minutes = app.getByText(/ · about \d+ min$/);
  expect(await minutes.evaluate(isWhole)).toBe(true);
  await app.setViewportSize({ width, height });

  await phone.setOffline(true);
  await button(app, /^Water: 0/).click();
  await app.getByText('1 / 8 glasses today').waitFor(); // the goal below agrees

  await button(app, '4,321 steps').click();
  await app.getByText(/^steps on /).waitFor();
  await button(app, 'Close').click();
  await phone.setOffline(false);
  await button(app, /^Start /)
    .first()
    .click();
  await app.getByText('Finish').filter({ visible: true }).first().waitFor();
  await app.addInitScript(watchGlasses);
  await app.goto(`${server.url}/today`);
  await button(app, /^Go on with /).waitFor();
  await app.getByText('1 / 8 glasses today').waitFor();
  expect(await app.evaluate('[...glasses]')).toEqual(['1 / 8 glasses today']); // it never stood at none
});

test('on a new device the cards and the goals show together, so that nothing moves away', async ({
  signedIn: app,
  browser,
  server,
}) => {
  const { userId } = findRuna(server);
  await app.goto(`${server.url}/today`);
  await app.getByText('Drink water').waitFor();
  await expect.poll(() => openSyncRows(server.context).readAll(userId, 'goal_instances')).toHaveLength(1);
  // So many days that today's steps come with the sync's second page, long after the goal.
  for (let back = 500; back >= 0; back -= 1) walk(server, addDaysYmd(todayIso(), -back), 4321);

  const phone = await browser.newContext({ viewport: PHONE, locale: 'en-US' });
  const other = await phone.newPage();
  await other.goto(`${server.url}/login`);
  await other.getByRole('textbox', { name: 'Email, phone, or username' }).fill('runa');
  await other.getByRole('textbox', { name: 'Password' }).fill('correct horse battery');
  Object.assign(server.moods, { delay: 2000, only: '/sync' });
  await button(other, 'Sign in').click();
  await other.getByTestId('tab-today').click();
  const goal = other.getByText('Drink water').first();
  await goal.waitFor();
  const place = await goal.boundingBox();
  await button(other, '4,321 steps').waitFor();
  await button(other, /^Start /)
    .first()
    .waitFor();
  expect(await goal.boundingBox()).toEqual(place);
  await phone.close();
});

test('the run that is planned for today comes first, on a new device, too, and starts at once', async ({
  signedIn: app,
  browser,
  phone,
  server,
}) => {
  await phone.grantPermissions(['geolocation']);
  await app.goto(`${server.url}/run-plan`);
  const weekday = new Date().toLocaleDateString('en-US', { weekday: 'long' });
  await button(app, 'Save plan').waitFor();
  const today = app.getByRole('checkbox', { name: weekday });
  if (!(await today.isChecked())) {
    await today.click();
    await app.getByRole('checkbox', { name: 'Thursday' }).click(); // the first weeks have time for three runs
  }
  await button(app, 'Save plan').click();
  await button(app, "See today's run").waitFor();

  await app.goto(`${server.url}/today`);
  await button(app, 'See the run').waitFor();
  await button(app, 'Start').click();
  await app.getByText(/^GPS /).waitFor();

  const tablet = await browser.newContext({ viewport: PHONE, locale: 'en-US' });
  const other = await tablet.newPage();
  await other.goto(`${server.url}/login`);
  await other.getByRole('textbox', { name: 'Email, phone, or username' }).fill('runa');
  await other.getByRole('textbox', { name: 'Password' }).fill('correct horse battery');
  await button(other, 'Sign in').click();
  await other.getByTestId('tab-today').click();
  await button(other, 'See the run').waitFor();
  await tablet.close();
});

test('midnight turns the page, and a day that was chosen stays', async ({ signedIn: app, server }) => {
  walk(server, '2026-01-14', 4321);
  walk(server, '2026-01-15', 12);
  await app.clock.install({ time: new Date(2026, 0, 14, 23, 50) });
  await app.goto(`${server.url}/today`);
  await button(app, '4,321 steps').waitFor();
  await app.clock.fastForward('15:00');
  await button(app, '12 steps').waitFor();

  await app.getByTestId('today-week-picker').getByText('14', { exact: true }).click();
  await button(app, '4,321 steps').waitFor();
  await button(app, /^Start /).waitFor({ state: 'hidden' }); // what is next is about now
  await app.clock.fastForward('24:00:00');
  await button(app, '4,321 steps').waitFor();
  await app.getByRole('heading', { name: 'Wed, Jan 14' }).waitFor();

  // A new week begins with the page left open. Pressing the tab again leads to it.
  await app.clock.fastForward(3 * 24 * 3_600_000);
  await app.getByTestId('tab-today').click();
  await app.getByRole('heading', { name: 'Today', exact: true }).waitFor();
  const monday = app.getByTestId('today-week-picker').getByText('19', { exact: true });
  await expect.poll(() => monday.evaluate(isInView)).toBe(true);
});

/** Runs in the page. */
function isInView(node: Element) {
  const { left, right } = node.getBoundingClientRect();
  return left >= 0 && right <= innerWidth;
}
