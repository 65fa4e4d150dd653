import type { Pixels } from '../../../media/png.ts';
import {
  FRAME_HEIGHT,
  FRAME_WIDTH,
  type MuscleDiagramReferenceAnatomy,
  PICTURE_SCALE,
} from '../bodyFrame.ts';
import {
  type BodyOutline,
  followKnots,
  type MuscleDiagramViewData,
  type MuscleWarp,
  type NeckYMap,
} from '../bodyViewData.ts';
import { LEAST_ALPHA, traceAlphaContour } from '../traceAlphaContour.ts';
import { findEyeLine } from './cutoutEyeLine.ts';
import { mapViewBox } from './frameMapping.ts';
import {
  type Bounds,
  expandBounds,
  findLegSplitY,
  findPixelBounds,
  findShoulderY,
  rowSpans,
} from './pixelScans.ts';

/** What the fitted pictures measure. */
export const FITTED_SIZE = { width: FRAME_WIDTH * PICTURE_SCALE, height: FRAME_HEIGHT * PICTURE_SCALE };

interface FitOptions {
  /** The body with a transparent ground. */
  cutout: Pixels;
  /** The line around the body for which the muscles are drawn. */
  referenceOutline: BodyOutline;
  reference: MuscleDiagramReferenceAnatomy;
  /** Lets other work run. */
  pause?: () => Promise<void>;
}

export interface FittedCutout extends MuscleDiagramViewData {
  picture: Pixels;
}

const isOpaque = (_red: number, _green: number, _blue: number, alpha: number) => alpha > LEAST_ALPHA;

/** Places somebody's body in the frame of the map, and finds out how the drawn muscles must be bent onto it. */
export async function fitMuscleDiagramCutout({
  cutout,
  referenceOutline,
  reference,
  pause = async () => {},
}: FitOptions): Promise<FittedCutout | null> {
  const found = findPixelBounds(cutout.pixels, cutout.width, cutout.height, isOpaque);
  if (!found) return null;
  await pause();
  const model = measure(fillOutline(referenceOutline));
  if (!model) return null;
  await pause();
  const bounds = expandBounds(found, cutout.width, cutout.height);
  const picture = await place(cutout, bounds, model, pause);
  const body = measure(picture);
  if (!body) return null;
  await pause();
  const muscleWarp = await bend(model, body, pause);
  const neckYMap = mapNeck(reference, picture, muscleWarp, body);
  await pause();
  const outline = traceAlphaContour(picture.pixels, picture.width, picture.height);
  await pause();
  return { picture, outline, muscleWarp, neckYMap, eyeLine: findEyeLine(picture, reference) };
}

interface Measured {
  bounds: Bounds;
  /** Heights that every body has, in rows: top, shoulders, crotch, soles. */
  heights: readonly [number, number, number, number];
  isBodyContentAt: (x: number, y: number) => boolean;
  /** Where the arms part from the trunk. */
  bodyArmpit: number;
}

function measure({ pixels, width, height }: Pixels): Measured | null {
  const bounds = findPixelBounds(pixels, width, height, isOpaque);
  if (!bounds) return null;
  const isBodyContentAt = (x: number, y: number) => (pixels[(y * width + x) * 4 + 3] ?? 0) > LEAST_ALPHA;
  const shoulder = findShoulderY(pixels, width, bounds, isOpaque);
  const crotch = findLegSplitY(pixels, width, bounds, isOpaque);
  let bodyArmpit = shoulder;
  while (bodyArmpit < crotch && rowSpans(bodyArmpit, width, isBodyContentAt).length < 3) bodyArmpit += 1;
  return {
    bounds,
    heights: [bounds.y, shoulder, crotch, bounds.y + bounds.height - 1],
    isBodyContentAt,
    bodyArmpit,
  };
}

/** The model's body as pixels, so that both are measured in one way. */
function fillOutline(outline: BodyOutline): Pixels {
  const { width, height } = FITTED_SIZE;
  const pixels = new Uint8Array(width * height * 4);
  const points = outline.map(([x, y]) => [x * width, y * height] as const);
  for (let row = 0; row < height; row += 1) {
    const y = row + 0.5;
    const crossings = points
      .flatMap(([x1, y1], index) => {
        const [x2, y2] = points[(index + 1) % points.length] ?? [x1, y1];
        return y1 <= y === y2 <= y ? [] : [x1 + ((y - y1) / (y2 - y1)) * (x2 - x1)];
      })
      .sort((a, b) => a - b);
    for (let pair = 0; pair + 1 < crossings.length; pair += 2)
      for (let x = Math.ceil(crossings[pair] ?? 0); x < (crossings[pair + 1] ?? 0); x += 1)
        pixels[(row * width + x) * 4 + 3] = 255;
  }
  return { pixels, width, height };
}

/** Draws the body as tall as the model, in its place. */
async function place(
  cutout: Pixels,
  from: Bounds,
  model: Measured,
  pause: () => Promise<void>,
): Promise<Pixels> {
  const { width, height } = FITTED_SIZE;
  const scale = Math.min(model.bounds.height / from.height, width / from.width);
  const middle = model.bounds.x + model.bounds.width / 2;
  const left = Math.min(Math.max(0, middle - (from.width * scale) / 2), width - from.width * scale);
  const bottom = model.bounds.y + model.bounds.height;
  const top = bottom - from.height * scale;
  const pixels = new Uint8Array(width * height * 4);
  for (let y = Math.max(0, Math.floor(top)); y < Math.min(height, Math.ceil(bottom)); y += 1) {
    for (let x = Math.floor(left); x < Math.min(width, Math.ceil(left + from.width * scale)); x += 1) {
      const [atX, atY] = [from.x + (x + 0.5 - left) / scale - 0.5, from.y + (y + 0.5 - top) / scale - 0.5];
      copyPixel(cutout, atX, atY, pixels, (y * width + x) * 4);
    }
    if (y % 16 === 0) await pause();
  }
  return { pixels, width, height };
}

