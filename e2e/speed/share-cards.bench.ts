/*
 * Measures the page that makes a share card for a run: how soon a pressed look is drawn, and how
 * evenly frames follow each other while a sticker is dragged over a full card. measureStudio signs
 * in, adds the run, opens its page and waits for it to settle, then hands the page to one of the
 * two measures. During the drag the pointer is moved from here while worstFrame is still running.
 */
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { root } from '../../scripts/tools.ts';
import { addRun } from '../addRun.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { worstFrame } from './worstFrame.ts';

const button = (app: Page, name: string) =>
  app.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

const PHOTOS = ['squat', 'lunge', 'curl', 'deadlift', 'overhead', 'bench-press'].map((name) =>
  join(root, `content/media/stories/${name}.webp`),
);
const STICKERS = 12;

const measureStudio = (measure: (app: Page) => Promise<number>) =>
  measureApp(async (app, server) => {
    await openSignedIn(app, server);
    const { fitnessActivityId } = addRun(server, 'Lakeside loop', 1)();
    await app.goto(`${server.url}/share-card?fitnessActivityId=${fitnessActivityId}`);
    await button(app, 'Tour poster').waitFor();
    await app.waitForTimeout(6000); // other screens' code is fetched
    return measure(app);
  });

/** Milliseconds from a press until the card is drawn. */
const timeOfLook = (app: Page) =>
  button(app, 'Tour poster').evaluate(async (element) => {
    const start = performance.now();
    (element as HTMLElement).click();
    // textContent gives letters as they stand in the document, so only a card that holds the run's
    // name in capitals ends the wait.
    while (!document.querySelector('[data-testid="card"]')?.textContent?.includes('LAKESIDE'))
      await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame); // the frame that it is drawn in has been handed over
    return performance.now() - start;
  });

/** Six photos and twelve stickers, of which the last one is dragged about. */
async function worstDragFrame(app: Page) {
  // The wait for the file chooser begins before the press that opens it, or the event could be
  // missed.
  const picking = app.waitForEvent('filechooser');
  await button(app, 'Collage').click();
  await (await picking).setFiles(PHOTOS);
  await button(app, 'Stickers').waitFor();
  const card = app.getByTestId('card');
  for (let count = 1; count <= STICKERS; count += 1) {
    await button(app, 'Add text').click();
    await app.getByRole('textbox', { name: 'Your text' }).fill(`Sticker ${count}`);
    await button(app, 'Done').click();
  }
  const box = await card.getByRole('button', { name: 'Text', exact: true }).last().boundingBox();
  if (!box) throw new Error('The last sticker is not on the card.');
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await app.mouse.move(x, y);
  await app.mouse.down();
  // The drag begins before the timing does, so that its first moves aren't measured.
  await app.mouse.move(x + 20, y + 20, { steps: 4 });
  await app.waitForTimeout(500); // the tools have gone out of the way
  // Not awaited here, because the pointer has to move while the frames are being timed.
  const worst = worstFrame(app, 2000);
  let isOver = false;
  void worst.finally(() => (isOver = true));
  for (let step = 0; !isOver; step += 1) {
    // The two sines have different periods, so the sticker weaves about its starting point, at
    // most 80 pixels to the side and 120 up or down. Step 14, for example, is at about x + 80 and
    // y - 109.
    await app.mouse.move(x + 80 * Math.sin(step / 9), y - 120 * Math.sin(step / 7));
    await new Promise((resolve) => setTimeout(resolve, 8));
  }
  return worst;
}

export const jobs: BenchJob[] = [
  { name: 'a pressed look shows its card, in ms', atMost: 300, run: () => measureStudio(timeOfLook) },
  {
    name: 'worst frame while a sticker is dragged over six photos and twelve stickers, in ms',
    atMost: 32,
    run: () => measureStudio(worstDragFrame),
  },
];
