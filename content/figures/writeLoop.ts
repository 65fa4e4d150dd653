import { execFileSync } from 'node:child_process';
import type { Page } from 'playwright-core';
import { type Frames, PIXELS } from './createFrames.ts';

const FRAMES_PER_SECOND = 25;
const LOOP_FRAMES = 60;

/** There and back again, slower at both ends. */
const partAt = (frame: number) => (1 - Math.cos((2 * Math.PI * frame) / LOOP_FRAMES)) / 2;

interface Film {
  width: number;
  height: number;
  /** How often the movement is done. */
  times: number;
}

/** Writes a movement as a silent video. Drawings need far fewer bytes with an encoder that may take its time. */
export async function writeLoop(
  file: string,
  page: Page,
  frames: Frames,
  { width, height, times }: Film = { width: PIXELS, height: PIXELS, times: 1 },
) {
  const svgs = Array.from({ length: LOOP_FRAMES }, (_, frame) => frames(partAt(frame)));
  const pictures = await page.evaluate(
    async ({ drawings, size }) => {
      const canvas = Object.assign(document.createElement('canvas'), size);
      const encoded: string[] = [];
      for (const svg of drawings) {
        const image = new Image();
        image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
        await image.decode();
        canvas.getContext('2d')?.drawImage(image, 0, 0, size.width, size.height);
        encoded.push(canvas.toDataURL('image/png').split(',')[1] ?? '');
      }
      return encoded;
    },
    { drawings: svgs, size: { width, height } },
  );
  const once = pictures.map((picture) => Buffer.from(picture, 'base64'));
  const input = Buffer.concat(Array.from({ length: times }, () => once).flat());
  execFileSync('ffmpeg', [...ENCODER, file], { input });
}

/**
 * Colours as the pictures have them, or a video's ground would stand out from the page's; and its index before its
 * pictures, so that it starts to play at once.
 */
const ENCODER = `
  -v error -y -f image2pipe -framerate ${FRAMES_PER_SECOND} -i -
  -vf scale=out_color_matrix=bt709:out_range=tv,format=yuv420p
  -colorspace bt709 -color_primaries bt709 -color_trc iec61966-2-1
  -c:v libx264 -profile:v main -preset veryslow -tune animation -crf 28 -movflags +faststart
`
  .trim()
  .split(/\s+/);
