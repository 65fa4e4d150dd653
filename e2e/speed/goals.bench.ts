/*
 * Measures Today with 30 daily goals, each with an entry for every day of three years: how fast
 * the list opens, and how fast a tick shows. The rows are written straight into the server's sync
 * rows and reach the app by its own sync. openGoals must run first in both jobs, as it signs in,
 * seeds and waits for the last goal; timeUntil then presses and watches inside the page.
 */
import { addDaysYmd, todayIso } from '@corvanta/shared/src/utils/localDay';
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { inTransaction } from '../../server/src/database/inTransaction.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { openSyncRows } from '../../server/src/sync/syncRows.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';

const GOALS = 30;
const DAYS = 3 * 365;

/** Many goals that were kept for years. The last one arrives last. */
function seedGoals({ context }: RunningServer) {
  const rows = openSyncRows(context);
  const row = context.database.prepare("SELECT user_id FROM accounts WHERE email = 'runa@example.com'").get();
  const userId = String(row?.user_id);
  for (let number = 1; number <= GOALS; number += 1) {
    const goalInstanceId = `goal-${number}`;
    // Starts at 1, so today has no entry and Habit 3 is left for the second job to tick. The
    // oldest entry, 1095 days back, falls on the goal's startDate.
    for (let ago = 1; ago <= DAYS; ago += 1) {
      const entryDate = addDaysYmd(todayIso(), -ago);
      const entry = { creatorGoalProgressId: `${number}-${ago}`, goalInstanceId, entryDate, value: 1 };
      rows.put(userId, 'goal_progress', entry.creatorGoalProgressId, JSON.stringify(entry));
    }
    const goal = {
      goalInstanceId,
      name: `Habit ${number}`,
      measurementType: 'CHECKBOX',
      cadence: 'DAILY',
      isOwner: true,
      startDate: addDaysYmd(todayIso(), -DAYS),
    };
    // Put after the goal's own entries, and for goal 30 after everything else: openGoals takes the
    // sight of that goal as the sign that the rest has come.
    rows.put(userId, 'goal_instances', goalInstanceId, JSON.stringify(goal));
  }
}

async function openGoals(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  // One transaction for 30 × 1095 = 32,850 entries and 30 goals, instead of one for each row.
  inTransaction(server.context, () => seedGoals(server));
  await app.goto(`${server.url}/today`);
  await app.getByText(`Habit ${GOALS}`).waitFor({ timeout: 240_000 });
  await app.waitForTimeout(3000); // the other screens' code is fetched
}

/** Milliseconds from a press until something is on screen. */
const timeUntil = (app: Page, press: string, shown: string) =>
  app.evaluate(
    async ([pressed, awaited]) => {
      const start = performance.now();
      document.querySelector<HTMLElement>(pressed)?.click();
      // Looks once a frame, so the figure is accurate to about a frame.
      while (!document.querySelector(awaited)) await new Promise(requestAnimationFrame);
      return performance.now() - start;
    },
    [press, shown] as const,
  );

export const jobs: BenchJob[] = [
  {
    name: 'the list of 30 goals kept for three years opens, in ms',
    atMost: 300,
    run: () =>
      measureApp(async (app, server) => {
        await openGoals(app, server);
        await app.getByTestId('tab-train').click();
        // Clears the document of the list from the first visit, where the selector could find
        // Habit 30 before the tab is pressed. The data was synced before, so the timed press does
        // not wait for the seeding.
        await app.reload();
        await app.getByTestId('tab-train').click();
        await app.waitForTimeout(3000);
        return timeUntil(app, '[data-testid="tab-today"]', `[aria-label="Habit ${GOALS}"]`);
      }),
  },
  {
    name: 'a tick among them shows, in ms',
    atMost: 50,
    run: () =>
      measureApp(async (app, server) => {
        await openGoals(app, server);
        // Both selectors name the same box; the second matches once it is ticked.
        return timeUntil(app, '[aria-label="Habit 3"]', '[aria-label="Habit 3"][aria-checked="true"]');
      }),
  },
];
