import type { Page } from 'playwright-core';
import type { BenchJob } from '../scripts/benchJob.ts';
import { start } from '../server/src/start.ts';
import { launchBrowser } from './harness.ts';
import { signUp } from './signUp.ts';

const ownPage = process.env['PAGE'];

/** Signs somebody up, has them see both workspaces once, and measures the way from one to the other. */
async function measureSwitch(measure: (app: Page) => Promise<number>) {
  const server = await start(ownPage ? { page: ownPage } : {});
  const browser = await launchBrowser();
  const app = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await app.goto(server.url);
  await signUp(app, server, 'runa');
  for (const workspace of ['Goals', 'Workout']) {
    await openSwitcher(app);
    await app.getByRole('menuitem', { name: workspace }).click();
    await app
      .getByRole('heading', { name: workspace === 'Goals' ? 'Goals' : 'Today' })
      .first()
      .waitFor();
  }
  await app.waitForTimeout(1500); // what was kept awake for the last switch has gone to rest
  await openSwitcher(app);
  const figure = await measure(app);
  await Promise.all([browser.close(), server.close()]);
  return figure;
}

const openSwitcher = (app: Page) => app.getByRole('button', { name: /^Switch workspace/ }).click();

/** Milliseconds from the press until the other workspace is drawn. */
const timeToShow = (app: Page) =>
  app.getByRole('menuitem', { name: 'Goals' }).evaluate(async (item) => {
    const isShown = () =>
      [...document.querySelectorAll('[role=heading]')].some(
        (heading) => heading.textContent === 'Goals' && heading.checkVisibility(),
      );
    const pressed = performance.now();
    (item as HTMLElement).click();
    while (!isShown()) await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame); // the frame that it is drawn in has been handed over
    return performance.now() - pressed;
  });

/** The longest wait between two frames, in milliseconds, until the other workspace has come to rest. */
const worstFrame = (app: Page) =>
  app.getByRole('menuitem', { name: 'Goals' }).evaluate(async (item) => {
    (item as HTMLElement).click();
    let worst = 0;
    let last = performance.now();
    for (const end = last + 1200; last < end;) {
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      worst = Math.max(worst, now - last);
      last = now;
    }
    return worst;
  });

export const jobs: BenchJob[] = [
  { name: 'another workspace shows, in ms', atMost: 100, run: () => measureSwitch(timeToShow) },
  { name: 'worst frame while workspaces switch, in ms', atMost: 50, run: () => measureSwitch(worstFrame) },
];
