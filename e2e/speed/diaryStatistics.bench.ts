import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { measureAs } from './measureAs.ts';

/** From a press on "All" until the figures of three years stand where those of four weeks did. */
async function timeOfAllStatistics(app: Page) {
  await app.getByRole('tab', { name: 'Fuel', exact: true }).click();
  await app.getByText('Statistics', { exact: true }).click();
  const heading = app.getByText('A day, on average');
  await heading.waitFor({ timeout: 60_000 });
  await app.waitForTimeout(3000);
  const card = await heading.locator('..').elementHandle();
  return app.getByText('All', { exact: true }).evaluate(async (element, figures) => {
    const before = figures?.textContent;
    const start = performance.now();
    (element as HTMLElement).click();
    while (figures?.textContent === before) await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame); // the frame that it is drawn in has been handed over
    return performance.now() - start;
  }, card);
}

/** The sync brings the diary sooner without thousands of workouts. */
const leaveOutWorkouts = ({ context }: RunningServer) =>
  context.database.exec("DELETE FROM sync_rows WHERE table_name = 'workouts'");

export const jobs: BenchJob[] = [
  {
    name: 'the statistics of 13,000 diary entries, in ms',
    atMost: 200,
    run: () => measureAs('veteran', timeOfAllStatistics, leaveOutWorkouts),
  },
];
