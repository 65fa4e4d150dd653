/**
 * Bodies that fall, knock against each other, pile up and come to rest. All of them lie in one flat array, which is
 * shared with the UI thread; each has a run of `RUN` numbers.
 */
export const RUN = 8;
export const X = 0;
export const Y = 1;
/** In radians. */
export const ANGLE = 2;
/** Above 0 the body is out of sight, and falls anew when this many seconds are over. */
export const HIDDEN = 3;
const VX = 4;
const VY = 5;
const SPIN = 6;
export const RADIUS = 7;

export interface World {
  width: number;
  height: number;
  /** The body that a finger holds, or -1, and where the finger is. */
  held: number;
  fingerX: number;
  fingerY: number;
  /** Bodies turn until they lie flat, as tiles do. */
  isSquare: boolean;
}

/** The simulation goes on in steps of the same length, so that it is alike on all displays. */
const STEP = 1 / 120;
/** After a pause nothing is made up for. */
const MOST_SECONDS = 0.1;
const GRAVITY = 1900;
const BOUNCE = 0.32;
/** Slower knocks end in rest, or a pile would tremble for ever. */
const BOUNCES_FROM = 90;
const FRICTION = 0.35;
const FASTEST = 2600;
const QUARTER = Math.PI / 2;

// A worklet takes along what it calls as it is read, so the smallest stand first.

function limit(speed: number) {
  'worklet';
  return Math.max(-FASTEST, Math.min(FASTEST, speed));
}

function partBodies(bodies: number[], a: number, b: number, { held }: World) {
  'worklet';
  const get = (at: number) => bodies[at] ?? 0;
  const [dx, dy] = [get(b + X) - get(a + X), get(b + Y) - get(a + Y)];
  const reach = get(a + RADIUS) + get(b + RADIUS);
  const distance = Math.hypot(dx, dy);
  if (distance >= reach) return;
  // Two in the same place part sideways.
  const [nx, ny] = distance > 0 ? [dx / distance, dy / distance] : [1, 0];
  // What a finger holds is pushed by nobody.
  const shareA = a / RUN === held ? 0 : b / RUN === held ? 1 : 0.5;
  const shareB = 1 - shareA;
  const overlap = reach - distance;
  bodies[a + X] = get(a + X) - nx * overlap * shareA;
  bodies[a + Y] = get(a + Y) - ny * overlap * shareA;
  bodies[b + X] = get(b + X) + nx * overlap * shareB;
  bodies[b + Y] = get(b + Y) + ny * overlap * shareB;

  const [vx, vy] = [get(b + VX) - get(a + VX), get(b + VY) - get(a + VY)];
  const approach = -(vx * nx + vy * ny);
  if (approach <= 0) return;
  const push = approach * (approach > BOUNCES_FROM ? 1 + BOUNCE : 1);
  // Rubbing slows them along each other, and turns both.
  const rub = FRICTION * Math.min(approach, Math.abs(vx * -ny + vy * nx)) * Math.sign(vx * -ny + vy * nx);
  bodies[a + VX] = get(a + VX) - (nx * push + ny * rub) * shareA;
  bodies[a + VY] = get(a + VY) - (ny * push - nx * rub) * shareA;
  bodies[b + VX] = get(b + VX) + (nx * push + ny * rub) * shareB;
  bodies[b + VY] = get(b + VY) + (ny * push - nx * rub) * shareB;
  bodies[a + SPIN] = get(a + SPIN) + (rub / get(a + RADIUS)) * shareA;
  bodies[b + SPIN] = get(b + SPIN) + (rub / get(b + RADIUS)) * shareB;
}

