/*
 * Times the Squads tab from a press until the text "You" is there, for the seeded veteran whom
 * measureAs has left on Train.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { measureAs } from './measureAs.ts';
import { timeToShow } from './timeToShow.ts';

/** The first page comes before the sync has brought 1,500 workouts. */
async function timeOfFeed(app: Page) {
  // A log of today or yesterday is the sign that the sync has come through.
  await app
    .getByText(/^(Today|Yesterday) · /)
    .first()
    .waitFor({ timeout: 60_000 });
  await app.waitForTimeout(3000);
  return timeToShow(app.getByRole('tab', { name: 'Squads', exact: true }), 'You');
}

export const jobs: BenchJob[] = [
  {
    name: 'the feed shows its first cards beside 1,500 workouts, in ms',
    atMost: 300,
    run: () => measureAs('veteran', timeOfFeed),
  },
];
