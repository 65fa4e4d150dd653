import type { Page } from 'playwright-core';
import { launchBrowser } from '../../../e2e/harness.ts';
import type { BenchJob } from '../../../scripts/benchJob.ts';
import { start } from '../../../server/src/start.ts';
import { buildKitPage } from './buildKitPage.ts';

let folder: Promise<string> | undefined;

/** Opens the kit's page, measures one thing in it and closes everything again. */
async function measureKit(query: string, measure: (page: Page) => Promise<number>) {
  const server = await start({ page: await (folder ??= buildKitPage()) });
  const browser = await launchBrowser();
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(`${server.url}/?${query}`);
  const figure = await measure(page);
  await Promise.all([browser.close(), server.close()]);
  return figure;
}

async function worstFrameWhileScrolling(page: Page) {
  await page.getByText('Workout 5', { exact: true }).waitFor();
  return page.evaluate(async () => {
    const nextFrame = () => new Promise(requestAnimationFrame);
    const isLong = (element: Element) => element.scrollHeight > element.clientHeight * 100;
    const list = [...document.querySelectorAll('div')].findLast(isLong);
    if (!list) throw new Error('There is no long list on the page.');
    await nextFrame();
    let worst = 0;
    let last = performance.now();
    for (let frame = 0; frame < 240; frame += 1) {
      list.scrollTop += 300;
      await nextFrame();
      const now = performance.now();
      worst = Math.max(worst, now - last);
      last = now;
    }
    return worst;
  });
}

/** Frames between the finger's touch and the first one that shows it. */
async function framesUntilPressed(page: Page) {
  const row = page.getByRole('button', { name: /^Account/ });
  await row.hover();
  const counted = await row.evaluateHandle((element) => {
    let frames = 0;
    const shown = new Promise<number>((resolve) => {
      const look = () => {
        frames += 1;
        if (getComputedStyle(element).opacity === '1' && frames < 60) requestAnimationFrame(look);
        else resolve(frames);
      };
      element.addEventListener('mousedown', () => requestAnimationFrame(look), { once: true });
    });
    return { shown };
  });
  await page.mouse.down();
  return counted.evaluate(({ shown }) => shown);
}

async function drawsPerThemeChange(page: Page) {
  const countDraws = () => page.evaluate(() => Number(document.body.dataset['draws']));
  await page.getByRole('button', { name: 'Use the dark appearance' }).click();
  await page.getByRole('button', { name: 'Use the light appearance' }).waitFor();
  const before = await countDraws();
  await page.getByRole('button', { name: 'Use the light appearance' }).click();
  await page.getByRole('button', { name: 'Use the dark appearance' }).waitFor();
  return (await countDraws()) - before;
}

/** The scenes with most in them. */
const CELEBRATIONS = ['fireworks-finale', 'supernova', 'phoenix-rising'];

async function worstFrameOfCelebrations(page: Page) {
  let worst = 0;
  for (const name of CELEBRATIONS) {
    await page.getByRole('button', { name, exact: true }).click();
    const skip = page.getByRole('button', { name: 'Skip celebration' });
    await skip.waitFor();
    const late = await page.evaluate(async () => {
      const nextFrame = () => new Promise<number>(requestAnimationFrame);
      let [longest, last] = [0, await nextFrame()];
      const end = last + 2600;
      while (last < end) {
        const now = await nextFrame();
        longest = Math.max(longest, now - last);
        last = now;
      }
      return longest;
    });
    worst = Math.max(worst, late);
    await skip.click();
  }
  return worst;
}

export const jobs: BenchJob[] = [
  {
    name: 'worst frame of a celebration for a year of days, in ms',
    atMost: 32,
    run: () => measureKit('section=Celebrations&days=365', worstFrameOfCelebrations),
  },
  {
    name: 'worst frame while 10,000 rows scroll, in ms',
    atMost: 50,
    run: () => measureKit('section=LongRows', worstFrameWhileScrolling),
  },
  {
    name: 'frames until a press shows',
    atMost: 1,
    run: () => measureKit('section=Rows', framesUntilPressed),
  },
  {
    name: 'draws per change of the theme',
    atMost: 1,
    run: () => measureKit('section=ThemeDraws&themeMode=light', drawsPerThemeChange),
  },
];
