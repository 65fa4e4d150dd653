import type { Page } from 'playwright-core';

/** The longest wait between two frames from now on, in milliseconds. */
export const worstFrame = (app: Page, duration: number) =>
  app.evaluate(async (time) => {
    let worst = 0;
    let last = performance.now();
    for (const end = last + time; last < end;) {
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      worst = Math.max(worst, now - last);
      last = now;
    }
    return worst;
  }, duration);
