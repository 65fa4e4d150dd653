// Draws the covers of programs and public workouts into content/media. `node content/covers/drawCovers.ts`
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { exercisesByCode } from '../exercises/exercisesByCode.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { COLOURS } from '../figures/colours.ts';
import { PIXELS } from '../figures/createFrames.ts';
import { drawExercise } from '../figures/drawExercise.ts';
import { FILMS } from '../films/films.table.ts';
import { COVERS, PALETTES } from './covers.table.ts';

const FOLDER = join(root, 'content/media/covers');

interface Layout {
  width: number;
  height: number;
  /** The square in which the figure stands. */
  figure: { x: number; y: number; size: number };
}

/**
 * The figure stands whole in the right third, above the title. Narrow frames show the right half, wide ones leave room
 * beside it.
 */
const COVER: Layout = { width: 1280, height: 800, figure: { x: 640, y: 16, size: 620 } };
/** What a video shows before it plays, and its small picture in lists. */
const FILM: Layout = { width: 640, height: 640, figure: { x: 0, y: 0, size: 640 } };

function drawCover(exerciseCode: string, palette: keyof typeof PALETTES, layout: Layout): string {
  const { width, height, figure } = layout;
  const [top, bottom] = PALETTES[palette];
  const exercise = exercisesByCode.get(exerciseCode);
  const drawing = exercise && drawExercise(exercise)?.closeUp;
  if (!drawing) throw new Error(`Nobody has drawn "${exerciseCode}".`);
  const placed = drawing
    .replace(
      `width="${PIXELS}" height="${PIXELS}"`,
      `x="${figure.x}" y="${figure.y}" width="${figure.size}" height="${figure.size}" overflow="visible"`,
    )
    .replaceAll(COLOURS.ground, 'none')
    .replaceAll(COLOURS.shadow, '#00000033');
  const middle = `cx="${figure.x + figure.size / 2}" cy="${figure.y + figure.size / 2}"`;
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">` +
    `<linearGradient id="light" x2="0.6" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>` +
    `<rect width="${width}" height="${height}" fill="url(#light)"/>` +
    [0.74, 0.52].map((part) => `<circle ${middle} r="${figure.size * part}" fill="#FFFFFF1A"/>`).join('') +
    `${placed}</svg>`
  );
}

mkdirSync(FOLDER, { recursive: true });
const { encodePicture, close } = await openCanvasPage();
for (const [slug, [exerciseCode, palette]] of Object.entries(COVERS)) {
  const write = async (name: string, layout: Layout) =>
    writeFileSync(
      join(FOLDER, `${name}.webp`),
      await encodePicture(drawCover(exerciseCode, palette, layout), layout.width, layout.height),
    );
  await write(slug, COVER);
  if (slug in FILMS) await write(`${slug}-film`, FILM);
}
await close();