/** Mixes the four pixels around a point. What is transparent gives no colour. */
function copyPixel({ pixels, width, height }: Pixels, x: number, y: number, to: Uint8Array, at: number) {
  const [column, row] = [Math.floor(x), Math.floor(y)];
  const [right, below] = [x - column, y - row];
  let [red, green, blue, all] = [0, 0, 0, 0];
  for (let corner = 0; corner < 4; corner += 1) {
    const [fromX, fromY] = [column + (corner & 1), row + (corner >> 1)];
    if (fromX < 0 || fromY < 0 || fromX >= width || fromY >= height) continue;
    const from = (fromY * width + fromX) * 4;
    const share =
      (corner & 1 ? right : 1 - right) * (corner >> 1 ? below : 1 - below) * (pixels[from + 3] ?? 0);
    red += (pixels[from] ?? 0) * share;
    green += (pixels[from + 1] ?? 0) * share;
    blue += (pixels[from + 2] ?? 0) * share;
    all += share;
  }
  if (all <= 0) return;
  to[at] = red / all;
  to[at + 1] = green / all;
  to[at + 2] = blue / all;
  to[at + 3] = all;
}

const GRID = { columns: 24, rows: 60 };
/** Runs shorter than this are loose hairs or fingers. */
const SHORTEST_RUN = 5;

/** For each point of a grid over the drawing, where it lies on the body. */
async function bend(model: Measured, body: Measured, pause: () => Promise<void>): Promise<MuscleWarp> {
  const { width, height } = FITTED_SIZE;
  const rows: number[][] = [];
  for (let row = 0; row < GRID.rows; row += 1) {
    const y = (row / (GRID.rows - 1)) * height;
    const toY = followKnots({ from: model.heights, to: body.heights }, y);
    const isWithin = y >= model.heights[0] && y <= model.heights[3];
    const knots = isWithin ? matchEdges(edgesAt(model, y), edgesAt(body, toY)) : null;
    rows.push(
      Array.from({ length: GRID.columns }, (_, column) => {
        const x = (column / (GRID.columns - 1)) * width;
        return knots ? alongKnots(knots, x) : x;
      }),
    );
    await pause();
  }
  const first = rows.findIndex((_, row) => (row / (GRID.rows - 1)) * height >= model.heights[0]);
  const round = (value: number) => Number(value.toFixed(4));
  return {
    ...GRID,
    points: rows.flatMap((xs, row) =>
      xs.flatMap((_, column) => {
        // The rows above and below steady each other, since a hand or a fold may break one.
        const near = [row - 1, row, row + 1].map(
          (one) => rows[Math.min(GRID.rows - 1, Math.max(first, one))]?.[column] ?? 0,
        );
        const x = near.reduce((sum, value) => sum + value, 0) / near.length;
        const y = followKnots(
          { from: [0, ...model.heights, height], to: [0, ...body.heights, height] },
          (row / (GRID.rows - 1)) * height,
        );
        return [round(x / width), round(y / height)];
      }),
    ),
  };
}

function edgesAt({ isBodyContentAt }: Measured, y: number): number[] {
  const row = Math.min(FITTED_SIZE.height - 1, Math.max(0, Math.round(y)));
  return rowSpans(row, FITTED_SIZE.width, isBodyContentAt)
    .filter(({ from, to }) => to - from >= SHORTEST_RUN)
    .flatMap(({ from, to }) => [from, to + 1]);
}

/** Arm, trunk and arm of one go with those of the other. Where one has fewer parts, only the outer edges count. */
function matchEdges(from: readonly number[], to: readonly number[]): NeckYMap | null {
  const [first, last] = [from[0], from.at(-1)];
  const [toFirst, toLast] = [to[0], to.at(-1)];
  if (first === undefined || last === undefined || toFirst === undefined || toLast === undefined) return null;
  return from.length === to.length ? { from, to } : { from: [first, last], to: [toFirst, toLast] };
}

/** Beyond the outer edges everything moves as far as they do. */
function alongKnots(knots: NeckYMap, x: number): number {
  const [first, last] = [knots.from[0] ?? 0, knots.from.at(-1) ?? 0];
  const [toFirst, toLast] = [knots.to[0] ?? 0, knots.to.at(-1) ?? 0];
  if (x <= first) return x + toFirst - first;
  return x >= last ? x + toLast - last : followKnots(knots, x);
}

/** Where the head and the neck of the drawing lie on the body, in parts of the frame's height. */
function mapNeck(
  reference: MuscleDiagramReferenceAnatomy,
  { width, height }: Pixels,
  muscleWarp: MuscleWarp,
  body: Measured,
): NeckYMap {
  const { toRow } = mapViewBox(reference, width, height);
  const [headTop, neckline] = [toRow(reference.headTopY) / height, toRow(reference.necklineY) / height];
  const bodyHeadTop = body.bounds.y / height;
  return {
    from: [headTop, neckline],
    to: [bodyHeadTop, detectBodyNeckBase(muscleWarp, body.bodyArmpit / height, bodyHeadTop, neckline)],
  };
}

/** The neck ends where the drawing's does, between the top of the head and the armpits. */
function detectBodyNeckBase(warp: MuscleWarp, armpit: number, headTop: number, neckline: number): number {
  const row = Math.round(neckline * (warp.rows - 1));
  const bent = warp.points[(row * warp.columns + Math.floor(warp.columns / 2)) * 2 + 1] ?? neckline;
  return Number(Math.min(Math.max(bent, headTop + 0.05), Math.max(armpit, headTop + 0.06)).toFixed(4));
}
