import { type ColorMap, LEGEND, rows, widthOf } from '../art.ts';
import type { PaintKit } from '../paints.ts';

/** What an effect draws on: a layer behind the pet and one in front of it. */
export interface AuraCanvas extends PaintKit {
  w: number;
  h: number;
  /** Whether the pet is there. */
  solid: (x: number, y: number) => boolean;
  set: (x: number, y: number, color: number, front?: boolean) => void;
}

type Placement = readonly [art: string, x: number, y: number];
type Offset = readonly [dx: number, dy: number];

function colorOf(canvas: AuraCanvas, character: string, legend?: ColorMap): number {
  if (character === '#') return canvas.ink;
  if (character >= '1' && character <= '4') return canvas.main(Number(character));
  if (character >= '5' && character <= '8') return canvas.accent(Number(character) - 4);
  return canvas.hex(legend?.[character] ?? LEGEND[character] ?? '#FFFFFF');
}

/** Draws pixel text. In front it leaves the pet free, unless it is forced. */
export function put(
  canvas: AuraCanvas,
  art: string,
  x: number,
  y: number,
  front = false,
  legend?: ColorMap,
  force = false,
): void {
  rows(art).forEach((line, row) => {
    for (let column = 0; column < line.length; column += 1) {
      const character = line.charAt(column);
      if (character === '.' || (front && !force && canvas.solid(x + column, y + row))) continue;
      canvas.set(x + column, y + row, colorOf(canvas, character, legend), front);
    }
  });
}

/** Pixel text around a point, with its left upper corner. */
export function corner(art: string, x: number, y: number): Placement {
  const lines = rows(art);
  return [art, Math.round(x - (widthOf(lines) - 1) / 2), Math.round(y - (lines.length - 1) / 2)];
}

export function putAt(
  canvas: AuraCanvas,
  art: string,
  x: number,
  y: number,
  front = false,
  legend?: ColorMap,
): void {
  put(canvas, ...corner(art, x, y), front, legend);
}

/** The first way to move things by which none of them touches the pet; else the last one, and false. */
export function clearOf(
  canvas: AuraCanvas,
  placements: readonly Placement[],
  offsets: readonly Offset[],
): [dx: number, dy: number, isClear: boolean] {
  const touches = (x: number, y: number) => {
    for (let dy = -1; dy <= 1; dy += 1) {
      for (let dx = -1; dx <= 1; dx += 1) if (canvas.solid(x + dx, y + dy)) return true;
    }
    return false;
  };
  const isClear = ([dx, dy]: Offset) =>
    placements.every(([art, left, top]) =>
      rows(art).every((line, row) =>
        Array.from(line).every(
          (character, column) => character === '.' || !touches(left + column + dx, top + row + dy),
        ),
      ),
    );
  const free = offsets.find(isClear);
  const [dx, dy] = free ?? offsets.at(-1) ?? [0, 0];
  return [dx, dy, free !== undefined];
}
