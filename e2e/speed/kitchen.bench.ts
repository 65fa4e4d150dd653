/*
 * Times a tick on a long shopping list. measureAs seeds the accounts, lets giveLongList store the
 * list for one of them and signs that person in; timeOfTick then opens the list and presses a few
 * lines inside the page.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { findAccount } from '../../server/src/account/accounts.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { openSyncRows } from '../../server/src/sync/syncRows.ts';
import { measureAs } from './measureAs.ts';

const LINES = 200;

function giveLongList({ context }: RunningServer) {
  const userId = findAccount(context, { column: 'user_name', value: 'fresh' })?.userId ?? '';
  // Names count from 1, so index 0 is the "Food 1" that timeOfTick waits for. The remainder deals
  // the aisles out in turn, 50 lines to each.
  const items = Array.from({ length: LINES }, (_line, index) => ({
    itemId: `line-${index}`,
    name: `Food ${index + 1}`,
    quantity: 100,
    unit: 'g',
    aisle: ['PRODUCE', 'DAIRY', 'PANTRY', 'OTHER'][index % 4],
    checked: false,
  }));
  openSyncRows(context).put(
    userId,
    'shopping_lists',
    'long',
    JSON.stringify({ shoppingListId: 'long', items }),
  );
}

/** Milliseconds from a press on a line until its tick is laid out: the best of a few. */
async function timeOfTick(app: Page) {
  await app.goto(new URL('/shopping-list', app.url()).href);
  await app.getByRole('checkbox', { name: 'Food 1, 100 g' }).waitFor({ timeout: 120_000 });
  await app.waitForTimeout(3000); // the other screens' code is fetched
  return app.evaluate(async () => {
    let best = Infinity;
    // Each press takes another line, as a second one on the same line would remove its tick.
    for (const line of [...document.querySelectorAll<HTMLElement>('[role=checkbox]')].slice(0, 6)) {
      const pressed = performance.now();
      line.click();
      // Lets only microtasks run, so the figure is not rounded up to a frame, which at 60 Hz is
      // longer than the limit. The tick must therefore be set without a timer or a frame.
      while (line.getAttribute('aria-checked') !== 'true') await Promise.resolve();
      // Forces the layout now, so that its cost is counted.
      document.body.getBoundingClientRect();
      best = Math.min(best, performance.now() - pressed);
      await new Promise((done) => setTimeout(done, 500)); // it is stored
    }
    return best;
  });
}

export const jobs: BenchJob[] = [
  {
    name: `a tick on a shopping list of ${LINES} lines, in ms`,
    atMost: 16,
    run: () => measureAs('fresh', timeOfTick, giveLongList),
  },
];
