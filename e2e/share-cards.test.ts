import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import { root } from '../scripts/tools.ts';
import { addRun } from './addRun.ts';
import { findBarriers } from './findBarriers.ts';
import { test } from './harness.ts';
import { readKept } from './readKept.ts';

const button = (app: Page, name: string | RegExp) =>
  app
    .getByRole('button', { name, exact: typeof name === 'string' })
    .filter({ visible: true })
    .last();

const PHOTO = join(root, 'content/media/stories/squat.webp');

async function openStudio(app: Page, url: string, fitnessActivityId: string) {
  await app.goto(`${url}/share-card?fitnessActivityId=${fitnessActivityId}`);
  await button(app, 'Tour poster').waitFor();
}

async function drag(app: Page, sticker: Locator, to: { x: number; y: number }) {
  const box = await sticker.boundingBox();
  if (!box) throw new Error('The sticker is not on the card.');
  await app.mouse.move(box.x + box.width / 2, box.y + box.height / 2);
  await app.mouse.down();
  await app.mouse.move(to.x, to.y, { steps: 8 });
}

test('a run becomes a card with a photo and a sticker, which outlast another look and stand with the run', async ({
  signedIn: app,
  server,
}) => {
  const readRun = addRun(server, 'Lakeside loop', 1);
  await openStudio(app, server.url, readRun().fitnessActivityId);
  expect(await findBarriers(app)).toEqual([]);
  await button(app, 'Tour poster').click();
  const card = app.getByTestId('card');
  await card.getByText('Lakeside loop').waitFor();

  const picking = app.waitForEvent('filechooser');
  await button(app, 'Add a photo').click();
  await (await picking).setFiles(PHOTO);
  await button(app, 'Replace').waitFor();

  await button(app, 'Stickers').click();
  await button(app, 'Distance').click();
  const sticker = card.getByRole('button', { name: 'Distance' });
  await app.getByRole('heading', { name: 'Stickers' }).waitFor({ state: 'hidden' });
  await drag(app, sticker, { x: 190, y: 800 });
  await app.getByLabel('Release to delete').waitFor();
  await app.mouse.up();
  await sticker.waitFor({ state: 'detached' });
  await button(app, 'Undo').click();
  await sticker.waitFor();
  expect(await findBarriers(app)).toEqual([]);

  await button(app, 'Change the look').click();
  await button(app, 'Broadsheet').click();
  await card.getByText('The Corvanta Times').waitFor();
  await sticker.waitFor();
  await card.getByRole('button', { name: 'Your photo' }).waitFor();

  await button(app, 'Add to activity').click();
  await app.getByText('Added to your activity').waitFor();
  expect(readRun().mediaAssets).toMatchObject([{ description: 'Created with Zivoza Varo' }]);
});

/** How far two pictures are apart in the cell of a grid in which they differ most, from 0 to 255. */
const compare = (app: Page, ...pictures: Buffer[]) =>
  app.evaluate(
    async (files) => {
      const [columns, rows] = [27, 48];
      const draw = (picture: CanvasImageSource, width: number, height: number) => {
        const canvas = new OffscreenCanvas(width, height);
        const pen = canvas.getContext('2d');
        if (pen) pen.imageSmoothingQuality = 'high';
        pen?.drawImage(picture, 0, 0, width, height);
        return canvas;
      };
      const cells = await Promise.all(
        files.map(async (file) => {
          const picture = await createImageBitmap(
            await (await fetch(`data:image/png;base64,${file}`)).blob(),
          );
          const onScreen = draw(picture, 10 * columns, 10 * rows);
          return draw(onScreen, columns, rows).getContext('2d')?.getImageData(0, 0, columns, rows).data;
        }),
      );
      const [one, other] = cells;
      return Math.max(...(one ?? []).map((value, index) => Math.abs(value - (other?.[index] ?? 0))));
    },
    pictures.map((picture) => picture.toString('base64')),
  );

const LOOKS = [
  'Arcade cabinet',
  'Boarding pass',
  'Broadsheet',
  'Holo card',
  'Tour poster',
  'Handheld LCD',
  'Vector arcade',
];

