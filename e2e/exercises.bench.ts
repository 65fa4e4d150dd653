import type { Page } from 'playwright-core';
import type { BenchJob } from '../scripts/benchJob.ts';
import type { RunningServer } from '../server/src/start.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from './openSignedIn.ts';

/** How long a key press in the picker's search keeps the page from anything else: the median of a few. */
async function timeOfKeyPress(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await app.getByRole('button', { name: 'Start an empty workout' }).last().click();
  await app.getByRole('checkbox', { name: 'Barbell Squat' }).first().waitFor();
  await app.getByRole('textbox', { name: 'Search exercises' }).click();

  const times: number[] = [];
  await app.exposeFunction('report', (time: number) => times.push(time));
  await app.evaluate(() => {
    let pressed = 0;
    addEventListener('input', () => (pressed = performance.now()), true);
    addEventListener('input', () =>
      (globalThis as unknown as { report: (time: number) => void }).report(performance.now() - pressed),
    );
  });
  await app.keyboard.type('bench press', { delay: 200 });
  return times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)] ?? Number.NaN;
}

export const jobs: BenchJob[] = [
  { name: 'a key press in the exercise picker, in ms', atMost: 8, run: () => measureApp(timeOfKeyPress) },
];
