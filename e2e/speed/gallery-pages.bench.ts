/*
 * Measures the gallery's pages about the app in two ways: how long each takes to open, and how
 * smoothly it scrolls. Both jobs sign in, open the gallery, go through the same titles and report
 * the worst page, so one slow page is enough to miss the limit. A page is closed before the next
 * is opened, because its Continue button is both the sign that it is there and the way out.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { measureApp } from './measureApp.ts';
import { openGallery } from '../openHiddenMenu.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { worstFrame } from './worstFrame.ts';

/** Those with the most to draw. */
const PAGES = ['A day with it', 'How the Virad works', 'Progress you can see', 'Every kind of movement'];
/**
 * Given to the frame watch and to the scroll alike, so that both cover the same span.
 */
const READING_MS = 4000;

const closing = (app: Page) => app.getByRole('button', { name: 'Continue' });

/** From the press on its row until the whole page is there, for the slowest of them. */
async function openPages(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  await openGallery(app);
  let worst = 0;
  for (const title of PAGES) {
    const row = app.getByText(title, { exact: true });
    await row.scrollIntoViewIfNeeded();
    await app.waitForTimeout(1000); // the gallery's own motion
    // Pressed and timed inside the page, so that the way between Playwright and the browser is not
    // counted.
    const took = await row.evaluate(async (element) => {
      const began = performance.now();
      (element as HTMLElement).click();
      // The button of the page before must be gone by now, or this would end at once with almost
      // nothing.
      while (!document.querySelector('[aria-label="Continue"]')) await new Promise(requestAnimationFrame);
      return performance.now() - began;
    });
    worst = Math.max(worst, took);
    await closing(app).click();
  }
  return worst;
}

/** Scrolls from the page's top to its end. */
const readThrough = (app: Page) =>
  closing(app).evaluate(async (button, time) => {
    let page = button.parentElement;
    // Climbs from the button to the nearest ancestor whose content is more than a pixel taller
    // than its box; the pixel allows for rounding.
    while (page && page.scrollHeight <= page.clientHeight + 1) page = page.parentElement;
    if (!page) throw new Error('Nothing scrolls.');
    const began = performance.now();
    for (let share = 0; share < 1;) {
      await new Promise(requestAnimationFrame);
      // The place follows the clock, not the number of frames: 1000 ms of 4000 make a share of
      // 0.25. Slow frames thus make larger jumps, not a longer scroll.
      share = Math.min(1, (performance.now() - began) / time);
      page.scrollTop = share * (page.scrollHeight - page.clientHeight);
    }
  }, READING_MS);

/** The longest wait between two frames while pages are read. */
async function readPages(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  await openGallery(app);
  let worst = 0;
  for (const title of PAGES) {
    await app.getByText(title, { exact: true }).click();
    await app.waitForTimeout(1500); // its pictures are fetched
    // Not awaited yet, since it has to watch while the page is being scrolled.
    const frames = worstFrame(app, READING_MS);
    await readThrough(app);
    worst = Math.max(worst, await frames);
    await closing(app).click();
  }
  return worst;
}

export const jobs: BenchJob[] = [
  {
    name: 'a page about the app shows once its script is there, in ms',
    atMost: 300,
    run: () => measureApp(openPages),
  },
  {
    name: 'worst frame while pages about the app are scrolled, in ms',
    atMost: 32,
    run: () => measureApp(readPages),
  },
];
