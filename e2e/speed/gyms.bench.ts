/*
 * Checks two things about gyms: that one seen before opens without a connection, and that
 * belonging to three of them hardly delays Today. Both jobs sign in first and then let joinGyms
 * add Runa to the gyms on the server. The first goes offline before its timed press; the second
 * compares starts of the same page before and after joining.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { openTestGym } from '../../server/src/gyms/testing/openTestGym.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { signedIn } from '../../server/src/testing/signedIn.ts';
import { findRuna } from '../findRuna.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { timeToShow } from './timeToShow.ts';

/** Milliseconds until the first goal stands on Today, the best of some starts. */
async function timeToday(app: Page) {
  const times: number[] = [];
  for (let start = 0; start < 5; start += 1) {
    await app.reload({ waitUntil: 'commit' });
    times.push(
      await app.evaluate(async () => {
        // The text may already be in the document while its screen is hidden, so being visible
        // counts too.
        const isThere = () =>
          [...document.querySelectorAll('[dir=auto]')].some(
            (one) => one.textContent === 'Drink water' && one.checkVisibility(),
          );
        while (!isThere()) await new Promise(requestAnimationFrame);
        // The page's clock starts with its navigation, so this is the time since the reload began,
        // without a start to subtract.
        return performance.now();
      }),
    );
    await app.waitForTimeout(1500);
  }
  // The best of five, as chance can make a start slower but hardly faster than the app allows.
  return Math.min(...times);
}

const joinGyms = (server: RunningServer) => {
  const owner = signedIn(server, 'owner');
  // The keys become the slugs, the values the names that the tabs are found by.
  for (const [slug, name] of Object.entries({ yard: 'The Yard', mill: 'Old Mill', dock: 'North Dock' })) {
    openTestGym(server.context, owner.userId, [findRuna(server).userId], { slug, name });
  }
};

export const jobs: BenchJob[] = [
  {
    name: 'a gym as it was last, without a connection, in ms',
    atMost: 200,
    run: () =>
      measureApp(async (app, server) => {
        await openSignedIn(app, server);
        joinGyms(server);
        await app.goto(`${server.url}/today`);
        await app.getByRole('tab', { name: 'The Yard' }).click();
        await app.getByText('Live crowd').waitFor();
        await app.waitForTimeout(3000); // everything is fetched and kept
        await app.reload();
        await app.getByRole('tab', { name: 'The Yard' }).waitFor();
        await app.waitForTimeout(4000);
        // Only after the reload, which needs the server. From here on "Live crowd" can come only
        // from what the app has kept.
        await app.context().setOffline(true);
        return timeToShow(app.getByRole('tab', { name: 'The Yard' }), 'Live crowd');
      }),
  },
  {
    name: 'how much later Today is there with three gyms than with none, in ms',
    atMost: 50,
    run: () =>
      measureApp(async (app, server) => {
        await openSignedIn(app, server);
        await app.goto(`${server.url}/today`);
        await app.waitForTimeout(4000);
        const without = await timeToday(app);
        joinGyms(server);
        // A start that is not timed, in which the gyms arrive, so that the timed ones find them
        // there.
        await app.reload();
        await app.getByRole('tab', { name: 'The Yard' }).waitFor();
        await app.waitForTimeout(3000);
        // With 300 ms before and 340 after, this gives 40. A faster second round gives 0, not a
        // negative figure.
        return Math.max(0, (await timeToday(app)) - without);
      }),
  },
];
