// Draws the meals that the local server recognises on photos.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { drawFood } from './drawFood.ts';
import { SAMPLE_PLATES } from './plates.table.ts';

const FOLDER = join(root, 'content/media/plates');
const PIXELS = 1024;

const { encodePicture, close } = await openCanvasPage();
mkdirSync(FOLDER, { recursive: true });
for (const [name, { table, foods }] of Object.entries(SAMPLE_PLATES)) {
  const drawn = foods.map((food) => drawFood(...food));
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="${PIXELS}" height="${PIXELS}">
    <rect width="100" height="100" fill="${table}"/>
    <circle cx="50" cy="51.5" r="46" fill="#000" opacity=".18"/>
    <circle cx="50" cy="50" r="46" fill="#f7f5f0"/><circle cx="50" cy="50" r="36" fill="#fff"/>
    ${drawn.join('')}</svg>`;
  writeFileSync(join(FOLDER, `${name}.jpg`), await encodePicture(svg, PIXELS, PIXELS, 'image/jpeg'));
}
await close();
