import type { Page } from 'playwright-core';
import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import { expect } from 'vitest';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import { PHONE, test } from './harness.ts';
import { openFriend } from './openFriend.ts';

const button = (app: Page, name: string | RegExp) =>
  app
    .getByRole('button', { name, exact: typeof name === 'string' })
    .filter({ visible: true })
    .last();
const openFeed = (app: Page) => app.getByRole('tab', { name: 'Squads' }).click();
const frame = (app: Page, name: string) => app.getByRole('img', { name, exact: true });

test('friends see the photos of a workout, cheer and answer, and its owner takes one away', async ({
  browser,
  server,
  signedIn: runa,
}) => {
  const other = await browser.newContext({ viewport: PHONE, hasTouch: true, locale: 'en-US' });
  const mia = await other.newPage();
  const { userId } = await openFriend(server, mia);
  const rows = openSyncRows(server.context);
  const workoutId = 'photographed';
  const workout = {
    workoutId,
    workoutType: 'Log',
    workoutTitle: 'Legs',
    workoutData: [],
    workoutLogDuration: 3000,
    workoutLogEndedAt: new Date(Date.now() - 3_600_000).toISOString(),
    workoutMedia: ['squat', 'lunge'].map((name) => ({
      mediaAssetId: name,
      fileUrl: `${CONTENT_HOST}stories/${name}.webp`,
    })),
  };
  rows.put(userId, 'workouts', workoutId, JSON.stringify(workout));

  await openFeed(runa);
  await button(runa, 'New story of mia').click();
  await frame(runa, 'mia, 1 of 2').waitFor();
  await button(runa, 'Pause').click();
  await runa.getByText('50 min').last().waitFor();
  await button(runa, 'High five').click();
  await runa.getByRole('textbox', { name: 'Write a message' }).fill('Deep!');
  await button(runa, 'Send').click();
  await runa.getByRole('group', { name: 'Story of mia' }).getByText('Sent').waitFor();
  await runa.getByRole('textbox', { name: 'Write a message' }).blur();
  await runa.keyboard.press('ArrowRight');
  await frame(runa, 'mia, 2 of 2').waitFor();
  await runa.keyboard.press('ArrowRight');
  await button(runa, 'Story of mia, seen').waitFor();
  const sent = server.context.database.prepare("SELECT content FROM chat_messages WHERE kind = 'text'");
  await expect.poll(() => String(sent.get()?.['content'])).toContain(workoutId);

  await mia.reload();
  await openFeed(mia);
  await button(mia, 'Your story').click();
  await button(mia, 'Pause').click();
  await button(mia, '1 viewer').click();
  await button(mia, 'View profile: runa').waitFor();
  await mia.keyboard.press('Escape');
  await button(mia, 'More').click();
  const [saved] = await Promise.all([mia.waitForEvent('download'), button(mia, 'Download').click()]);
  expect(saved.suggestedFilename()).toBe('corvanta-story-squat.png');
  await button(mia, 'OK').click();
  await button(mia, 'More').click();
  await button(mia, 'Delete photo').click();
  await button(mia, 'Delete').click();
  await frame(mia, 'mia, 1 of 1').waitFor();
  await expect
    .poll(() =>
      rows.read(userId, 'workouts', workoutId)?.workoutMedia?.map(({ mediaAssetId }) => mediaAssetId),
    )
    .toEqual(['lunge']);
  await other.close();
});