test('a card is back with its photo when the phone has ended the app, until it is discarded', async ({
  signedIn: app,
  server,
}) => {
  await openStudio(app, server.url, addRun(server, 'Lakeside loop', 1)().fitnessActivityId);
  await button(app, 'Tour poster').click();
  const picking = app.waitForEvent('filechooser');
  await button(app, 'Add a photo').click();
  await (await picking).setFiles(PHOTO);
  await button(app, 'Stickers').click();
  await button(app, 'Distance').click();
  const card = app.getByTestId('card');
  await card.getByRole('button', { name: 'Distance' }).waitFor();
  await expect.poll(() => app.evaluate(readKept)).toMatch(/"photos":{"\w.*"widgets":\[\[/);

  app.once('dialog', (dialog) => void dialog.accept()); // the browser asks, phones don't
  await app.reload();
  await card.getByRole('button', { name: 'Distance' }).waitFor();
  await button(app, 'Discard').click();
  await button(app, 'Tour poster').click();
  await button(app, 'Add a photo').waitFor();
});

test('a saved card looks as on the screen in every look, only larger', async ({ signedIn: app, server }) => {
  await openStudio(app, server.url, addRun(server, 'Lakeside loop', 1)().fitnessActivityId);
  const differences: Record<string, number> = {};
  for (const look of LOOKS) {
    await button(app, look).click();
    const [download] = await Promise.all([app.waitForEvent('download'), button(app, 'Save').click()]);
    const saved = readFileSync(await download.path());
    expect([saved.readUInt32BE(16), saved.readUInt32BE(20)]).toEqual([1080, 1920]);
    await app.getByText('Saved to your downloads').waitFor({ state: 'hidden' });
    // What asks for a photo is no part of the card.
    await app.addStyleTag({ content: '[data-testid="photo-wanted"] { visibility: hidden }' });
    differences[look] = await compare(app, await app.getByTestId('card').screenshot(), saved);
    await button(app, 'Change the look').click();
  }
  expect(Object.entries(differences).filter(([, difference]) => difference > 30)).toEqual([]);
});

test('a double press on a look opens it, and adds nothing to the run', async ({ signedIn: app, server }) => {
  const readRun = addRun(server, 'Lakeside loop', 1);
  await openStudio(app, server.url, readRun().fitnessActivityId);
  await button(app, 'Boarding pass').click();
  const add = await button(app, 'Add to activity').boundingBox();
  if (!add) throw new Error('The card can’t be added.');
  await button(app, 'Change the look').click();
  await button(app, 'Tour poster').waitFor();
  await app.waitForTimeout(500); // this press was no half of a double one
  const [x, y] = [add.x + add.width * 0.75, add.y + add.height / 2];
  await app.mouse.click(x, y);
  await app.getByTestId('card').waitFor();
  await app.mouse.click(x, y);
  await app.waitForTimeout(500);
  expect(await app.getByRole('progressbar').count()).toBe(0);
  await button(app, 'Add to activity').waitFor();
  expect(readRun().mediaAssets ?? []).toEqual([]);
});

test('a slider’s whole way is one step back, also when the finger rests on it', async ({
  signedIn: app,
  server,
}) => {
  await openStudio(app, server.url, addRun(server, 'Lakeside loop', 1)().fitnessActivityId);
  await button(app, 'Boarding pass').click();
  const picking = app.waitForEvent('filechooser');
  await button(app, 'Add a photo').click();
  await (await picking).setFiles(PHOTO);
  await button(app, 'Blur').click();
  const slider = app.getByRole('slider', { name: 'Blur amount' });
  const track = await slider.boundingBox();
  if (!track) throw new Error('There is no slider.');
  const moveTo = (part: number) =>
    app.mouse.move(track.x + track.width * part, track.y + track.height / 2, { steps: 5 });
  await moveTo(0.05);
  await app.mouse.down();
  await moveTo(0.4);
  await app.waitForTimeout(1000); // longer than quick edits are apart
  await moveTo(0.8);
  await app.mouse.up();
  await expect.poll(() => slider.getAttribute('aria-valuenow').then(Number)).toBeGreaterThan(70);
  await button(app, 'Undo').click();
  await expect.poll(() => slider.getAttribute('aria-valuenow')).toBe('0');
});

test('a look whose font can’t be fetched is written and saved in the app’s own', async ({
  signedIn: app,
  server,
}) => {
  await app.route(/Anton[^/]*\.ttf/, (route) => route.abort());
  await openStudio(app, server.url, addRun(server, 'Lakeside loop', 1)().fitnessActivityId);
  await button(app, 'Tour poster').click();
  const card = app.getByTestId('card');
  const title = card.getByText('Lakeside loop');
  expect(await title.evaluate((element) => getComputedStyle(element).fontFamily)).toMatch(/^"?Inter/);
  const [line, room] = await Promise.all([title.boundingBox(), card.boundingBox()]);
  expect(line?.width).toBeLessThan(room?.width ?? 0);
  await Promise.all([app.waitForEvent('download'), button(app, 'Save').click()]);
});

test('a card with a clip becomes a film, unless somebody stops it', async ({ signedIn: app, server }) => {
  await openStudio(app, server.url, addRun(server, 'Lakeside loop', 1)().fitnessActivityId);
  await button(app, 'Holo card').click();
  const picking = app.waitForEvent('filechooser');
  await button(app, 'Add a photo').click();
  await (await picking).setFiles(join(root, 'content/media/exercises/AIR.BIKE.mp4'));
  await button(app, 'Sound on').waitFor();
  await app.getByTestId('card').click({ position: { x: 2, y: 2 } });

  await button(app, 'Save').click();
  await app.getByRole('progressbar', { name: 'Saving your card…' }).waitFor();
  await button(app, 'Cancel').click();
  await app.getByRole('progressbar').waitFor({ state: 'hidden' });

  const [download] = await Promise.all([app.waitForEvent('download'), button(app, 'Save').click()]);
  expect(download.suggestedFilename()).toMatch(/^aura-[\da-f-]+\.mp4$/);
  const film = readFileSync(await download.path()).toString('base64');
  const size = await app.evaluate(async (data) => {
    const video = document.createElement('video');
    video.src = URL.createObjectURL(await (await fetch(`data:video/mp4;base64,${data}`)).blob());
    await new Promise((resolve) => video.addEventListener('loadedmetadata', resolve));
    return [video.videoWidth, video.videoHeight, video.duration > 1];
  }, film);
  expect(size).toEqual([1080, 1920, true]);
});
