// Draws the covers of programs and public workouts into content/media. `node content/covers/drawCovers.ts`
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { families } from '../exercises/families.ts';
import { toExercises } from '../exercises/toExercises.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { COLOURS } from '../figures/colours.ts';
import { PIXELS } from '../figures/createFrames.ts';
import { drawExercise } from '../figures/drawExercise.ts';
import { COVERS, PALETTES } from './covers.table.ts';

const FOLDER = join(root, 'content/media/covers');
const WIDTH = 640;
const HEIGHT = 800;

const exercises = new Map(toExercises(families, () => []).map((one) => [one.exerciseCode, one]));

function drawCover(exerciseCode: string, [top, bottom]: readonly [string, string]): string {
  const exercise = exercises.get(exerciseCode);
  const figure = exercise && drawExercise(exercise)?.closeUp;
  if (!figure) throw new Error(`Nobody has drawn "${exerciseCode}".`);
  const placed = figure
    .replace(
      `width="${PIXELS}" height="${PIXELS}"`,
      `y="96" width="${WIDTH}" height="${WIDTH}" overflow="visible"`,
    )
    .replaceAll(COLOURS.ground, 'none')
    .replaceAll(COLOURS.shadow, '#00000033');
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH}" height="${HEIGHT}">` +
    `<linearGradient id="light" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>` +
    `<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#light)"/>` +
    `<circle cx="${WIDTH * 0.62}" cy="300" r="230" fill="#FFFFFF1F"/>${placed}</svg>`
  );
}

mkdirSync(FOLDER, { recursive: true });
const { encodePicture, close } = await openCanvasPage();
for (const [slug, [exerciseCode, palette]] of Object.entries(COVERS)) {
  const cover = drawCover(exerciseCode, PALETTES[palette]);
  writeFileSync(join(FOLDER, `${slug}.webp`), await encodePicture(cover, WIDTH, HEIGHT));
}
await close();
