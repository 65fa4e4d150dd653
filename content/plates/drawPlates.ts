// Draws each dish on each plate, cut out: the ground is transparent.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  RECIPE_PLATE_STYLE_OPTIONS,
  type RecipePlateStyle,
} from '../../shared/src/food/meals/plateStyles.ts';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { arrangeFoods } from '../recipes/arrangeFoods.ts';
import { type DishKind, DISHES } from './dishes.table.ts';

const FOLDER = join(root, 'content/media/dishes');
const PIXELS = 480;

const round = (radius: number, fill: string, more = '') =>
  `<circle cx="50" cy="50" r="${radius}" fill="${fill}" ${more}/>`;
const pool = (radius: number, filling: string | undefined) => (filling ? round(radius, filling) : '');

interface Colours {
  fill: string;
  border: string;
}

/** The plate with what is poured into it, and how large the food on it is. */
const PLATES: Record<RecipePlateStyle, (colours: Colours, filling?: string) => [svg: string, scale: number]> =
  {
    recommended: ({ fill, border }, filling) => [
      round(47, '#fffaf0') +
        round(45.5, 'none', `stroke="${fill}" stroke-width="2.4"`) +
        round(35, '#fffdf8', `stroke="${border}" stroke-width=".4"`) +
        pool(32, filling),
      1,
    ],
    'clean-ceramic': ({ fill, border }, filling) => [
      round(47, fill, `stroke="${border}" stroke-width=".8"`) + round(36, '#fffdf9') + pool(32, filling),
      1,
    ],
    'charcoal-stoneware': ({ fill, border }, filling) => [
      round(47, fill, `stroke="${border}" stroke-width="1.2"`) + round(37, '#45413a') + pool(33, filling),
      1,
    ],
    'shallow-bowl': ({ fill, border }, filling) => [
      round(47, fill, `stroke="${border}" stroke-width="1"`) +
        round(42, border) +
        round(40.5, filling ?? '#efe6d3') +
        round(33, '#ffffff', 'opacity=".12"'),
      1.06,
    ],
    'bento-tray': ({ fill, border }, filling) => [
      `<rect x="4" y="9" width="92" height="82" rx="11" fill="${border}"/>
        <rect x="6" y="11" width="88" height="78" rx="9.5" fill="${fill}"/>
        <rect x="10" y="15" width="80" height="70" rx="7" fill="${filling ?? '#f7f1e7'}"/>
        <path d="M50 15v70M10 50h80" stroke="${fill}" stroke-width="2.4"/>`,
      1.08,
    ],
    'terracotta-rim': ({ fill, border }, filling) => [
      round(47, fill, `stroke="${border}" stroke-width="1"`) + round(38, '#f6ead9') + pool(34, filling),
      1,
    ],
    'no-plate': (_colours, filling) => [pool(38, filling), 1.3],
  };

mkdirSync(FOLDER, { recursive: true });
const { encodePicture, close } = await openCanvasPage();
for (const [dish, { picture, filling }] of Object.entries<DishKind>(DISHES)) {
  for (const { value, colorway } of RECIPE_PLATE_STYLE_OPTIONS) {
    const [plate, scale] = PLATES[value](colorway, filling);
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="${PIXELS}" height="${PIXELS}">
      ${plate}${arrangeFoods(picture, scale)}</svg>`;
    writeFileSync(join(FOLDER, `${dish}-${value}.webp`), await encodePicture(svg, PIXELS));
  }
}
await close();
