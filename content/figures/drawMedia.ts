// Draws the exercises' thumbnails and demonstration loops into content/media. `node content/figures/drawMedia.ts [CODE …]`
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { root } from '../../scripts/tools.ts';
import { families } from '../exercises/families.ts';
import { toExercises } from '../exercises/toExercises.ts';
import { openCanvasPage } from './canvasPage.ts';
import { type Frames, PIXELS } from './createFrames.ts';
import { drawExercise } from './drawExercise.ts';
import { writeMp4 } from './writeMp4.ts';

const FOLDER = join(root, 'content/media/exercises');
const FRAMES_PER_SECOND = 25;
const LOOP_FRAMES = 60;
const THUMBNAIL_PIXELS = 240;

async function drawMedia(wanted: readonly string[]) {
  mkdirSync(FOLDER, { recursive: true });
  const { page, encodePicture, close } = await openCanvasPage();
  for (const exercise of toExercises(families, () => [])) {
    const code = exercise.exerciseCode;
    const drawn = drawExercise(exercise);
    if (!drawn || (wanted.length > 0 && !wanted.includes(code))) continue;
    const write = (ending: string, bytes: Buffer) => writeFileSync(join(FOLDER, `${code}.${ending}`), bytes);
    write('webp', await encodePicture(drawn.closeUp, THUMBNAIL_PIXELS));
    write('poster.webp', await encodePicture(drawn.frames(0), PIXELS));
    write('mp4', await encodeLoop(page, drawn.frames));
    console.log(code);
  }
  await close();
}

/** There and back again, slower at both ends. */
const partAt = (frame: number) => (1 - Math.cos((2 * Math.PI * frame) / LOOP_FRAMES)) / 2;

async function encodeLoop(page: Page, frames: Frames): Promise<Buffer> {
  const pictures = Array.from({ length: LOOP_FRAMES }, (_, frame) => frames(partAt(frame)));
  const { settings, chunks } = await page.evaluate(
    async ({ svgs, size, framesPerSecond }) => {
      const toText = (bytes: Uint8Array) =>
        btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
      const encoded: { data: string; isKey: boolean }[] = [];
      let description = '';
      const encoder = new VideoEncoder({
        output: (chunk, metadata) => {
          const bytes = new Uint8Array(chunk.byteLength);
          chunk.copyTo(bytes);
          encoded.push({ data: toText(bytes), isKey: chunk.type === 'key' });
          const given = metadata?.decoderConfig?.description;
          if (given) description = toText(new Uint8Array(given as ArrayBuffer));
        },
        error: (failure) => {
          throw failure;
        },
      });
      encoder.configure({
        codec: 'avc1.42001f', // every phone decodes the baseline profile in hardware
        width: size,
        height: size,
        bitrate: 130_000,
        framerate: framesPerSecond,
        avc: { format: 'avc' },
      });
      const canvas = new OffscreenCanvas(size, size);
      const context = canvas.getContext('2d');
      for (const [index, svg] of svgs.entries()) {
        const image = new Image();
        image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
        await image.decode();
        context?.drawImage(image, 0, 0, size, size);
        const frame = new VideoFrame(canvas, { timestamp: (index * 1_000_000) / framesPerSecond });
        encoder.encode(frame, { keyFrame: index === 0 });
        frame.close();
      }
      await encoder.flush();
      return { settings: description, chunks: encoded };
    },
    { svgs: pictures, size: PIXELS, framesPerSecond: FRAMES_PER_SECOND },
  );
  return writeMp4({
    width: PIXELS,
    height: PIXELS,
    framesPerSecond: FRAMES_PER_SECOND,
    settings: Buffer.from(settings, 'base64'),
    frames: chunks.map(({ data, isKey }) => ({ data: Buffer.from(data, 'base64'), isKey })),
  });
}

await drawMedia(process.argv.slice(2));
