// Draws the pictures of the recipes that still lack one. Names of recipes draw those anew.
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import emoji from '@iconify-json/fluent-emoji-flat/icons.json' with { type: 'json' };
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import type { DishPicture } from './HandWrittenRecipe.ts';
import { OWN_DRAWINGS } from './ownDrawings.table.ts';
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

type Place = readonly [x: number, y: number, width: number, turn: number];

/** Where so many foods lie on a picture of 100: their middle, width and turn. */
const PLACES: Readonly<Record<number, readonly Place[]>> = {
  1: [[50, 50, 56, 0]],
  2: [
    [37, 42, 42, -8],
    [62, 60, 42, 10],
  ],
  3: [
    [36, 39, 36, -12],
    [66, 42, 36, 10],
    [49, 67, 36, 0],
  ],
  4: [
    [36, 36, 32, -12],
    [65, 36, 32, 10],
    [36, 65, 32, 8],
    [65, 65, 32, -8],
  ],
  5: [
    [50, 29, 28, 0],
    [71, 45, 28, 12],
    [63, 69, 28, -10],
    [37, 69, 28, 10],
    [29, 45, 28, -12],
  ],
};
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

const drawings: Readonly<Record<string, { body: string } | undefined>> = emoji.icons;

function draw(name: string, [x, y, width, turn]: Place, place: number) {
  const body = OWN_DRAWINGS[name] ?? drawings[name]?.body;
  if (!body) throw new Error(`Nobody has drawn "${name}".`);
  // Gradients and masks are told apart by their ids, which each drawing counts from the same start.
  const own = body.replaceAll(/\b(id="|url\(#|href="#)/g, `$1d${place}-`);
  return `<g transform="rotate(${turn} ${x} ${y})">
    <ellipse cx="${x}" cy="${y + width * 0.36}" rx="${width * 0.38}" ry="${width * 0.1}" fill="#000" opacity=".13"/>
    <svg x="${x - width / 2}" y="${y - width / 2}" width="${width}" height="${width}" viewBox="0 0 32 32">${own}</svg></g>`;
}

function drawPicture({ in: vessel, filling = '', foods }: DishPicture, place: number) {
  const [table, stripe] = TABLES[place % TABLES.length] ?? TABLES[0];
  const stripes = Array.from(
    { length: 9 },
    (_none, index) => `<rect x="${index * 24 - 60}" y="-40" width="12" height="200" fill="${stripe}"/>`,
  );
  const scale = vessel === 'glass' ? GLASS_SCALE : 1;
  const places = (PLACES[foods.length] ?? []).map(([x, y, width, turn]): Place => [
    50 + (x - 50) * scale,
    50 + (y - 50) * scale,
    width * scale,
    turn,
  ]);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="${PIXELS}" height="${PIXELS}">
    <rect width="100" height="100" fill="${table}"/>
    <g transform="rotate(28 50 50)">${stripes.join('')}</g>
    <circle cx="51" cy="53" r="${vessel === 'glass' ? 38 : 42}" fill="#000" opacity=".2"/>
    ${VESSELS[vessel](filling)}
    ${foods.map((name, index) => draw(name, places[index] ?? [50, 50, 20, 0], index)).join('')}</svg>`;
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
