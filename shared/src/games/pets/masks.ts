import { INK, rows } from './art.ts';
import type { Piece } from './catalogue.ts';
import { BW, BX, BY, CH, CW } from './geometry.ts';
import type { Layer } from './packed.ts';
import { Pix } from './pix.ts';

type Draw = (picture: Pix) => void;
/** One byte for each pixel of the pet's canvas: 1 inside. */
export type Mask = Uint8Array;

/** Smaller bits that a cut leaves over are dropped. */
const TUCK_MIN_FRAGMENT = 6;
const BESIDE = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
] as const;

const drawn = (draw: Draw) => {
  const picture = new Pix(CW, CH);
  draw(picture);
  return picture;
};

/** The topmost row that is drawn in each column, and the canvas's height where nothing is. */
export function columnTops(layers: readonly Layer[], key?: Layer['z']): Int16Array {
  const tops = new Int16Array(CW).fill(CH);
  for (const { z, at, art } of layers) {
    if (key !== undefined && z !== key) continue;
    rows(art).forEach((line, row) => {
      for (let column = 0; column < line.length; column += 1) {
        const x = at[0] + column;
        if (line.charAt(column) !== '.' && x >= 0 && x < CW) tops[x] = Math.min(tops[x] ?? CH, at[1] + row);
      }
    });
  }
  return tops;
}

type HairTest = (x: number, y: number) => boolean;
const cuts = new Map<string, HairTest>();

/** Where hair shows under a hat. The key names the view, since hats look different in each. */
export function hatCut(hat: Pick<Piece, 'id' | 'art'>, key: string, limitRow: number): HairTest {
  const name = `${key}:${hat.id}`;
  const known = cuts.get(name);
  if (known) return known;
  const tops = columnTops(hat.art.layers ?? [], 'headwear');
  const first = tops.findIndex((top) => top < CH);
  const last = tops.findLastIndex((top) => top < CH);
  const test: HairTest = (x, y) =>
    y >= limitRow || (first >= 0 && y > (tops[Math.min(last, Math.max(first, x))] ?? CH));
  cuts.set(name, test);
  return test;
}

/** How many rows a hat rises on thick hair. */
export function liftFor(hat: readonly Layer[], hair: readonly Layer[] | undefined): number {
  if (!hair) return 0;
  const hatTops = columnTops(hat);
  const hairTops = columnTops(hair, 'hair');
  let hairTop = CH;
  for (let x = BX + 9; x <= BX + BW - 10; x += 1) {
    if ((hatTops[x] ?? CH) < CH) hairTop = Math.min(hairTop, hairTops[x] ?? CH);
  }
  return Math.min(Math.max(0, BY - hairTop - 3), Math.max(0, Math.min(...hatTops)));
}

/** From above what is drawn down to its lower edge, which leaves the chin free. */
export function chinOf(draw: Draw): Mask {
  const mask = new Uint8Array(CW * CH);
  const picture = drawn(draw);
  const box = picture.bbox();
  if (!box) return mask;
  for (let x = Math.max(0, box.x - 1); x <= Math.min(CW - 1, box.x + box.w); x += 1) {
    let bottom = -1;
    for (let y = box.y; y < box.y + box.h; y += 1) {
      if (picture.has(x - 1, y) || picture.has(x, y) || picture.has(x + 1, y)) bottom = y;
    }
    for (let y = Math.max(0, box.y - 1); y <= Math.min(CH - 1, bottom + 1); y += 1) mask[y * CW + x] = 1;
  }
  return mask;
}

/** Gathers the pixels that hang together with one, corners included. */
function groupAt(start: number, belongs: (place: number) => boolean, seen: Uint8Array): number[] {
  const group = [start];
  seen[start] = 1;
  for (const place of group) {
    const x = place % CW;
    for (let dy = -1; dy <= 1; dy += 1) {
      for (let dx = -1; dx <= 1; dx += 1) {
        const next = place + dy * CW + dx;
        const isInside = x + dx >= 0 && x + dx < CW && next >= 0 && next < CW * CH;
        if (!isInside || seen[next] || !belongs(next)) continue;
        seen[next] = 1;
        group.push(next);
      }
    }
  }
  return group;
}

