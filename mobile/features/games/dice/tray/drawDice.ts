import type { DieBody } from '@corvanta/shared/src/games/dice/DiceSim';
import { worldX, worldY, worldZ } from '@corvanta/shared/src/games/dice/diceMotion';
import { DIE_FACES } from '@corvanta/shared/src/games/dice/dieFaces';
import { SLAM_S } from '@corvanta/shared/src/games/dice/rollDice';
import type { DiceScene } from './diceScene';

/** Across, down, and the origin, as SVG takes them. */
type Matrix = readonly [number, number, number, number, number, number];

/** Everything of one die that changes from frame to frame. */
export interface DrawnDie {
  /** The rounded cube behind the sides. */
  edges: string;
  /** The sides that are seen, in one path, and the shadow on each. */
  panels: string;
  shades: readonly { d: string; opacity: number }[];
  /** Where what is written on each side lies. */
  faces: readonly Matrix[];
  shadow: Matrix;
  shadowOpacity: number;
  ring: string;
  ringWidth: number;
  ringOpacity: number;
  /** How near it is to the viewer. */
  depth: number;
}

const HIDDEN: Matrix = [1, 0, 0, 1, -9999, -9999];
const NO_SHADE = { d: '', opacity: 0 };
/** Where the light comes from: above, from the far left. */
const LIGHT = { x: -0.4, y: -0.35, z: 0.85 };
const DARKEST = 0.42;

const RING_CORNERS = 36;

/** Where a place above the table is seen. */
function seenX(scene: DiceScene, x: number, y: number, z: number): number {
  'worklet';
  const nearness = ((y - scene.cy) * scene.tiltSin + z * scene.tiltCos) / scene.camera;
  return scene.cx + (x - scene.cx) / (1 - nearness);
}

function seenY(scene: DiceScene, y: number, z: number): number {
  'worklet';
  const nearness = ((y - scene.cy) * scene.tiltSin + z * scene.tiltCos) / scene.camera;
  return scene.cy + ((y - scene.cy) * scene.tiltCos - z * scene.tiltSin) / (1 - nearness);
}

function seen(scene: DiceScene, x: number, y: number, z: number): string {
  'worklet';
  return `${seenX(scene, x, y, z).toFixed(1)} ${seenY(scene, y, z).toFixed(1)}`;
}

/** The floor, or anything else that lies flat, from its corners. */
export function flatShape(scene: DiceScene, corners: readonly (readonly [number, number])[]): string {
  'worklet';
  return `M${corners.map(([x, y]) => seen(scene, x, y, 0)).join('L')}Z`;
}

function ringShape(scene: DiceScene, x: number, y: number, radius: number): string {
  'worklet';
  let shape = '';
  for (let corner = 0; corner < RING_CORNERS; corner++) {
    const angle = (2 * Math.PI * corner) / RING_CORNERS;
    shape += `${corner === 0 ? 'M' : 'L'}${seen(scene, x + radius * Math.cos(angle), y + radius * Math.sin(angle), 0)}`;
  }
  return `${shape}Z`;
}

