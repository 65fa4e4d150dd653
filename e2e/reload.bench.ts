import type { Page } from 'playwright-core';
import type { BenchJob } from '../scripts/benchJob.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from './openSignedIn.ts';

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

const reloadTrain = () =>
  measureApp(async (app, server) => {
    await openSignedIn(app, server);
    await app.getByRole('tab', { name: 'Train', exact: true }).click();
    await app.waitForTimeout(1000); // the chosen tab is stored, and the first sync is done
    return (await measureReload(app)).kilobytes;
  });

export const jobs: BenchJob[] = [
  // Code that a later feature needs is fetched after the first screen: see "The start" in `mobile/app`.
  { name: 'scripts until Train can be used, in kB', atMost: 3300, run: reloadTrain },
];