function keepInside(bodies: number[], at: number, { width, height, isSquare }: World) {
  'worklet';
  const get = (place: number) => bodies[place] ?? 0;
  const radius = get(at + RADIUS);
  const wall = Math.min(Math.max(get(at + X), radius), Math.max(radius, width - radius));
  if (wall !== get(at + X)) {
    bodies[at + X] = wall;
    const isOutwards = wall === radius ? get(at + VX) < 0 : get(at + VX) > 0;
    if (isOutwards) bodies[at + VX] = -BOUNCE * get(at + VX);
  }
  if (get(at + Y) <= height - radius) return;
  bodies[at + Y] = height - radius;
  const fall = get(at + VY);
  if (fall > 0) bodies[at + VY] = fall > BOUNCES_FROM ? -BOUNCE * fall : 0;
  // On the floor a round body rolls, and a square one tips over onto its side.
  const rolls = get(at + VX) / radius;
  const flat = Math.round(get(at + ANGLE) / QUARTER) * QUARTER;
  bodies[at + SPIN] = isSquare ? (flat - get(at + ANGLE)) * 14 + rolls * 0.2 : rolls;
  bodies[at + VX] = Math.abs(get(at + VX)) < 4 ? 0 : get(at + VX) * (isSquare ? 0.97 : 0.99);
}

function takeStep(bodies: number[], world: World) {
  'worklet';
  const get = (at: number) => bodies[at] ?? 0;
  for (let at = 0; at < bodies.length; at += RUN) {
    if (get(at + HIDDEN) > 0) {
      bodies[at + HIDDEN] = get(at + HIDDEN) - STEP;
      continue;
    }
    if (at / RUN === world.held) {
      // It follows the finger, and keeps the finger's speed when it is let go.
      bodies[at + VX] = limit((world.fingerX - get(at + X)) * 18);
      bodies[at + VY] = limit((world.fingerY - get(at + Y)) * 18);
    } else bodies[at + VY] = limit(get(at + VY) + GRAVITY * STEP);
    bodies[at + X] = get(at + X) + get(at + VX) * STEP;
    bodies[at + Y] = get(at + Y) + get(at + VY) * STEP;
    bodies[at + ANGLE] = get(at + ANGLE) + get(at + SPIN) * STEP;
  }
  // A pile needs several rounds, as each push moves the next body.
  for (let round = 0; round < 4; round++) {
    for (let a = 0; a < bodies.length; a += RUN) {
      if (get(a + HIDDEN) > 0) continue;
      for (let b = a + RUN; b < bodies.length; b += RUN) {
        if (get(b + HIDDEN) <= 0) partBodies(bodies, a, b, world);
      }
      keepInside(bodies, a, world);
    }
  }
}

/** The bodies after this time, and what is left of it until the next step. */
export function moveBodies(
  bodies: readonly number[],
  world: World,
  seconds: number,
): { bodies: number[]; left: number } {
  'worklet';
  const next = [...bodies];
  let left = Math.min(seconds, MOST_SECONDS);
  while (left >= STEP) {
    takeStep(next, world);
    left -= STEP;
  }
  return { bodies: next, left };
}

/** Bodies that fall one after another, side by side. `radius` is half their size. */
export function createBodies(
  count: number,
  { width }: Pick<World, 'width'>,
  radius: number,
  random = Math.random,
): number[] {
  return Array.from({ length: count }, (_body, index) => [
    radius + random() * Math.max(0, width - 2 * radius),
    -2 * radius,
    (random() - 0.5) * 2,
    index * 0.14 + 0.01,
    (random() - 0.5) * 240,
    0,
    (random() - 0.5) * 6,
    radius,
  ]).flat();
}

/** Throws everything up, in other directions each time. */
export function shakeBodies(bodies: readonly number[], random = Math.random): number[] {
  const next = [...bodies];
  for (let at = 0; at < next.length; at += RUN) {
    next[at + VX] = (random() - 0.5) * 1400;
    next[at + VY] = -700 - random() * 700;
    next[at + SPIN] = (random() - 0.5) * 16;
  }
  return next;
}

/** The body under a finger, the nearest first, or -1. */
export function bodyAt(bodies: readonly number[], x: number, y: number): number {
  'worklet';
  let found = -1;
  let nearest = Infinity;
  for (let at = 0; at < bodies.length; at += RUN) {
    const distance = Math.hypot((bodies[at + X] ?? 0) - x, (bodies[at + Y] ?? 0) - y);
    const reach = 1.25 * (bodies[at + RADIUS] ?? 0);
    if ((bodies[at + HIDDEN] ?? 0) > 0 || distance > reach || distance >= nearest) continue;
    nearest = distance;
    found = at / RUN;
  }
  return found;
}