export function drawDie(die: DieBody, scene: DiceScene, slam: number): DrawnDie {
  'worklet';
  const { size, round } = scene;
  const half = size / 2;
  const middle = die.z + half;
  let edges = '';
  let panels = '';
  const shades: { d: string; opacity: number }[] = [];
  const faces: Matrix[] = [];
  for (const { normal, up } of DIE_FACES) {
    const nx = worldX(die, normal[0], normal[1], normal[2]);
    const ny = worldY(die, normal[0], normal[1], normal[2]);
    const nz = worldZ(die, normal[0], normal[1], normal[2]);
    const x = die.x + nx * half;
    const y = die.y + ny * half;
    const z = middle + nz * half;
    // From the side's middle to the viewer, who looks down on a floor that leans back.
    const eyeX = scene.cx - x;
    const eyeY = scene.cy + scene.camera * scene.tiltSin - y;
    const eyeZ = scene.camera * scene.tiltCos - z;
    if (nx * eyeX + ny * eyeY + nz * eyeZ <= 0) {
      faces.push(HIDDEN);
      continue;
    }
    const ux = worldX(die, up[0], up[1], up[2]);
    const uy = worldY(die, up[0], up[1], up[2]);
    const uz = worldZ(die, up[0], up[1], up[2]);
    // y points to the viewer, so what is right of the side's top follows from the normal and not the other way round.
    const rx = ny * uz - nz * uy;
    const ry = nz * ux - nx * uz;
    const rz = nx * uy - ny * ux;
    const at = (right: number, top: number, inwards: number) =>
      seen(
        scene,
        x + rx * right + ux * top - nx * inwards,
        y + ry * right + uy * top - ny * inwards,
        z + rz * right + uz * top - nz * inwards,
      );

    const inner = half - round;
    edges += `M${at(-inner, inner, round)}L${at(inner, inner, round)}L${at(inner, -inner, round)}L${at(-inner, -inner, round)}Z`;

    const side = half - 0.62 * round;
    const corner = side - 0.95 * round;
    const panel =
      `M${at(-corner, side, 0)}L${at(corner, side, 0)}Q${at(side, side, 0)} ${at(side, corner, 0)}` +
      `L${at(side, -corner, 0)}Q${at(side, -side, 0)} ${at(corner, -side, 0)}` +
      `L${at(-corner, -side, 0)}Q${at(-side, -side, 0)} ${at(-side, -corner, 0)}` +
      `L${at(-side, corner, 0)}Q${at(-side, side, 0)} ${at(-corner, side, 0)}Z`;
    panels += panel;
    const light = Math.max(0, nx * LIGHT.x + ny * LIGHT.y + nz * LIGHT.z);
    shades.push({ d: panel, opacity: Math.max(0, (0.85 - light) * DARKEST) });

    // Small as a side is, its perspective is lost on letters.
    const reach = half * 0.6;
    const spreadX = (dx: number, dy: number, dz: number) =>
      (seenX(scene, x + dx * reach, y + dy * reach, z + dz * reach) -
        seenX(scene, x - dx * reach, y - dy * reach, z - dz * reach)) /
      (2 * reach);
    const spreadY = (dy: number, dz: number) =>
      (seenY(scene, y + dy * reach, z + dz * reach) - seenY(scene, y - dy * reach, z - dz * reach)) /
      (2 * reach);
    faces.push([
      spreadX(rx, ry, rz),
      spreadY(ry, rz),
      spreadX(-ux, -uy, -uz),
      spreadY(-uy, -uz),
      seenX(scene, x, y, z),
      seenY(scene, y, z),
    ]);
  }
  while (shades.length < 3) shades.push(NO_SHADE);

  const height = die.z / size;
  const shadowX = die.x + size * (0.03 + 0.28 * height);
  const shadowY = die.y + size * (0.07 + 0.4 * height);
  const spread = size * (0.8 + 0.3 * height);
  const left = seenX(scene, shadowX - spread, shadowY, 0);
  const right = seenX(scene, shadowX + spread, shadowY, 0);
  const far = seenY(scene, shadowY - spread, 0);
  const near = seenY(scene, shadowY + spread, 0);

  const wave = slam < 0 ? 1 : Math.min(1, slam / SLAM_S);
  return {
    edges,
    panels,
    shades,
    faces,
    shadow: [(right - left) / 2, 0, 0, (near - far) / 2, (left + right) / 2, (near + far) / 2],
    shadowOpacity: 1 / (1 + 1.3 * height),
    ring: wave === 1 ? '' : ringShape(scene, die.x, die.y, size * (0.72 + 0.7 * wave)),
    ringWidth: 1 + size * 0.05 * (1 - wave),
    ringOpacity: 0.3 * (1 - wave) ** 2,
    depth: (die.y - scene.cy) * scene.tiltSin + die.z * scene.tiltCos,
  };
}
