import type { Browser } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { buildApp } from '../../scripts/build.ts';
import { start } from '../../server/src/start.ts';
import { launchBrowser } from '../harness.ts';

/** Milliseconds from opening the address on a fresh phone to the first text on the screen. */
async function timeToFirstText(browser: Browser, url: string) {
  const phone = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await phone.newPage();
  const started = performance.now();
  await page.goto(url, { waitUntil: 'commit' });
  // The page has a text for slow lines, which doesn't show at first.
  await page.waitForFunction(() => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const { data, parentElement } = texts.currentNode as Text;
      if (data.trim() && parentElement?.checkVisibility({ opacityProperty: true })) return true;
    }
    return false;
  });
  const took = performance.now() - started;
  await phone.close();
  return took;
}

const STARTS = 4;

const ownPage = process.env['PAGE'];
let emptyPage: Promise<string> | undefined;

async function compareWithEmptyApp() {
  emptyPage ??= buildApp('web', 'empty-app', 'e2e/empty-app');
  const empty = await start({ page: await emptyPage });
  const app = await start(ownPage ? { page: ownPage } : {});
  const browser = await launchBrowser();
  await timeToFirstText(browser, empty.url); // the first page also pays for the browser's own start
  // One slow start would decide the ratio, so the fastest of each count.
  let [own, least] = [Infinity, Infinity];
  for (let start = 0; start < STARTS; start++) {
    own = Math.min(own, await timeToFirstText(browser, app.url));
    least = Math.min(least, await timeToFirstText(browser, empty.url));
  }
  await Promise.all([browser.close(), app.close(), empty.close()]);
  return own / least;
}

export const jobs: BenchJob[] = [
  { name: "first screen, in times of an empty app's", atMost: 2, run: compareWithEmptyApp },
];
