import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { inTransaction } from '../server/src/database/inTransaction.ts';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import { callApi } from '../server/src/testing/callApi.ts';
import { addRun } from './addRun.ts';
import { findRuna } from './findRuna.ts';
import { PHONE, test } from './harness.ts';
import { openFriend } from './openFriend.ts';
import { trainOneSet } from './trainOneSet.ts';

const button = (app: Page, name: string | RegExp) =>
  app
    .getByRole('button', { name, exact: typeof name === 'string' })
    .filter({ visible: true })
    .first();
const text = (app: Page, words: string) =>
  app.getByText(words, { exact: true }).filter({ visible: true }).first();
const openTab = (app: Page, name: string) => app.getByRole('tab', { name, exact: true }).click();

const FINISHED = `SELECT row_id AS id, payload ->> 'showInFeed' AS shown FROM sync_rows
  WHERE table_name = 'workouts' AND payload ->> 'workoutLogEndedAt' IS NOT NULL`;

const READ: GoalInstance = {
  goalInstanceId: 'read',
  name: 'Read',
  measurementType: 'CHECKBOX',
  cadence: 'DAILY',
  visibility: 'PRIVATE',
  startDate: '2026-01-01',
};

test('a friend sees today what somebody does today, in the open app and in one that starts anew', async ({
  browser,
  server,
  signedIn: runa,
}) => {
  const other = await browser.newContext({ viewport: PHONE, hasTouch: true, locale: 'en-US' });
  const mia = await other.newPage();
  const friend = await openFriend(server, mia);
  const { userId, creatorProfileId, accessToken } = findRuna(server);
  const ask = <Data>(person: { accessToken: string }, method: string, path: string, body?: object) =>
    callApi<Data>(server, method, path, { accessToken: person.accessToken, ...(body && { body }) });
  await ask(friend, 'PUT', `/buddies/${creatorProfileId}/notifications`, { isOn: true });
  await ask(friend, 'DELETE', '/notifications');
  const squad = await ask<{ shareCode: string }>({ accessToken }, 'POST', '/creator-squads', {
    name: 'Crew',
  });
  await ask(friend, 'POST', `/creator-squads/shared/${squad.data.shareCode}/join`);
  await mia.reload();

  // Whoever has rung the bell hears of a workout once it is posted …
  await openTab(runa, 'Train');
  await trainOneSet(runa, '6', '0', 'Close keyboard');
  await button(runa, 'Finish').click();
  await runa.getByRole('dialog').getByRole('button', { name: 'Finish' }).click();
  await button(runa, 'Continue').click();
  await expect.poll(() => server.context.database.prepare(FINISHED).get()?.shown).toBe(0);
  await button(runa, 'Post workout').click();
  await button(runa, 'Not now').click();
  await button(mia, 'Messages, 1 new').waitFor();
  await openTab(mia, 'Squads');
  await text(mia, 'Full Body').waitFor();

  // … and no longer when it is hidden.
  await runa.goto(`${server.url}/w/${String(server.context.database.prepare(FINISHED).get()?.id)}`);
  await button(runa, 'Workout options').click();
  await text(runa, 'Edit post').click();
  await runa.getByRole('switch', { name: 'Show in the feed' }).click();
  await button(runa, 'Save changes').click();
  await button(runa, 'Workout options').waitFor();
  await runa.goto(server.url);
  await openTab(runa, 'Train');
  await button(mia, 'Messages').waitFor();
  await openTab(mia, 'Train');
  await openTab(mia, 'Squads');
  await text(mia, 'Full Body').waitFor({ state: 'detached' });

  // A run counts as trained today.
  await openTab(mia, 'Train');
  addRun(server, 'Morning run', 0);
  await openTab(mia, 'Squads');
  await text(mia, 'Morning run').waitFor();
  await mia.reload();
  addRun(server, 'Evening run', 0);
  await openTab(mia, 'Squads');
  await text(mia, 'Evening run').waitFor();
  await button(mia, /^Crew/).click();
  await text(mia, '1 / 2').waitFor();
  await mia.goBack();

  // A cheer shows wherever the other one is.
  await ask(friend, 'POST', '/posts', { content: 'Who joins me?' });
  await openTab(mia, 'Train');
  await openTab(runa, 'Squads');
  await text(runa, 'Who joins me?').waitFor();
  await button(mia, 'Messages, 2 new').waitFor(); // the runs
  await runa.getByRole('button', { name: 'Give a high five. 0 so far', disabled: false }).click();
  await button(mia, 'Messages, 3 new').waitFor();

  // Who deletes a goal leaves it to the other one.
  inTransaction(server.context, () =>
    openSyncRows(server.context).put(userId, 'goal_instances', 'read', JSON.stringify(READ)),
  );
  await mia.getByTestId('tab-today').click();
  await ask({ accessToken }, 'POST', '/goals/instances/read/invites', { username: 'mia' });
  await text(mia, 'runa invites you to keep it too').waitFor();
  await button(mia, 'Join in').click();
  await mia.getByRole('checkbox', { name: 'Read' }).click();
  await runa.goto(`${server.url}/today`);
  await text(runa, 'Read').click();
  await button(runa, 'More').click();
  await text(runa, 'Delete goal').click();
  await text(runa, 'Your days go with it. The others keep theirs.').waitFor();
  await button(runa, 'Delete').click();
  await expect
    .poll(() => openSyncRows(server.context).read(friend.userId, 'goal_instances', 'read'))
    .toMatchObject({ isOwner: true, memberCount: 1 });
  await mia.reload();
  await expect.poll(() => mia.getByRole('checkbox', { name: 'Read' }).isChecked()).toBe(true);
  await other.close();
});
