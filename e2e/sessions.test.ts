import { join } from 'node:path';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { root } from '../scripts/tools.ts';
import type { RunningServer } from '../server/src/start.ts';
import { test } from './harness.ts';

const button = (app: Page, name: string | RegExp) => app.getByRole('button', { name, exact: true });

const activitiesOf = ({ context }: RunningServer) =>
  context.database
    .prepare('SELECT activity FROM fitness_activities')
    .all()
    .map(({ activity }) => JSON.parse(String(activity)) as FitnessActivity);

test('yoga is recorded, paused by a restart, and saved offline with a title and a photo, once', async ({
  signedIn: app,
  phone,
  server,
}) => {
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await app.getByRole('tab', { name: 'Cardio' }).click();
  await button(app, 'Record').click();
  await app.getByPlaceholder('Search activities').fill('yoga');
  await button(app, 'Yoga').click();
  await button(app, 'Skip countdown').click();
  await app.getByText(/^0:(0[2-9]|[1-5]\d)$/).waitFor();

  await app.reload();
  await app.getByText('This session was paused because the app was closed.').waitFor();
  await button(app, 'Resume').click();
  await button(app, 'Pause').waitFor();

  await phone.setOffline(true);
  await button(app, 'Finish').click();
  await app.getByRole('textbox', { name: 'Title' }).fill('Evening flow');
  const picking = app.waitForEvent('filechooser');
  await button(app, 'Add photos or videos').click();
  await (await picking).setFiles(join(root, 'content/media/exercises/KETTLEBELL.SWING.webp'));
  await app.getByRole('img', { name: 'Photo' }).waitFor();
  await button(app, 'Save session').click();
  await button(app, 'Yoga saved').waitFor();
  await app.getByText('Last recorded today').waitFor();
  expect(activitiesOf(server)).toEqual([]);
  await app.getByText('Evening flow').first().click();
  await button(app, 'View photo').waitFor();

  await phone.setOffline(false);
  await expect
    .poll(() => activitiesOf(server).map(({ mediaAssets }) => mediaAssets?.length), { timeout: 20_000 })
    .toEqual([1]);
  expect(activitiesOf(server)).toMatchObject([{ activityType: 'YOGA', title: 'Evening flow' }]);
});

test('the beats of a strap stand in the open workout', async ({ signedIn: app, phone, server }) => {
  await phone.addInitScript(() => localStorage.setItem('corvanta-simulated-strap', 'on'));
  await app.goto(`${server.url}/settings/activity`);
  await button(app, /Find a monitor/).click();
  await button(app, /Fake strap/).click();
  await app.getByText(/Connected/).waitFor();
  await button(app, 'Go back').click();

  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await button(app, 'Start an empty workout').click();
  await app.getByText('Barbell Squat').first().click();
  await button(app, 'Add 1').click();
  await app.getByLabel(/^Heart rate: \d+ bpm$/).waitFor();
});
