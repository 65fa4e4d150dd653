import { layFlat, tipError, turnBy, turnFromBase, worldX, worldY, worldZ } from './diceMotion.ts';
import type { DiceSim, DiceTable, DieBody } from './DiceSim.ts';
import { nextRandomState, RANDOM_MODULUS } from '../../utils/minimalRandom.ts';

/** In die sizes a second, each second. */
export const GRAVITY = 40;

/** Metres a second, each second. More than this is a shake: a hand that holds the phone trembles far below. */
export const SHAKE_THRESHOLD = 7;

const BOUNCE = 0.5;
const WALL_BOUNCE = 0.55;
const FRICTION = 0.38;
/** Slower knocks, in sizes a second, don't bounce. */
const SOFT = 1.1;
/** A knock of this speed is a full one. */
const FULL_KNOCK = 9;
/** Radians a second with which a die tumbles on after its flight. */
const TUMBLE = 12;
/** What is left of a spin on the table after a second. */
const ROLL_DRAG = 2.6;
/** Rounded edges let two dice come nearer than their corners would. */
const CLEARANCE = 1.3;
const SLOW = { speed: 0.35, spin: 0.9, tip: 0.05 };
const ROUNDS = 3;

/** The next random number of a simulation, below 1. */
export function draw(sim: DiceSim): number {
  'worklet';
  sim.seed = nextRandomState(sim.seed);
  return sim.seed / RANDOM_MODULUS;
}

/** Adds spin about an axis that is drawn. */
export function spin(sim: DiceSim, die: DieBody, amount: number) {
  'worklet';
  for (let attempt = 0; attempt < 8; attempt++) {
    const x = draw(sim) * 2 - 1;
    const y = draw(sim) * 2 - 1;
    const z = draw(sim) * 2 - 1;
    const length = Math.sqrt(x * x + y * y + z * z);
    if (length > 0.15 && length <= 1) {
      die.wx += (x / length) * amount;
      die.wy += (y / length) * amount;
      die.wz += (z / length) * amount;
      return;
    }
  }
  die.wz += amount;
}

/** Slows a corner that slides, by no more than the table can hold. */
function rub(die: DieBody, rx: number, ry: number, rz: number, most: number, inertia: number) {
  'worklet';
  const slideX = die.vx + die.wy * rz - die.wz * ry;
  const slideY = die.vy + die.wz * rx - die.wx * rz;
  const slide = Math.sqrt(slideX * slideX + slideY * slideY);
  if (slide < 1e-6) return;
  const x = slideX / slide;
  const y = slideY / slide;
  const turn = rx * y - ry * x;
  const strength = Math.min(most, slide / (1 + (rz * rz + turn * turn) / inertia));
  die.vx -= x * strength;
  die.vy -= y * strength;
  die.wx += (rz * y * strength) / inertia;
  die.wy -= (rz * x * strength) / inertia;
  die.wz -= (turn * strength) / inertia;
}

/** Each corner below the table is pushed up, and rubs on it. */
function touchTable(sim: DiceSim, die: DieBody, size: number): boolean {
  'worklet';
  const half = size / 2;
  const inertia = (size * size) / 6; // of a cube that weighs 1, about any axis
  // Whichever corner comes first tips the die a little. So each takes its turn, or some sides would win more often.
  const first = Math.floor(die.x * 16 + die.y * 4) & 7;
  let deepest = 0;
  for (let round = 0; round < ROUNDS; round++) {
    for (let index = 0; index < 8; index++) {
      const corner = index ^ first;
      const a = corner & 1 ? half : -half;
      const b = corner & 2 ? half : -half;
      const c = corner & 4 ? half : -half;
      const rz = worldZ(die, a, b, c);
      const height = die.z + half + rz;
      if (height > 0) continue;
      deepest = Math.max(deepest, -height);
      const rx = worldX(die, a, b, c);
      const ry = worldY(die, a, b, c);
      const down = die.vz + die.wx * ry - die.wy * rx;
      if (down >= 0) continue;
      const bounce = round === 0 && -down > SOFT * size ? BOUNCE : 0;
      const push = (-(1 + bounce) * down) / (1 + (rx * rx + ry * ry) / inertia);
      die.vz += push;
      die.wx += (ry * push) / inertia;
      die.wy -= (rx * push) / inertia;
      if (round === 0) sim.impact = Math.max(sim.impact, push / size / FULL_KNOCK);
      rub(die, rx, ry, rz, push * FRICTION, inertia);
    }
  }
  // A little at a time: a die that comes down on a corner must not jump.
  die.z += deepest * 0.25;
  return deepest > 0;
}

function fallAsleep(die: DieBody, size: number) {
  'worklet';
  const speed = Math.sqrt(die.vx * die.vx + die.vy * die.vy + die.vz * die.vz);
  const turning = Math.sqrt(die.wx * die.wx + die.wy * die.wy + die.wz * die.wz);
  if (speed > SLOW.speed * size || turning > SLOW.spin) return;
  const axis: [number, number] = [0, 0];
  if (tipError(die, axis) < SLOW.tip) layFlat(die, axis);
}

