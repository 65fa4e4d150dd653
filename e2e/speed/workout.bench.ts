import type { Page } from 'playwright-core';
import { findAccount } from '../../server/src/account/accounts.ts';
import type { BenchJob } from '../../scripts/benchJob.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { openSyncRows } from '../../server/src/sync/syncRows.ts';
import { slowDownToCheapPhone } from './measureApp.ts';
import { measureAs } from './measureAs.ts';

/** An open log of twelve exercises with six sets each. */
function giveLongWorkout({ context }: RunningServer) {
  const userId = findAccount(context, { column: 'user_name', value: 'fresh' })?.userId ?? '';
  const setMeasurements = ['WEIGHT', 'REPS'].map((measurementCode) => ({ measurementCode }));
  const log = {
    workoutId: 'long',
    workoutType: 'Log',
    workoutTitle: 'Long',
    workoutLogStartedAt: new Date(context.now()).toISOString(),
    workoutData: Array.from({ length: 12 }, (_exercise, index) => ({
      exerciseCode: `EXERCISE.${index}`,
      exerciseName: `Exercise ${index + 1}`,
      exerciseOrder: index,
      exerciseData: Array.from({ length: 6 }, () => ({ setMeasurements })),
    })),
  };
  openSyncRows(context).put(userId, 'workouts', log.workoutId, JSON.stringify(log));
}

/** The watch and the lock screen follow what is typed, on phones that have them. */
async function letOthersFollow(app: Page) {
  await app.evaluate(() => {
    localStorage.setItem('corvanta-simulated-watch', 'on');
    localStorage.setItem('corvanta-simulated-lock-screen', 'on');
  });
  await app.reload();
  await app.getByText('Watch', { exact: true }).waitFor();
}

/** Milliseconds from a press until its digit is laid out: the best of a few, none of which may draw anything else. */
async function timeOfKeyPress(app: Page, slowDown = async (_app: Page) => {}) {
  await letOthersFollow(app);
  await app.getByRole('button', { name: 'Change the view' }).click();
  await app.getByRole('radio', { name: /^List/ }).click();
  await app.getByRole('button', { name: 'Use list view' }).click();
  await app.getByRole('button', { name: 'Weight, Set 1' }).first().click();
  await app.getByRole('tab', { name: 'Keys' }).click();
  await app.waitForTimeout(1000); // the keyboard has come to rest
  await slowDown(app);
  return app.evaluate(async () => {
    const keyboard = document.querySelector('[data-testid=corvanta-keyboard]');
    const cell = document.querySelector('[aria-label="Weight, Set 1"]');
    const drawn: Node[] = [];
    const observer = new MutationObserver((changes) => drawn.push(...changes.map(({ target }) => target)));
    observer.observe(document.body, { subtree: true, childList: true, characterData: true });

    let best = Infinity;
    let typed = '';
    for (const digit of ['1', '2', '3', '4', '5', '6']) {
      const key = keyboard?.querySelector<HTMLElement>(`[aria-label="${digit}"]`);
      if (!keyboard || !cell || !key) throw new Error('There is nothing to type with.');
      typed += digit;
      drawn.length = 0;
      const pressed = performance.now();
      key.click();
      while (!cell.textContent?.includes(typed)) await Promise.resolve();
      document.body.getBoundingClientRect();
      best = Math.min(best, performance.now() - pressed);
      await new Promise(requestAnimationFrame);
      const others = drawn.filter((node) => !cell.contains(node) && !keyboard.contains(node));
      if (others.length > 0) throw new Error(`The key press drew ${others.length} other nodes.`);
    }
    return best;
  });
}

/** Milliseconds from the press on a template until its sets can be typed into. */
async function timeToOpen(app: Page, slowDown = async (_app: Page) => {}) {
  const template = app.getByRole('button', { name: 'Start Full Body' });
  await template.waitFor({ timeout: 120_000 }); // the years of a diary arrive first
  await app.waitForTimeout(3000); // the years of logs are all on the device
  await slowDown(app);
  return template.evaluate(async (button) => {
    const pressed = performance.now();
    (button as HTMLElement).click();
    while (!document.querySelector('[aria-label="Weight, Set 1"]')) await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame); // the frame that it is drawn in has been handed over
    return performance.now() - pressed;
  });
}

export const jobs: BenchJob[] = [
  {
    name: 'a key press in a long workout, in ms',
    atMost: 16,
    run: () => measureAs('fresh', timeOfKeyPress, giveLongWorkout),
  },
  {
    name: 'the same on a cheap phone, in ms',
    atMost: 50,
    run: () => measureAs('fresh', (app) => timeOfKeyPress(app, slowDownToCheapPhone), giveLongWorkout),
  },
  {
    name: 'a workout opens beside 1,500 logs, in ms',
    atMost: 300,
    run: () => measureAs('veteran', timeToOpen),
  },
  {
    name: 'it opens on a cheap phone, in ms',
    atMost: 500,
    run: () => measureAs('veteran', (app) => timeToOpen(app, slowDownToCheapPhone)),
  },
];
