import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';

/** Signs a person in, opens both workspaces once, and measures the change from one to the other. */
const measureSwitch = (measure: (app: Page) => Promise<number>) =>
  measureApp(async (app, server) => {
    await openSignedIn(app, server);
    for (const workspace of ['Goals', 'Workout']) {
      await openSwitcher(app);
      await app.getByRole('menuitem', { name: workspace }).click();
      await app
        .getByRole('heading', { name: workspace === 'Goals' ? 'Goals' : 'Today' })
        .first()
        .waitFor();
    }
    await app.waitForTimeout(1500); // what was kept awake for the last switch has gone to rest
    await openSwitcher(app);
    return measure(app);
  });

const openSwitcher = (app: Page) => app.getByRole('button', { name: /^Switch workspace/ }).click();

/** Milliseconds from the press until the other workspace is drawn. */
const timeToShow = (app: Page) =>
  app.getByRole('menuitem', { name: 'Goals' }).evaluate(async (item) => {
    const isShown = () =>
      [...document.querySelectorAll('[role=heading]')].some(
        (heading) => heading.textContent === 'Goals' && heading.checkVisibility(),
      );
    const pressed = performance.now();
    (item as HTMLElement).click();
    while (!isShown()) await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame); // the frame that it is drawn in has been handed over
    return performance.now() - pressed;
  });

/** The longest wait between two frames, in milliseconds, until the other workspace has come to rest. */
const worstFrame = (app: Page) =>
  app.getByRole('menuitem', { name: 'Goals' }).evaluate(async (item) => {
    (item as HTMLElement).click();
    let worst = 0;
    let last = performance.now();
    for (const end = last + 1200; last < end;) {
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      worst = Math.max(worst, now - last);
      last = now;
    }
    return worst;
  });

export const jobs: BenchJob[] = [
  { name: 'another workspace shows, in ms', atMost: 100, run: () => measureSwitch(timeToShow) },
  { name: 'worst frame while workspaces switch, in ms', atMost: 50, run: () => measureSwitch(worstFrame) },
];
