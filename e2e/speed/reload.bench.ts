import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { measureApp, slowDownToCheapPhone } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';

/** Reloads the page for a signed-in person and measures when a workout can be started. */
async function measureReload(app: Page) {
  await app.reload({ waitUntil: 'commit' });
  return app.evaluate(async () => {
    const isUsable = () =>
      [...document.querySelectorAll('[role=button]')].some(
        (button) => button.textContent?.includes('Start an empty workout') && button.checkVisibility(),
      );
    while (!isUsable()) await new Promise(requestAnimationFrame);
    const milliseconds = performance.now();
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const scripts = files.filter(({ name, startTime }) => name.endsWith('.js') && startTime < milliseconds);
    const sizes = new Map(scripts.map(({ name, decodedBodySize }) => [name, decodedBodySize]));
    return { milliseconds, kilobytes: [...sizes.values()].reduce((sum, size) => sum + size, 0) / 1000 };
  });
}

const measureSignedIn = (measure: (app: Page) => Promise<number>) =>
  measureApp(async (app, server) => {
    await openSignedIn(app, server);
    await app.getByRole('tab', { name: 'Train', exact: true }).click();
    await app.waitForTimeout(2000); // the chosen tab is stored, and the first sync is done
    return measure(app);
  });

export const jobs: BenchJob[] = [
  {
    // What later features bring is fetched after the first screen: see "The start" in `mobile/app`.
    name: 'scripts until Train can be used, in kB',
    atMost: 2800,
    run: () => measureSignedIn(async (app) => (await measureReload(app)).kilobytes),
  },
  {
    name: 'Train after a reload on a cheap phone, in ms',
    atMost: 1500,
    run: () =>
      measureSignedIn(async (app) => {
        // A browser keeps the compiled scripts of a page that it has opened a few times.
        for (let start = 0; start < 3; start++) {
          await measureReload(app);
          await app.waitForTimeout(1000);
        }
        await slowDownToCheapPhone(app);
        return (await measureReload(app)).milliseconds;
      }),
  },
];
