import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { root } from '../scripts/tools.ts';
import { openActivityRows } from '../server/src/activity/activityRows.ts';
import type { RunningServer } from '../server/src/start.ts';
import { addRun } from './addRun.ts';
import { findRuna } from './findRuna.ts';
import { test } from './harness.ts';

const PHOTO = join(root, 'content/media/stories/morning-run.webp');

const button = (app: Page, name: string) =>
  app.getByRole('button', { name, exact: true }).filter({ visible: true }).first();

/** The page on which pictures are made of Runa's run, with a photo of hers. */
async function openMagic(app: Page, server: RunningServer, readRun: ReturnType<typeof addRun>) {
  await app.goto(`${server.url}/share-card?fitnessActivityId=${readRun().fitnessActivityId}`);
  await button(app, 'Vidid Urud').click();
  const [chooser] = await Promise.all([
    app.waitForEvent('filechooser'),
    button(app, 'Choose a photo').click(),
  ]);
  await chooser.setFiles(PHOTO);
  await button(app, 'Change the photo').waitFor();
}

test('a photo becomes pictures, of which one joins the run', async ({ signedIn: app, server }) => {
  const readRun = addRun(server, 'Along the river', 2);
  await openMagic(app, server, readRun);
  server.moods.noImages = true;
  await button(app, 'Make my pictures').click();
  await app.getByText('No images came back. Please try again.').waitFor();
  await button(app, 'OK').click();

  delete server.moods.noImages;
  await button(app, 'Make my pictures').click();
  const pictures = app.getByRole('img', { name: 'Finished picture' });
  await pictures.first().waitFor();
  expect(await pictures.count()).toBe(3);
  await button(app, 'Add').click();
  await button(app, 'Added').waitFor();
  expect(readRun().mediaAssets).toHaveLength(1);
});

test('data from Garmin waits for consent', async ({ signedIn: app, server }) => {
  const readRun = addRun(server, 'With the watch', 2);
  openActivityRows(server.context).keep(findRuna(server).userId, { ...readRun(), source: 'GARMIN' });
  await openMagic(app, server, readRun);
  await button(app, 'Make my pictures').click();
  await button(app, 'Open the settings').click();
  await expect.poll(() => new URL(app.url()).pathname).toBe('/garmin');
});