/** Each shape with all that it surrounds, and a pixel more. */
export function socketsOf(draw: Draw): Mask {
  const picture = drawn(draw);
  const filled = new Pix(CW, CH);
  const seen = new Uint8Array(CW * CH);
  const isDrawn = (place: number) => (picture.data[place] ?? 0) >>> 24 > 0;
  for (let start = 0; start < seen.length; start += 1) {
    if (seen[start] || !isDrawn(start)) continue;
    const across = new Map<number, [from: number, to: number]>();
    const down = new Map<number, [from: number, to: number]>();
    const widen = (spans: typeof across, line: number, at: number) => {
      const [from, to] = spans.get(line) ?? [at, at];
      spans.set(line, [Math.min(from, at), Math.max(to, at)]);
    };
    for (const place of groupAt(start, isDrawn, seen)) {
      widen(across, Math.floor(place / CW), place % CW);
      widen(down, place % CW, Math.floor(place / CW));
    }
    for (const [y, [from, to]] of across) for (let x = from; x <= to; x += 1) filled.set(x, y, INK);
    for (const [x, [from, to]] of down) for (let y = from; y <= to; y += 1) filled.set(x, y, INK);
  }
  const mask = new Uint8Array(CW * CH);
  for (const [x, y] of filled.drawn()) {
    mask[y * CW + x] = 1;
    for (const [dx, dy] of BESIDE) if (filled.isInside(x + dx, y + dy)) mask[(y + dy) * CW + x + dx] = 1;
  }
  return mask;
}

/** The box around what is drawn, a pixel larger and without its corners. */
export function faceWindowOf(draw: Draw): Mask {
  const mask = new Uint8Array(CW * CH);
  const box = drawn(draw).bbox();
  if (!box) return mask;
  const [left, top, right, bottom] = [box.x - 1, box.y - 1, box.x + box.w, box.y + box.h];
  for (let y = Math.max(0, top); y <= Math.min(CH - 1, bottom); y += 1) {
    for (let x = Math.max(0, left); x <= Math.min(CW - 1, right); x += 1) {
      const isCorner = (x === left || x === right) && (y === top || y === bottom);
      if (!isCorner) mask[y * CW + x] = 1;
    }
  }
  return mask;
}

/** Draws something around a mask, as if it were tucked behind what is there, with a line where it is cut. */
export function tucked(target: Pix, mask: Mask | null, draw: Draw): void {
  if (!mask) return draw(target);
  const picture = drawn(draw);
  const { data } = picture;
  if (!data.some((pixel, place) => pixel !== 0 && mask[place] === 1)) return target.blit(picture);
  const isCut = (place: number) => (data[place] ?? 0) >>> 24 > 0 && mask[place] === 1;
  const isKept = (place: number) => (data[place] ?? 0) >>> 24 > 0 && mask[place] !== 1;
  const edges = new Set<number>();
  for (const [x, y] of picture.drawn()) {
    if (!isCut(y * CW + x)) continue;
    for (const [dx, dy] of BESIDE) {
      const place = (y + dy) * CW + x + dx;
      if (picture.isInside(x + dx, y + dy) && isKept(place)) edges.add(place);
    }
  }
  const seen = new Uint8Array(data.length);
  for (const edge of edges) {
    if (seen[edge]) continue;
    const group = groupAt(edge, isKept, seen);
    if (group.length < TUCK_MIN_FRAGMENT) for (const place of group) data[place] = 0;
  }
  for (let place = 0; place < data.length; place += 1) {
    if (isKept(place)) target.data[place] = edges.has(place) ? INK : (data[place] ?? 0);
  }
}
