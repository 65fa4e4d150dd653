import { flipped, rows, widthOf } from './art.ts';
import type { Piece, PieceArt } from './catalogue.ts';
import { AHEAD_DX, BW, BX, FACE, FACE_DROP, FRONT_FACE, LOBES, type Point } from './geometry.ts';
import type { Layer, View } from './packed.ts';

/** So much further left is the face of a pet that is seen from the front. */
export const FACE_SHIFT = 6;
/** The column that parts glasses into a left and a right half. */
const BRIDGE_X = 53;
/** Where an ear's art hangs, as the pet is seen running. */
const EAR_ANCHOR: Point = [35, 54];
const FACE_BOUND_DEPTHS: ReadonlySet<Layer['z']> = new Set(['face', 'eyewear', 'faceItem', 'neck']);

interface Facing {
  /** Ahead: the pet looks where it runs. */
  facing: 'side' | 'ahead';
  view: View;
}

const moved = (layer: Layer, dx: number, dy: number): Layer => ({
  ...layer,
  at: [layer.at[0] + dx, layer.at[1] + dy],
});

/** Whether it moves with the face. What goes around the whole body never does. */
function isFaceBound({ z, at, art }: Layer): boolean {
  const spans = at[0] <= BX && at[0] + widthOf(rows(art)) >= BX + BW;
  return FACE_BOUND_DEPTHS.has(z) && !spans;
}

/** A piece as the view needs it, and how far what it paints on the body moves. */
export function artFor({ art, slot }: Pick<Piece, 'art' | 'slot'>, { facing, view }: Facing) {
  if (facing === 'ahead') {
    const layers = art.layers?.map((layer) =>
      isFaceBound(layer) ? moved(layer, AHEAD_DX, layer.z === 'neck' ? 0 : FACE_DROP) : layer,
    );
    return { art: layers ? { ...art, layers } : art, paintDx: -AHEAD_DX };
  }
  if (view === 'run') return { art, paintDx: 0 };
  const { hands, ...front } = art.front ?? {};
  const layers = front.layers ?? art.layers?.flatMap((layer) => toFront(layer, slot));
  const seen: PieceArt = { ...art, ...front, ...(layers && { layers }), ...(hands && { hands }) };
  return { art: seen, paintDx: front.body ? 0 : FACE_SHIFT };
}

function toFront(layer: Layer, slot: Piece['slot']): Layer[] {
  if (slot === 'ears') return bothEars(layer);
  if (!isFaceBound(layer)) return [layer];
  if (layer.z === 'eyewear') return [aroundEyes(layer)];
  return [moved(layer, -FACE_SHIFT, layer.z === 'faceItem' ? FACE_DROP : 0)];
}

function bothEars(layer: Layer): Layer[] {
  const [left, right] = LOBES;
  const fromAnchor = EAR_ANCHOR[0] - layer.at[0];
  const y = layer.at[1] - EAR_ANCHOR[1];
  const width = widthOf(rows(layer.art));
  return [
    { ...layer, at: [left[0] - fromAnchor, left[1] + y] },
    { ...layer, art: flipped(layer.art), at: [right[0] - (width - 1 - fromAnchor), right[1] + y] },
  ];
}

/** Glasses for eyes that are further apart: their halves move with the eyes, and the bridge is stretched. */
export function aroundEyes(layer: Layer): Layer {
  const toLeft = FRONT_FACE.eyeL[0] - FACE.eyeL[0];
  const toRight = FRONT_FACE.eyeR[0] - FACE.eyeR[0];
  const placed = new Map<string, string>();
  const places: Point[] = [];
  rows(layer.art).forEach((line, row) => {
    for (let column = 0; column < line.length; column += 1) {
      const character = line.charAt(column);
      if (character === '.') continue;
      const x = layer.at[0] + column;
      const from = x <= BRIDGE_X ? toLeft : toRight;
      const to = x < BRIDGE_X ? toLeft : toRight;
      for (let dx = from; dx <= to; dx += 1) {
        places.push([x + dx, layer.at[1] + row + FACE_DROP]);
        placed.set(`${x + dx} ${layer.at[1] + row + FACE_DROP}`, character);
      }
    }
  });
  if (!places.length) return layer;
  const [xs, ys] = [places.map(([x]) => x), places.map(([, y]) => y)];
  const [left, top, right, bottom] = [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
  const lines = Array.from({ length: bottom - top + 1 }, (_line, row) =>
    Array.from(
      { length: right - left + 1 },
      (_cell, column) => placed.get(`${left + column} ${top + row}`) ?? '.',
    )
      .join('')
      // A row that is empty keeps its place.
      .replace(/(?<=.)\.+$/, ''),
  );
  return { ...layer, at: [left, top], art: lines.join('\n') };
}
