import { createMinimalDraws, RANDOM_MODULUS } from '../../utils/minimalRandom.ts';

/** The pipes of one round: the same ones on every device, from the seed alone. */
export interface FlappyCourse {
  /** Where the middle of each column stands. A bird flies about one a second. */
  x: number[];
  /** How high the middle of its gap lies, from 0 to 1. */
  gapY: number[];
  gap: number[];
}

export const FLAPPY_MAX_ROUND_S = 120;
/** Where the bird flies, in parts of the stage's width. */
export const BIRD_X = 0.28;
export const PIPE_WIDTH = 0.46;
/** The bird's radius, along the way and in height. Both are the same on the screen. */
export const BIRD_RADIUS = { distance: 0.18, altitude: 0.027 };
/** A wing may touch. */
const HIT_FACTOR = 0.8;

const FIRST_PIPE = 3.4;
/** The least way from one pipe to the next. Some are longer, so that nobody gets through by rhythm alone. */
export const PIPE_SPACING = 1.7;
const LONGER = 0.5;
/** It begins slowly enough for a push-up of five seconds, and has its full speed after most of a minute. */
const FIRST_SPEED = 0.72;
const FULL_SPEED = 1.1;
const SPEED_UP_S = 45;

/** Low gaps ask for a bent body and high ones for straight arms: who goes all the way gets through each of them. */
const LOW = { middle: 0.25, spread: 0.03 };
const HIGH = { middle: 0.71, spread: 0.03 };
const FIRST_GAP = 0.44;
const LEAST_GAP = 0.32;

export const makeCourseSeed = (random = Math.random): number =>
  1 + Math.floor(random() * (RANDOM_MODULUS - 2));

export interface PlannedPipe {
  x: number;
  gapY: number;
  gap: number;
}

export function buildCourse(seed: number): PlannedPipe[] {
  const draw = createMinimalDraws(Math.abs(Math.trunc(seed)) % RANDOM_MODULUS || 1);
  const pipes: PlannedPipe[] = [];
  const end = distanceAt(FLAPPY_MAX_ROUND_S);
  for (let x = FIRST_PIPE; x < end + 4; x += PIPE_SPACING + LONGER * draw()) {
    const { middle, spread } = pipes.length % 2 === 0 ? LOW : HIGH;
    const gap = Math.max(LEAST_GAP, FIRST_GAP - 0.004 * pipes.length);
    pipes.push({ x, gapY: middle + spread * (2 * draw() - 1), gap });
  }
  return pipes;
}

export const courseColumns = (pipes: readonly PlannedPipe[]): FlappyCourse => ({
  x: pipes.map((pipe) => pipe.x),
  gapY: pipes.map((pipe) => pipe.gapY),
  gap: pipes.map((pipe) => pipe.gap),
});

/** How far a bird has flown after a time in seconds. */
export function distanceAt(seconds: number): number {
  'worklet';
  const t = Math.max(0, seconds);
  const gained = FULL_SPEED - FIRST_SPEED;
  if (t >= SPEED_UP_S) return FULL_SPEED * t - (gained * SPEED_UP_S) / 2;
  return FIRST_SPEED * t + (gained * t * t) / (2 * SPEED_UP_S);
}

