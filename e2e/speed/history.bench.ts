/*
 * Times the History tab and its statistics for the seeded veteran, who has years' worth of logs to
 * go through. Both measurements call settle first, so that neither the sync nor the fetching of
 * code falls into the timed part. Then one press is timed until the screen shows what it should.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { measureAs } from './measureAs.ts';
import { timeToShow } from './timeToShow.ts';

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
  return timeToShow(app.getByRole('tab', { name: 'History', exact: true }), 'Morning Run');
}

async function timeOfAllStatistics(app: Page) {
  await settle(app);
  await app.getByText('History', { exact: true }).first().click();
  await app.getByText('Statistics', { exact: true }).click();
  await app.getByRole('heading', { name: 'Muscles' }).waitFor();
  const workouts = app.getByRole('tab', { name: /^Workouts, / });
  // The label tells the figures of the current period, so a change in it shows that the new ones
  // are drawn.
  const before = await workouts.getAttribute('aria-label');
  return app.getByText('All', { exact: true }).evaluate(async (element, label) => {
    const start = performance.now();
    (element as HTMLElement).click();
    const read = () =>
      document.querySelector('[role=tab][aria-label^="Workouts, "]')?.getAttribute('aria-label');
    // If the tab is missing for a moment while it is redrawn, the old label stands in for it and
    // the wait goes on.
    while ((read() ?? label) === label) await new Promise(requestAnimationFrame);
    return performance.now() - start;
  }, before);
}

export const jobs: BenchJob[] = [
  {
    name: 'the history shows runs between 1,500 workouts and 500 activities, in ms',
    atMost: 300,
    run: () => measureAs('veteran', timeOfHistory),
  },
  {
    name: 'the statistics of 1,500 logs, in ms',
    atMost: 1000,
    run: () => measureAs('veteran', timeOfAllStatistics),
  },
];