function moveDie(
  sim: DiceSim,
  die: DieBody,
  table: DiceTable,
  step: number,
  pushX: number,
  pushY: number,
  shaking: number,
) {
  'worklet';
  const { size } = table;
  if (shaking > SHAKE_THRESHOLD && die.deal === 0 && die.z < size * 0.3 && Math.abs(die.vz) < size) {
    die.asleep = 0;
    die.vz += size * (3 + 3 * draw(sim));
    spin(sim, die, 9);
  }
  if (die.asleep === 1) return;
  die.vx += pushX * step;
  die.vy += pushY * step;
  die.vz -= GRAVITY * size * step;
  die.x += die.vx * step;
  die.y += die.vy * step;
  die.z += die.vz * step;
  if (die.deal === 1) {
    die.dealT += step;
    const share = Math.min(1, die.dealT / die.dealDur);
    turnFromBase(die, die.dealX, die.dealY, die.dealZ, die.dealAngle * share);
    if (share < 1) return;
    die.deal = 0;
    // Going on about the flight's own axis would favour the side that lay below before the throw.
    die.wx = 0;
    die.wy = 0;
    die.wz = 0;
    spin(sim, die, TUMBLE);
  } else {
    const speed = Math.sqrt(die.wx * die.wx + die.wy * die.wy + die.wz * die.wz);
    if (speed > 1e-6) turnBy(die, die.wx / speed, die.wy / speed, die.wz / speed, speed * step);
  }
  if (!touchTable(sim, die, size)) return;
  const kept = Math.exp(-ROLL_DRAG * step);
  die.wx *= kept;
  die.wy *= kept;
  die.wz *= kept;
  fallAsleep(die, size);
}

/** Two dice push each other away before one could lie in the other or on it. */
function partDice(sim: DiceSim, a: DieBody, b: DieBody, size: number) {
  'worklet';
  const x = b.x - a.x;
  const y = b.y - a.y;
  const z = b.z - a.z;
  const distance = Math.sqrt(x * x + y * y + z * z);
  const missing = CLEARANCE * size - distance;
  if (missing <= 0) return;
  const flat = Math.sqrt(x * x + y * y);
  // They part sideways, since one on top of the other would stay there.
  const nx = flat > 1e-6 ? x / flat : 1;
  const ny = flat > 1e-6 ? y / flat : 0;
  const shift = Math.min(missing, size * 0.06) / 2;
  a.x -= nx * shift;
  a.y -= ny * shift;
  b.x += nx * shift;
  b.y += ny * shift;
  const closing = (a.vx - b.vx) * nx + (a.vy - b.vy) * ny;
  if (closing <= 0) return;
  const push = (closing * (1 + WALL_BOUNCE)) / 2;
  a.vx -= nx * push;
  a.vy -= ny * push;
  b.vx += nx * push;
  b.vy += ny * push;
  a.asleep = 0;
  b.asleep = 0;
  sim.impact = Math.max(sim.impact, closing / size / FULL_KNOCK);
}

/** Walls turn back whatever part of a die reaches them. */
function keepInside(sim: DiceSim, die: DieBody, table: DiceTable) {
  'worklet';
  const half = table.size / 2;
  const wide =
    Math.abs(worldX(die, half, 0, 0)) + Math.abs(worldX(die, 0, half, 0)) + Math.abs(worldX(die, 0, 0, half));
  const deep =
    Math.abs(worldY(die, half, 0, 0)) + Math.abs(worldY(die, 0, half, 0)) + Math.abs(worldY(die, 0, 0, half));
  const x = Math.min(Math.max(die.x, table.left + wide), table.right - wide);
  const y = Math.min(Math.max(die.y, table.top + deep), table.bottom - deep);
  let knock = 0;
  if ((x - die.x) * die.vx < 0) {
    knock = Math.abs(die.vx);
    die.vx *= -WALL_BOUNCE;
  }
  if ((y - die.y) * die.vy < 0) {
    knock = Math.max(knock, Math.abs(die.vy));
    die.vy *= -WALL_BOUNCE;
  }
  die.x = x;
  die.y = y;
  sim.impact = Math.max(sim.impact, knock / table.size / FULL_KNOCK);
}

/** Moves both dice on by one short step. */
export function integrate(
  sim: DiceSim,
  table: DiceTable,
  step: number,
  pushX: number,
  pushY: number,
  shaking: number,
) {
  'worklet';
  const [first, second] = sim.dice;
  moveDie(sim, first, table, step, pushX, pushY, shaking);
  moveDie(sim, second, table, step, pushX, pushY, shaking);
  partDice(sim, first, second, table.size);
  keepInside(sim, first, table);
  keepInside(sim, second, table);
}
