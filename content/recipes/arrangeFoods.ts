import emoji from '@iconify-json/fluent-emoji-flat/icons.json' with { type: 'json' };
import { OWN_DRAWINGS } from './ownDrawings.table.ts';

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
/** Up to five drawings side by side in the middle of a picture of 100. */
export function arrangeFoods(foods: readonly string[], scale = 1): string {
  const places = (PLACES[foods.length] ?? []).map(([x, y, width, turn]): Place => [
    50 + (x - 50) * scale,
    50 + (y - 50) * scale,
    width * scale,
    turn,
  ]);
  return foods.map((name, index) => draw(name, places[index] ?? [50, 50, 20, 0], index)).join('');
}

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
