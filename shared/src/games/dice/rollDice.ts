import { draw, GRAVITY, integrate, SHAKE_THRESHOLD } from './diceIntegrator.ts';
import { halt, layFlat, multiplyInto, topFace, turnFromBase, worldX, worldY } from './diceMotion.ts';
import { DicePhase, type DiceSim, type DiceTable, type DieBody } from './DiceSim.ts';
import { DIE_FACES } from './dieFaces.ts';
import { RANDOM_MODULUS } from '../../utils/minimalRandom.ts';

/** Seconds that the ring around a die takes after its landing. */
export const SLAM_S = 0.6;
/** Metres a second, each second. A hand is never quite still. */
const QUIET_THRESHOLD = 1.5;
const STILL_S = 0.12;
/** Shaking fades, and starts a roll when there was enough of it for long enough. */
const SHAKE = { fadesIn: 0.5, needed: 0.12, span: 0.16, pause: 0.7 };
const LONGEST_STEP_S = 1 / 240;
const LONGEST_ROLL_S = 2.1;
const PRESENTATION_S = 0.46;
const HOP = 0.45;
/** Turns of the two dice where they show their result: a little askew, as if by hand. */
const TILTS = [-Math.PI / 2 - 0.09, -Math.PI / 2 + 0.07] as const;

function spotX({ left, right, size }: DiceTable, index: number): number {
  'worklet';
  return (left + right) / 2 + (index === 0 ? -0.8 : 0.8) * size;
}

function spotY({ top, bottom }: DiceTable): number {
  'worklet';
  return (top + bottom) / 2;
}

/** Puts a die at rest where it shows its side. */
function present(die: DieBody, table: DiceTable, index: number, face: number, tilt: number) {
  'worklet';
  halt(die);
  die.x = spotX(table, index);
  die.y = spotY(table);
  die.face = face;
  die.tilt = tilt;
  const sin = Math.sin(tilt / 2);
  const onTop = DIE_FACES[face]?.onTop ?? [1, 0, 0, 0];
  multiplyInto(die, Math.cos(tilt / 2), 0, 0, sin, onTop[0], onTop[1], onTop[2], onTop[3]);
}

function createDie(): DieBody {
  'worklet';
  return {
    x: 0,
    y: 0,
    z: 0,
    vx: 0,
    vy: 0,
    vz: 0,
    qw: 1,
    qx: 0,
    qy: 0,
    qz: 0,
    wx: 0,
    wy: 0,
    wz: 0,
    asleep: 1,
    face: 0,
    deal: 0,
    dealT: 0,
    dealDur: 1,
    dealX: 0,
    dealY: 0,
    dealZ: 1,
    dealAngle: 0,
    bw: 1,
    bx: 0,
    by: 0,
    bz: 0,
    fromX: 0,
    fromY: 0,
    toX: 0,
    toY: 0,
    yaw: 0,
    tilt: 0,
  };
}

/** Two dice that lie still and show a side each. */
export function createDiceSim(table: DiceTable, seed: number, firstFace = 0, secondFace = 0): DiceSim {
  'worklet';
  const sim: DiceSim = {
    dice: [createDie(), createDie()],
    seed: Math.max(1, Math.floor(Math.abs(seed)) % (RANDOM_MODULUS - 1)),
    phase: DicePhase.Resting,
    t: 1,
    quiet: 1,
    shake: 0,
    shakeSpan: 0,
    slam: -1,
    impact: 0,
    started: 0,
    landed: 0,
  };
  present(sim.dice[0], table, 0, firstFace, TILTS[0]);
  present(sim.dice[1], table, 1, secondFace, TILTS[1]);
  return sim;
}

function keepBase(die: DieBody) {
  'worklet';
  die.bw = die.qw;
  die.bx = die.qx;
  die.by = die.qy;
  die.bz = die.qz;
}

/** Draws the orientation in which a die will touch down: each one is as likely as the others. */
function deal(sim: DiceSim, die: DieBody, size: number) {
  'worklet';
  const share = draw(sim);
  const second = draw(sim) * 2 * Math.PI;
  const third = draw(sim) * 2 * Math.PI;
  let w = Math.sqrt(share) * Math.cos(third);
  const sign = w < 0 ? -1 : 1;
  w *= sign;
  const x = Math.sqrt(1 - share) * Math.sin(second) * sign;
  const y = Math.sqrt(1 - share) * Math.cos(second) * sign;
  const z = Math.sqrt(share) * Math.sin(third) * sign;
  const turns = draw(sim) < 0.5 ? 1 : 2;
  const length = Math.sqrt(x * x + y * y + z * z);
  const isTurned = length > 1e-9;
  die.dealX = isTurned ? x / length : 0;
  die.dealY = isTurned ? y / length : 0;
  die.dealZ = isTurned ? z / length : 1;
  die.dealAngle = 2 * Math.atan2(length, w) + 2 * Math.PI * turns;
  const fall = GRAVITY * size;
  die.dealDur = Math.max(0.05, (die.vz + Math.sqrt(die.vz * die.vz + 2 * fall * Math.max(0, die.z))) / fall);
  die.dealT = 0;
  die.deal = 1;
  keepBase(die);
  die.wx = (die.dealX * die.dealAngle) / die.dealDur;
  die.wy = (die.dealY * die.dealAngle) / die.dealDur;
  die.wz = (die.dealZ * die.dealAngle) / die.dealDur;
}

