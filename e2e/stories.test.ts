import { join } from 'node:path';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { Page } from 'playwright-core';
import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import { expect } from 'vitest';
import { root } from '../scripts/tools.ts';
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
  await runa.keyboard.press(' ');
  await button(runa, 'Play').waitFor();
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
  const viewer = button(mia, 'View profile: runa');
  await viewer.waitFor();
  await mia.getByRole('dialog', { name: 'Seen by' }).getByRole('button', { name: 'Close' }).click();
  await viewer.waitFor({ state: 'detached' });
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
  // Runa still has the list from before.
  await button(runa, 'Story of mia, seen').click();
  await frame(runa, 'mia, 1 of 1').waitFor();
  await other.close();
});

test('the photos of a class are a story before they are sent, and the owner takes one away before and one after', async ({
  signedIn: app,
  phone,
  server,
}) => {
  const photosOnServer = () =>
    server.context.database
      .prepare('SELECT activity FROM fitness_activities')
      .all()
      .map(({ activity }) => (JSON.parse(String(activity)) as FitnessActivity).mediaAssets?.length);
  const deletePhoto = async () => {
    await button(app, 'More').click();
    await button(app, 'Delete photo').click();
    await button(app, 'Delete').click();
  };
  await openFeed(app);
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await app.getByRole('tab', { name: 'Cardio' }).click();
  await button(app, 'Record').click();
  await app.getByPlaceholder('Search activities').fill('yoga');
  await button(app, 'Yoga').click();
  await button(app, 'Skip countdown').click();
  await app.getByText(/^0:(0[2-9]|[1-5]\d)$/).waitFor();
  await phone.setOffline(true);
  await button(app, 'Finish').click();
  const picking = app.waitForEvent('filechooser');
  await button(app, 'Add photos or videos').click();
  const photos = ['squat', 'lunge', 'curl'].map((name) => join(root, `content/media/stories/${name}.webp`));
  await (await picking).setFiles(photos);
  await expect.poll(() => app.getByRole('img', { name: 'Photo' }).count()).toBe(3);
  await button(app, 'Save session').click();
  await button(app, 'Yoga saved').waitFor();

  await openFeed(app);
  await button(app, 'Your story').click();
  await button(app, 'Pause').click();
  await frame(app, 'runa, 1 of 3').waitFor();
  await deletePhoto();
  await frame(app, 'runa, 1 of 2').waitFor();
  await button(app, 'Close').click();
  await phone.setOffline(false);
  await expect.poll(photosOnServer, { timeout: 20_000 }).toEqual([2]);

  await button(app, /^Your story/).click();
  await button(app, 'Pause').click();
  await frame(app, 'runa, 1 of 2').waitFor();
  await deletePhoto();
  await frame(app, 'runa, 1 of 1').waitFor();
  await expect.poll(photosOnServer).toEqual([1]);
});
