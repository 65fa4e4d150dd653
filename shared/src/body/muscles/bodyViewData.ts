import { FRAME_HEIGHT, FRAME_WIDTH } from './bodyFrame.ts';
import { isRecord } from '../../utils/isRecord.ts';

/** A line around a body, in parts of its picture's width and height. */
export type BodyOutline = readonly (readonly [x: number, y: number])[];

/** Where the points of an even grid over the frame go on a picture, row by row, in parts of its size. */
export interface MuscleWarp {
  columns: number;
  rows: number;
  points: readonly number[];
  /** Which figure's muscles go there. Somebody who looks at a friend's body has perhaps the other. */
  isFeminine?: boolean | undefined;
}

/** Heights from the top of the head to the base of the neck, on the drawing and on a picture. */
export interface NeckYMap {
  from: readonly number[];
  to: readonly number[];
}

/** In pixels of the picture. */
export interface EyeLine {
  y: number;
  centerX: number;
  interocular: number;
}

/** What was measured on one side's picture. */
export interface MuscleDiagramViewData {
  outline: BodyOutline | null;
  muscleWarp: MuscleWarp | null;
  neckYMap: NeckYMap | null;
  eyeLine: EyeLine | null;
}

/** A new number discards what was measured in an older way. */
export const OUTLINE_TRACE_VERSION = 1;
export const EYE_LINE_VERSION = 1;
export const MUSCLE_WARP_VERSION = 1;
export const LEGACY_MUSCLE_WARP_VERSION = 0;

const isNumber = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value);
const isNumbers = (value: unknown): value is number[] => Array.isArray(value) && value.every(isNumber);

export const normalizeOutline = (value: unknown): BodyOutline | null =>
  Array.isArray(value) && value.length >= 3 && value.every((point) => isNumbers(point) && point.length === 2)
    ? (value as unknown as BodyOutline)
    : null;

export function normalizeMuscleWarp(value: unknown): MuscleWarp | null {
  if (!isRecord(value)) return null;
  const { columns, rows, points, isFeminine } = value;
  const isWhole = isNumber(columns) && isNumber(rows) && columns >= 2 && rows >= 2 && isNumbers(points);
  return isWhole && points.length === columns * rows * 2
    ? { columns, rows, points, ...(typeof isFeminine === 'boolean' && { isFeminine }) }
    : null;
}

export function normalizeNeckYMap(value: unknown): NeckYMap | null {
  if (!isRecord(value)) return null;
  const { from, to } = value;
  return isNumbers(from) && isNumbers(to) && from.length >= 2 && from.length === to.length
    ? { from, to }
    : null;
}

export function normalizeEyeLine(value: unknown): EyeLine | null {
  if (!isRecord(value)) return null;
  const { y, centerX, interocular } = value;
  return isNumber(y) && isNumber(centerX) && isNumber(interocular) ? { y, centerX, interocular } : null;
}

/** Reads what stands beside a side's picture. Data of an older way of measuring is left out. */
export function parseMuscleDiagramViewDataJson(
  text: string | null | undefined,
): MuscleDiagramViewData | null {
  try {
    const data: unknown = JSON.parse(text ?? '');
    if (!isRecord(data)) return null;
    const warpVersion = data['muscleWarpVersion'] ?? LEGACY_MUSCLE_WARP_VERSION;
    return {
      outline:
        data['outlineTraceVersion'] === OUTLINE_TRACE_VERSION ? normalizeOutline(data['outline']) : null,
      muscleWarp: warpVersion === MUSCLE_WARP_VERSION ? normalizeMuscleWarp(data['muscleWarp']) : null,
      neckYMap: normalizeNeckYMap(data['neckYMap']),
      eyeLine: data['eyeLineVersion'] === EYE_LINE_VERSION ? normalizeEyeLine(data['eyeLine']) : null,
    };
  } catch {
    return null;
  }
}

/** Bends drawn paths onto a picture. They consist of straight lines between whole points. */
export function createPathTransform(
  { muscleWarp, neckYMap }: Pick<MuscleDiagramViewData, 'muscleWarp' | 'neckYMap'>,
  left: number,
): ((path: string) => string) | undefined {
  if (!muscleWarp) return undefined;
  const bend = (x: number, y: number) => {
    const [across, down] = [(x - left) / FRAME_WIDTH, y / FRAME_HEIGHT];
    const [toX, toY] = findOnGrid(muscleWarp, across, down);
    const isNeck = neckYMap && down < (neckYMap.from.at(-1) ?? 0);
    return [toX * FRAME_WIDTH + left, (isNeck ? followKnots(neckYMap, down) : toY) * FRAME_HEIGHT];
  };
  return (path) =>
    path.replaceAll(/(-?[\d.]+) (-?[\d.]+)/g, (_, x, y) =>
      bend(Number(x), Number(y))
        .map((value) => Number(value.toFixed(1)))
        .join(' '),
    );
}

function findOnGrid({ columns, rows, points }: MuscleWarp, across: number, down: number) {
  const place = (part: number, count: number) => {
    const at = Math.min(Math.max(part, 0), 1) * (count - 1);
    const cell = Math.min(Math.floor(at), count - 2);
    return { cell, rest: at - cell };
  };
  const [column, row] = [place(across, columns), place(down, rows)];
  const read = (axis: number) => {
    const at = (right: number, below: number) =>
      points[((row.cell + below) * columns + column.cell + right) * 2 + axis] ?? 0;
    const between = (below: number) => at(0, below) + (at(1, below) - at(0, below)) * column.rest;
    return between(0) + (between(1) - between(0)) * row.rest;
  };
  return [read(0), read(1)] as const;
}

/** The value between the two knots around a place, and the outermost value beyond them. */
export function followKnots({ from, to }: NeckYMap, at: number): number {
  const next = from.findIndex((knot) => knot >= at);
  if (next <= 0) return (next === 0 ? to[0] : to.at(-1)) ?? at;
  const [before, after] = [from[next - 1] ?? 0, from[next] ?? 0];
  const share = after > before ? (at - before) / (after - before) : 0;
  return (to[next - 1] ?? 0) + share * ((to[next] ?? 0) - (to[next - 1] ?? 0));
}
