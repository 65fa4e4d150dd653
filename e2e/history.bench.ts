import type { Page } from 'playwright-core';
import type { BenchJob } from '../scripts/benchJob.ts';
import { measureAs } from './measureAs.ts';

/** Milliseconds from a press until a text of what it opens is drawn. */
const timeToShow = (app: Page, pressed: string, shown: string) =>
  app
    .getByText(pressed, { exact: true })
    .first()
    .evaluate(async (element, text) => {
      const isShown = () =>
        [...document.querySelectorAll('[role=heading]')].some(
          (heading) => heading.textContent === text && heading.checkVisibility(),
        );
      const start = performance.now();
      (element as HTMLElement).click();
      while (!isShown()) await new Promise(requestAnimationFrame);
      await new Promise(requestAnimationFrame); // the frame that it is drawn in has been handed over
      return performance.now() - start;
    }, shown);

/** The sync brings the latest log last. After it, the screens' code is fetched. */
async function settle(app: Page) {
  await app
    .getByText(/^(Today|Yesterday) · /)
    .first()
    .waitFor({ timeout: 60_000 });
  await app.waitForTimeout(3000);
}

async function timeOfHistory(app: Page) {
  await settle(app);
  return timeToShow(app, 'History', 'Last Week');
}

async function timeOfAllStatistics(app: Page) {
  await settle(app);
  await app.getByText('History', { exact: true }).first().click();
  await app.getByText('Statistics', { exact: true }).click();
  await app.getByRole('heading', { name: 'Muscles' }).waitFor();
  const workouts = app.getByRole('tab', { name: /^Workouts, / });
  const before = await workouts.getAttribute('aria-label');
  return app.getByText('All', { exact: true }).evaluate(async (element, label) => {
    const start = performance.now();
    (element as HTMLElement).click();
    const read = () =>
      document.querySelector('[role=tab][aria-label^="Workouts, "]')?.getAttribute('aria-label');
    while ((read() ?? label) === label) await new Promise(requestAnimationFrame);
    return performance.now() - start;
  }, before);
}

export const jobs: BenchJob[] = [
  {
    name: 'past workouts show beside 1,500 logs, in ms',
    atMost: 300,
    run: () => measureAs('veteran', timeOfHistory),
  },
  {
    name: 'the statistics of 1,500 logs, in ms',
    atMost: 1000,
    run: () => measureAs('veteran', timeOfAllStatistics),
  },
];
