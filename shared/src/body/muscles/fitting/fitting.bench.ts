/*
 * Measures how long work on a body's picture keeps the thread busy between two pauses, once for
 * decoding and tracing and once for fitting muscles. A job hands its work a pause function, and
 * the longest stretch between pauses is the result, next to a limit of 50 ms. The picture is drawn
 * in memory before the clock starts, so drawing it does not count.
 */
import { readFileSync } from 'node:fs';
import type { BenchJob } from '../../../../../scripts/benchJob.ts';
import { decodePng, encodePng, type Pixels } from '../../../media/png.ts';
import { getMuscleDiagramReferenceAnatomy } from '../bodyFrame.ts';
import type { BodyOutline } from '../bodyViewData.ts';
import { traceAlphaContour } from '../traceAlphaContour.ts';
import { fitMuscleDiagramCutout } from './fitMuscleDiagramCutout.ts';

const [width, height] = [1024, 1800];

/** A body with some detail, as a picture of a phone. */
async function drawPicture(): Promise<Uint8Array> {
  const pixels = new Uint8Array(width * height * 4);
  for (let y = 60; y < height - 60; y += 1)
    for (let x = 0; x < width; x += 1) {
      const isLeg = y > 1000 && Math.abs(x - 512) < 20;
      // Half the body's width follows a sine: just over 102 pixels at row 60 and 210 at row 900.
      // Below row 1000 the 39 middle columns stay clear, which parts the legs.
      if (Math.abs(x - 512) > 90 + 120 * Math.sin((y / height) * Math.PI) || isLeg) continue;
      const shade = 120 + ((x * 7 + y * 13) % 60);
      pixels.set([shade, shade - 20, shade - 40, 255], (y * width + x) * 4);
    }
  return encodePng({ pixels, width, height });
}

/** The longest time for which nothing else could run. */
async function measureBlocking(work: (pause: () => Promise<void>) => Promise<unknown>): Promise<number> {
  let longest = 0;
  let resumed = performance.now();
  const look = () => {
    longest = Math.max(longest, performance.now() - resumed);
  };
  await work(async () => {
    look();
    // setImmediate gives the event loop a turn, which an already resolved promise would not. The
    // clock restarts only afterwards, so the wait itself is not counted.
    await new Promise((done) => setImmediate(done));
    resumed = performance.now();
  });
  // No pause follows the last stretch of work, so it has to be looked at here.
  look();
  return longest;
}

const views = new URL(
  '../../../../../mobile/components/body-map/bodies/masculine-front.json',
  import.meta.url,
);
const { outline: referenceOutline } = JSON.parse(readFileSync(views, 'utf8')) as { outline: BodyOutline };

export const jobs: BenchJob[] = [
  {
    name: 'longest stretch of reading and tracing a body’s picture, in ms',
    atMost: 50,
    run: async () => {
      const bytes = await drawPicture();
      return measureBlocking(async (pause) => {
        const picture: Pixels = await decodePng(bytes, pause);
        await pause();
        traceAlphaContour(picture.pixels, picture.width, picture.height);
      });
    },
  },
  {
    name: 'longest stretch of fitting muscles onto a body, in ms',
    atMost: 50,
    run: async () => {
      const cutout = await decodePng(await drawPicture());
      const reference = getMuscleDiagramReferenceAnatomy('front', false);
      return measureBlocking((pause) =>
        fitMuscleDiagramCutout({ cutout, referenceOutline, reference, pause }),
      );
    },
  },
];
