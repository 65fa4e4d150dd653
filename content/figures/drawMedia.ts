// Draws the exercises' thumbnails and demonstration loops into content/media, for both appearances. It needs ffmpeg.
// `node content/figures/drawMedia.ts [CODE …]`
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { families } from '../exercises/families.ts';
import { toExercises } from '../exercises/toExercises.ts';
import { openCanvasPage } from './canvasPage.ts';
import { darken } from './colours.ts';
import { drawExercise } from './drawExercise.ts';
import { writeLoop } from './writeLoop.ts';

const FOLDER = join(root, 'content/media/exercises');
const THUMBNAIL_PIXELS = 240;
const APPEARANCES = [
  { folder: FOLDER, inked: (svg: string) => svg },
  { folder: join(FOLDER, 'dark'), inked: darken },
];

const wanted = process.argv.slice(2);
const { page, encodePicture, close } = await openCanvasPage();
// `recursive` also creates the parent folders, FOLDER among them, and accepts folders that already
// exist, so the writes below always find their place.
mkdirSync(join(FOLDER, 'dark'), { recursive: true });
for (const exercise of toExercises(families, () => [])) {
  const code = exercise.exerciseCode;
  const drawn = drawExercise(exercise);
  // Codes are compared exactly as typed. Without arguments, each exercise that has a drawing is
  // written; a requested code without one is skipped silently.
  if (!drawn || (wanted.length > 0 && !wanted.includes(code))) continue;
  for (const { folder, inked } of APPEARANCES) {
    const thumbnail = await encodePicture(inked(drawn.closeUp), THUMBNAIL_PIXELS);
    writeFileSync(join(folder, `${code}.webp`), thumbnail);
    // Frames are recoloured after drawing, so both appearances show the same movement. The loops
    // share one `page`, so each is awaited before the next begins.
    await writeLoop(join(folder, `${code}.mp4`), page, (part) => inked(drawn.frames(part)));
  }
  console.log(code);
}
await close();