/** The first column at a distance or beyond it. */
function findColumn({ x }: FlappyCourse, distance: number): number {
  'worklet';
  let low = 0;
  let high = x.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((x[middle] ?? 0) < distance) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** How many pipes lie behind a bird. */
export function pipesPassed(course: FlappyCourse, distance: number): number {
  'worklet';
  return findColumn(course, distance - PIPE_WIDTH / 2 - BIRD_RADIUS.distance);
}

const REACH = PIPE_WIDTH / 2 + BIRD_RADIUS.distance;
const RADIUS = HIT_FACTOR * BIRD_RADIUS.altitude;
/** Turns distances into heights, as they are on the screen. */
const SCALE = BIRD_RADIUS.altitude / BIRD_RADIUS.distance;

/** When a moving point is first inside a box. */
export function rectangleEntry(
  px: number,
  py: number,
  vx: number,
  vy: number,
  xmin: number,
  xmax: number,
  ymin: number,
  ymax: number,
): number {
  'worklet';
  let start = 0;
  let end = 1;
  if (vx === 0) {
    if (px < xmin || px > xmax) return Infinity;
  } else {
    const t1 = (xmin - px) / vx;
    const t2 = (xmax - px) / vx;
    start = Math.max(0, Math.min(t1, t2));
    end = Math.min(1, Math.max(t1, t2));
  }
  if (vy === 0) {
    if (py < ymin || py > ymax) return Infinity;
  } else {
    const t3 = (ymin - py) / vy;
    const t4 = (ymax - py) / vy;
    start = Math.max(start, Math.min(t3, t4));
    end = Math.min(end, Math.max(t3, t4));
  }
  return start <= end ? start : Infinity;
}

/** When a moving point first reaches a circle, from its offset to the circle's middle. */
export function circleEntry(dx: number, dy: number, vx: number, vy: number, radius: number): number {
  'worklet';
  const c = dx ** 2 + dy ** 2 - radius ** 2;
  if (c < 0) return 0;
  const a = vx ** 2 + vy ** 2;
  if (a === 0) return Infinity;
  const b = dx * vx + dy * vy;
  const d = b ** 2 - a * c;
  if (d <= 0) return Infinity;
  const t = (-b - Math.sqrt(d)) / a;
  return t >= 0 && t <= 1 ? t : Infinity;
}

/** When a bird's circle touches one pipe: its middle enters the pipe, grown by the radius, with round corners. */
export function wallEntry(
  px: number,
  py: number,
  vx: number,
  vy: number,
  left: number,
  right: number,
  edge: number,
  isUpper: boolean,
): number {
  'worklet';
  const r = RADIUS - 0.000000001;
  const low = isUpper ? edge : -Infinity;
  const high = isUpper ? Infinity : edge;
  return Math.min(
    rectangleEntry(px, py, vx, vy, left, right, low - r, high + r),
    rectangleEntry(px, py, vx, vy, left - r, right + r, low, high),
    circleEntry(px - left, py - edge, vx, vy, r),
    circleEntry(px - right, py - edge, vx, vy, r),
  );
}

/** Whether a bird touches a pipe where it is. */
export function hitsPipe(course: FlappyCourse, distance: number, altitude: number): boolean {
  'worklet';
  const { x, gapY, gap } = course;
  for (let index = Math.max(0, findColumn(course, distance) - 1); index < x.length; index += 1) {
    const dx = (x[index] ?? 0) - distance;
    if (dx > REACH) return false;
    if (dx < -REACH) continue;
    const beside = Math.max(0, Math.abs(dx) - PIPE_WIDTH / 2) * SCALE;
    const middle = gapY[index] ?? 0;
    const half = (gap[index] ?? 0) / 2;
    const upper = Math.max(0, middle + half - altitude);
    const lower = Math.max(0, altitude - (middle - half));
    if (beside ** 2 + Math.min(upper, lower) ** 2 < RADIUS ** 2) return true;
  }
  return false;
}

export interface PipeContact {
  index: number;
  /** From 0 to 1: how much of the movement lies before the touch. */
  fraction: number;
}

/** The first pipe that a bird touches between two places, however fast it is. */
export function firstPipeContact(
  course: FlappyCourse,
  d0: number,
  y0: number,
  d1: number,
  y1: number,
): PipeContact | null {
  'worklet';
  const { x, gapY, gap } = course;
  const nearest = Math.min(d0, d1);
  const farthest = Math.max(d0, d1);
  let found: PipeContact | null = null;
  for (let index = Math.max(0, findColumn(course, nearest) - 1); index < x.length; index += 1) {
    const middle = x[index] ?? 0;
    if (middle - farthest > REACH) break;
    if (middle - nearest < -REACH) continue;
    const left = (middle - PIPE_WIDTH / 2) * SCALE;
    const right = (middle + PIPE_WIDTH / 2) * SCALE;
    const gapMiddle = gapY[index] ?? 0;
    const half = (gap[index] ?? 0) / 2;
    const px = d0 * SCALE;
    const vx = (d1 - d0) * SCALE;
    const vy = y1 - y0;
    const fraction = Math.min(
      wallEntry(px, y0, vx, vy, left, right, gapMiddle + half, true),
      wallEntry(px, y0, vx, vy, left, right, gapMiddle - half, false),
    );
    if (fraction < (found?.fraction ?? Infinity)) found = { index, fraction };
  }
  return found;
}
