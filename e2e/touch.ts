import type { Locator, Page } from 'playwright-core';

interface Point {
  x: number;
  y: number;
}

const STEPS = 10;
const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

/** Where something lies once it stands still, and its middle. */
export async function placeOf(locator: Locator) {
  await locator.scrollIntoViewIfNeeded(); // waits for it to rest
  const place = await locator.boundingBox();
  if (!place) throw new Error('It is not on the page.');
  return { ...place, middle: { x: place.x + place.width / 2, y: place.y + place.height / 2 } };
}

/** A finger on the screen. */
export async function touch(app: Page) {
  const session = await app.context().newCDPSession(app);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });

  async function move(from: Point, to: Point, ms: number) {
    for (let step = 1; step <= STEPS; step += 1) {
      const along = (a: number, b: number) => a + ((b - a) * step) / STEPS;
      await send('touchMove', { x: along(from.x, to.x), y: along(from.y, to.y) });
      await pause(ms / STEPS);
    }
  }
  const lift = () => send('touchEnd');
  /** Sets off at once: a finger that rests at first is holding, however slowly it then moves. */
  async function slide(from: Point, to: Point, ms = 150) {
    await send('touchStart', from);
    await move(from, to, ms);
  }
  return {
    slide,
    lift,
    drag: async (...way: Parameters<typeof slide>) => {
      await slide(...way);
      await lift();
    },
    /** Two fingers beside each other, which move apart. */
    spread: async ({ x, y }: Point, from: number, to: number) => {
      const apart = (width: number) => [
        { x: x - width / 2, y, id: 0 },
        { x: x + width / 2, y, id: 1 },
      ];
      await send('touchStart', ...apart(from));
      for (let step = 1; step <= STEPS; step += 1) {
        await send('touchMove', ...apart(from + ((to - from) * step) / STEPS));
        await pause(20);
      }
      await lift();
    },
    /** Rests first, then slides and lets go. */
    hold: async (from: Point, to: Point) => {
      await send('touchStart', from);
      await pause(400);
      await move(from, to, 150);
      await lift();
    },
  };
}
