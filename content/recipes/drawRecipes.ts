// Draws the pictures of the recipes that still lack one. Names of recipes draw those anew.
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { arrangeFoods } from './arrangeFoods.ts';
import type { DishPicture } from './HandWrittenRecipe.ts';
import { RECIPES } from './recipes.ts';

const FOLDER = join(root, 'content/media/recipes');
const PIXELS = 640;

/** Tables that food looks good on, and their stripes. */
const TABLES = [
  ['#d98f5c', '#cf824d'],
  ['#7fa08a', '#73957e'],
  ['#5f7f9c', '#54748f'],
  ['#e3b866', '#dbad57'],
  ['#b8705f', '#ad6453'],
  ['#8d86b0', '#817aa5'],
  ['#c9b79c', '#bfac8f'],
  ['#3f5d5a', '#375350'],
] as const;

const GLASS_SCALE = 0.82;

/** What the food lies in, seen from above. A filling is the colour of porridge, soup or sauce. */
const VESSELS: Record<DishPicture['in'], (filling: string) => string> = {
  plate: (
    filling,
  ) => `<circle cx="50" cy="50" r="43" fill="#f7f4ee"/><circle cx="50" cy="50" r="34" fill="#fffdf8"/>
    <circle cx="50" cy="50" r="34" fill="none" stroke="#e7e1d6" stroke-width=".6"/>
    ${filling ? `<circle cx="50" cy="50" r="29" fill="${filling}"/>` : ''}`,
  bowl: (
    filling,
  ) => `<circle cx="50" cy="50" r="42" fill="#f3eee4"/><circle cx="50" cy="50" r="38" fill="#d9d2c4"/>
    <circle cx="50" cy="51" r="36.5" fill="${filling || '#fffdf8'}"/>
    <circle cx="50" cy="51" r="30" fill="#fff" opacity=".12"/>`,
  pan: (
    filling,
  ) => `<rect x="84" y="45" width="22" height="10" rx="5" fill="#2b2e33" transform="rotate(-35 50 50)"/>
    <circle cx="50" cy="50" r="42" fill="#3a3e45"/><circle cx="50" cy="50" r="38" fill="#2b2e33"/>
    <circle cx="50" cy="50" r="36" fill="${filling || '#44484f'}"/>`,
  glass: (filling) => `<circle cx="50" cy="50" r="38" fill="#fff" opacity=".55"/>
    <circle cx="50" cy="50" r="34" fill="${filling}"/><circle cx="50" cy="50" r="27" fill="#fff" opacity=".14"/>`,
};

function drawPicture({ in: vessel, filling = '', foods }: DishPicture, place: number) {
  const [table, stripe] = TABLES[place % TABLES.length] ?? TABLES[0];
  const stripes = Array.from(
    { length: 9 },
    (_none, index) => `<rect x="${index * 24 - 60}" y="-40" width="12" height="200" fill="${stripe}"/>`,
  );
  const scale = vessel === 'glass' ? GLASS_SCALE : 1;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="${PIXELS}" height="${PIXELS}">
    <rect width="100" height="100" fill="${table}"/>
    <g transform="rotate(28 50 50)">${stripes.join('')}</g>
    <circle cx="51" cy="53" r="${vessel === 'glass' ? 38 : 42}" fill="#000" opacity=".2"/>
    ${VESSELS[vessel](filling)}
    ${arrangeFoods(foods, scale)}</svg>`;
}

mkdirSync(FOLDER, { recursive: true });
const asked = process.argv.slice(2);
const { encodePicture, close } = await openCanvasPage();
for (const [place, [slug, { picture }]] of Object.entries(RECIPES).entries()) {
  const file = join(FOLDER, `${slug}.webp`);
  if (asked.length > 0 ? !asked.includes(slug) : existsSync(file)) continue;
  writeFileSync(file, await encodePicture(drawPicture(picture, place), PIXELS));
}
await close();
