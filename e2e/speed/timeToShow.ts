import type { Locator } from 'playwright-core';

/** Milliseconds from a press until a text is drawn. */
export const timeToShow = (button: Locator, text: string) =>
  button.first().evaluate(async (element, wanted) => {
    const isShown = () =>
      [...document.querySelectorAll('[dir=auto]')].some(
        (one) => one.textContent === wanted && one.checkVisibility(),
      );
    const start = performance.now();
    (element as HTMLElement).click();
    while (!isShown()) await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame); // the frame that it is drawn in has been handed over
    return performance.now() - start;
  }, text);
