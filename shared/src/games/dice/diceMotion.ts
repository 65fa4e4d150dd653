import type { DieBody } from './DiceSim.ts';
import { DIE_FACES } from './dieFaces.ts';

/** Turns from one orientation by another: the product of a and b, written into the die. */
export function multiplyInto(
  die: DieBody,
  aw: number,
  ax: number,
  ay: number,
  az: number,
  bw: number,
  bx: number,
  by: number,
  bz: number,
) {
  'worklet';
  const w = aw * bw - ax * bx - ay * by - az * bz;
  const x = aw * bx + ax * bw + ay * bz - az * by;
  const y = aw * by - ax * bz + ay * bw + az * bx;
  const z = aw * bz + ax * by - ay * bx + az * bw;
  const length = Math.sqrt(w * w + x * x + y * y + z * z) || 1;
  die.qw = w / length;
  die.qx = x / length;
  die.qy = y / length;
  die.qz = z / length;
}

/** Turns the die's base orientation about an axis of the table. */
export function turnFromBase(die: DieBody, x: number, y: number, z: number, angle: number) {
  'worklet';
  const sin = Math.sin(angle / 2);
  multiplyInto(die, Math.cos(angle / 2), x * sin, y * sin, z * sin, die.bw, die.bx, die.by, die.bz);
}

export function turnBy(die: DieBody, x: number, y: number, z: number, angle: number) {
  'worklet';
  const sin = Math.sin(angle / 2);
  multiplyInto(die, Math.cos(angle / 2), x * sin, y * sin, z * sin, die.qw, die.qx, die.qy, die.qz);
}

/** Where a direction of the die points on the table: its x, y and z one by one, so that nothing is made for a frame. */
export function worldX({ qw, qx, qy, qz }: DieBody, x: number, y: number, z: number): number {
  'worklet';
  return (1 - 2 * (qy * qy + qz * qz)) * x + 2 * (qx * qy - qw * qz) * y + 2 * (qx * qz + qw * qy) * z;
}

export function worldY({ qw, qx, qy, qz }: DieBody, x: number, y: number, z: number): number {
  'worklet';
  return 2 * (qx * qy + qw * qz) * x + (1 - 2 * (qx * qx + qz * qz)) * y + 2 * (qy * qz - qw * qx) * z;
}

export function worldZ({ qw, qx, qy, qz }: DieBody, x: number, y: number, z: number): number {
  'worklet';
  return 2 * (qx * qz - qw * qy) * x + 2 * (qy * qz + qw * qx) * y + (1 - 2 * (qx * qx + qy * qy)) * z;
}

/** The side that points most nearly upwards. */
export function topFace(die: DieBody): number {
  'worklet';
  let top = 0;
  let highest = -2;
  for (let index = 0; index < DIE_FACES.length; index++) {
    const normal = DIE_FACES[index]?.normal;
    const height = normal ? worldZ(die, normal[0], normal[1], normal[2]) : -2;
    if (height > highest + 1e-9) {
      top = index;
      highest = height;
    }
  }
  return top;
}

/** How far the die is from lying flat, in radians. `axis` becomes what it has to turn about. */
export function tipError(die: DieBody, axis: [number, number]): number {
  'worklet';
  const normal = DIE_FACES[topFace(die)]?.normal;
  if (!normal) return 0;
  const x = worldX(die, normal[0], normal[1], normal[2]);
  const y = worldY(die, normal[0], normal[1], normal[2]);
  const z = worldZ(die, normal[0], normal[1], normal[2]);
  const flat = Math.sqrt(x * x + y * y);
  axis[0] = flat > 1e-6 ? y / flat : 0;
  axis[1] = flat > 1e-6 ? -x / flat : 0;
  return Math.atan2(flat, z);
}

export function halt(die: DieBody) {
  'worklet';
  die.z = 0;
  die.vx = 0;
  die.vy = 0;
  die.vz = 0;
  die.wx = 0;
  die.wy = 0;
  die.wz = 0;
  die.deal = 0;
  die.asleep = 1;
}

export function layFlat(die: DieBody, axis: [number, number]) {
  'worklet';
  const angle = tipError(die, axis);
  if (angle > 1e-6) turnBy(die, axis[0], axis[1], 0, angle);
  halt(die);
}
