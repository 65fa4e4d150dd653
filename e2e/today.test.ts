import { dailyActivityIdFor } from '@corvanta/shared/src/health/dailyActivityIdFor';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import type { Page } from 'playwright-core';
import { findAccount } from '../server/src/account/accounts.ts';
import type { RunningServer } from '../server/src/start.ts';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import { test } from './harness.ts';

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
  await app.goto(`${server.url}/today`);
  await button(app, /^Go on with /).waitFor();
});