/** Throws both dice where a finger has flung them, in points a second, or up and apart when it only tapped. */
export function throwDice(sim: DiceSim, table: DiceTable, flingX: number, flingY: number) {
  'worklet';
  const { size } = table;
  const fling = Math.sqrt(flingX * flingX + flingY * flingY);
  const isAimed = fling > size;
  const direction = isAimed ? Math.atan2(flingY, flingX) : draw(sim) * 2 * Math.PI;
  for (let index = 0; index < 2; index++) {
    const die = index === 0 ? sim.dice[0] : sim.dice[1];
    let own = direction;
    if (isAimed) own += (draw(sim) - 0.5) * 0.9;
    else if (index === 1) own += Math.PI * (0.6 + 0.8 * draw(sim));
    const speed = isAimed
      ? Math.min(11, Math.max(4, (fling / size) * 0.55)) * (0.8 + 0.4 * draw(sim))
      : 3.5 + 3.5 * draw(sim);
    die.vx = Math.cos(own) * speed * size;
    die.vy = Math.sin(own) * speed * size;
    die.vz = Math.sqrt(2 * GRAVITY * (1.4 + 0.9 * draw(sim))) * size;
    die.asleep = 0;
    deal(sim, die, size);
  }
  sim.phase = DicePhase.Rolling;
  sim.t = 0;
  sim.slam = -1;
}

function beginPresentation(sim: DiceSim, table: DiceTable) {
  'worklet';
  sim.phase = DicePhase.Presenting;
  sim.t = 0;
  for (let index = 0; index < 2; index++) {
    const die = index === 0 ? sim.dice[0] : sim.dice[1];
    die.face = topFace(die);
    die.fromX = die.x;
    die.fromY = die.y;
    die.toX = spotX(table, index);
    die.toY = spotY(table);
    keepBase(die);
    die.tilt = TILTS[index] ?? 0;
    const up = DIE_FACES[die.face]?.up ?? [1, 0, 0];
    const reads = Math.atan2(worldY(die, up[0], up[1], up[2]), worldX(die, up[0], up[1], up[2]));
    const turn = die.tilt - reads;
    die.yaw = Math.atan2(Math.sin(turn), Math.cos(turn)); // the short way round
  }
}

function roll(
  sim: DiceSim,
  table: DiceTable,
  seconds: number,
  pushX: number,
  pushY: number,
  shaking: number,
) {
  'worklet';
  const steps = Math.max(1, Math.ceil(seconds / LONGEST_STEP_S));
  for (let step = 0; step < steps; step++) integrate(sim, table, seconds / steps, pushX, pushY, shaking);
  const [first, second] = sim.dice;
  if ((first.asleep === 0 || second.asleep === 0) && sim.t > LONGEST_ROLL_S && sim.quiet > 1) {
    const axis: [number, number] = [0, 0];
    layFlat(first, axis);
    layFlat(second, axis);
  }
  if (first.asleep === 1 && second.asleep === 1 && sim.quiet > STILL_S) beginPresentation(sim, table);
}

function advancePresentation(sim: DiceSim, table: DiceTable) {
  'worklet';
  const share = Math.min(1, sim.t / PRESENTATION_S);
  const eased = share * share * (3 - 2 * share);
  for (let index = 0; index < 2; index++) {
    const die = index === 0 ? sim.dice[0] : sim.dice[1];
    if (share === 1) {
      present(die, table, index, die.face, die.tilt);
      continue;
    }
    die.x = die.fromX + (die.toX - die.fromX) * eased;
    die.y = die.fromY + (die.toY - die.fromY) * eased;
    die.z = (HOP + 0.35 * index) * table.size * 4 * share * (1 - share);
    turnFromBase(die, 0, 0, 1, die.yaw * eased);
  }
  if (share < 1) return;
  sim.phase = DicePhase.Resting;
  sim.t = 0;
  sim.slam = 0;
  sim.landed = 1;
  sim.impact = Math.max(sim.impact, 1);
}

/**
 * Moves the dice on by one frame. The phone pushes them sideways, in points a second, each second; `shaking` is how hard
 * it is moved, in metres a second, each second.
 */
export function stepDiceSim(
  sim: DiceSim,
  table: DiceTable,
  seconds: number,
  pushX: number,
  pushY: number,
  shaking: number,
) {
  'worklet';
  sim.impact = 0;
  sim.started = 0;
  sim.landed = 0;
  sim.t += seconds;
  if (sim.slam >= 0) {
    sim.slam += seconds;
    if (sim.slam > SLAM_S) sim.slam = -1;
  }
  sim.quiet = shaking > QUIET_THRESHOLD ? 0 : sim.quiet + seconds;
  sim.shake = sim.shake * Math.exp(-seconds / SHAKE.fadesIn) + (shaking > SHAKE_THRESHOLD ? seconds : 0);
  sim.shakeSpan = sim.shake < 0.01 ? 0 : sim.shakeSpan + seconds;
  if (
    sim.phase !== DicePhase.Rolling &&
    (sim.phase === DicePhase.Presenting || sim.t > SHAKE.pause) &&
    shaking > SHAKE_THRESHOLD &&
    sim.shake >= SHAKE.needed &&
    sim.shakeSpan >= SHAKE.span
  ) {
    throwDice(sim, table, 0, 0);
    sim.started = 1;
  }
  if (sim.phase === DicePhase.Rolling) {
    roll(sim, table, seconds, pushX, pushY, shaking);
  } else if (sim.phase === DicePhase.Presenting) {
    advancePresentation(sim, table);
  }
}

/** Rolls on to the result in one go, for whoever wants no motion. It is as random as if it were seen. */
export function finishRoll(sim: DiceSim, table: DiceTable) {
  'worklet';
  sim.quiet = 1;
  for (let step = 0; step < 600 && sim.phase !== DicePhase.Resting; step++) {
    stepDiceSim(sim, table, 1 / 60, 0, 0, 0);
  }
  sim.slam = -1;
}
