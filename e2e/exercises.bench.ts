import type { BenchJob } from '../scripts/benchJob.ts';
import { start } from '../server/src/start.ts';
import { launchBrowser } from './harness.ts';
import { signUp } from './signUp.ts';

const { PAGE } = process.env;

/** How long a key press in the picker's search keeps the page from anything else: the median of a few. */
async function timeOfKeyPress() {
  const server = await start(PAGE ? { page: PAGE } : {});
  const browser = await launchBrowser();
  const app = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await app.goto(server.url);
  await signUp(app, server, 'mia');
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
  await Promise.all([browser.close(), server.close()]);
  return times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)] ?? Number.NaN;
}

export const jobs: BenchJob[] = [
  { name: 'a key press in the exercise picker, in ms', atMost: 8, run: timeOfKeyPress },
];
