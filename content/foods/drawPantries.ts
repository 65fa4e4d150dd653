// Draws the shelves that the local server recognises on photos.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { drawFood } from './drawFood.ts';
import { SAMPLE_PANTRIES } from './pantries.table.ts';

const FOLDER = join(root, 'content/media/pantries');
const PIXELS = 1024;
const ACROSS = 3;

const { encodePicture, close } = await openCanvasPage();
mkdirSync(FOLDER, { recursive: true });
for (const [name, { wall, shelf, items }] of Object.entries(SAMPLE_PANTRIES)) {
  const shelves = [31, 62, 93].map(
    (y) => `<rect y="${y + 1.6}" width="100" height="3" fill="#000" opacity=".14"/>
      <rect y="${y}" width="100" height="2.6" fill="${shelf}"/>`,
  );
  const drawn = items.map(([drawing], place) =>
    drawFood(drawing, 6 + (place % ACROSS) * 31, 6 + Math.floor(place / ACROSS) * 31, 26),
  );
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="${PIXELS}" height="${PIXELS}">
    <rect width="100" height="100" fill="${wall}"/>${shelves.join('')}${drawn.join('')}</svg>`;
  writeFileSync(join(FOLDER, `${name}.jpg`), await encodePicture(svg, PIXELS, PIXELS, 'image/jpeg'));
}
await close();
