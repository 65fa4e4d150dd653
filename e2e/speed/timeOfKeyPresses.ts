import type { Page } from 'playwright-core';

/** How long a key press in the focused field keeps the page from anything else: the median of these. */
export async function timeOfKeyPresses(app: Page, text: string): Promise<number> {
  const times: number[] = [];
  await app.exposeFunction('report', (time: number) => times.push(time));
  await app.evaluate(() => {
    let pressed = 0;
    addEventListener('input', () => (pressed = performance.now()), true);
    addEventListener('input', () =>
      (globalThis as unknown as { report: (time: number) => void }).report(performance.now() - pressed),
    );
  });
  await app.keyboard.type(text, { delay: 200 });
  return times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)] ?? Number.NaN;
}
