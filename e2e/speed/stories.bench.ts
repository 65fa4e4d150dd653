/*
 * Times how soon the pictures of a story show: the first after a press on a face, the second after
 * a press on Next. Both jobs use timeToPicture, which presses inside the page and then looks for
 * the picture at each frame.
 */
import type { Locator, Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { measureAs } from './measureAs.ts';

/** Milliseconds from a press until a picture is drawn. */
const timeToPicture = (button: Locator, name: string) =>
  button.last().evaluate(async (element, wanted) => {
    // complete is also true of an image that failed to load, so its width is checked as well.
    const isShown = () =>
      [...document.images].some((one) => one.alt === wanted && one.complete && one.naturalWidth > 0);
    const start = performance.now();
    (element as HTMLElement).click();
    while (!isShown()) await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame); // the frame that it is drawn in has been handed over
    return performance.now() - start;
  }, name);

async function timeOfOpening(app: Page) {
  await app.getByRole('tab', { name: 'Squads', exact: true }).click();
  const face = app.getByRole('button', { name: 'New story of Mia Torres' });
  await face.waitFor();
  await app.waitForTimeout(3000); // the viewer is fetched behind the feed
  return timeToPicture(face, 'Mia Torres, 1 of 3');
}

async function timeOfNext(app: Page) {
  // Called for its effect, and its time is dropped: the story has to stand open at picture 1
  // before Next can lead to picture 2.
  await timeOfOpening(app);
  await app.waitForTimeout(1000);
  return timeToPicture(app.getByRole('button', { name: 'Next', exact: true }), 'Mia Torres, 2 of 3');
}

export const jobs: BenchJob[] = [
  {
    name: 'a pressed face shows the first picture of its story, in ms',
    atMost: 300,
    run: () => measureAs('veteran', timeOfOpening),
  },
  {
    name: 'a tap shows the next picture of a story, in ms',
    atMost: 100,
    run: () => measureAs('veteran', timeOfNext),
  },
];
