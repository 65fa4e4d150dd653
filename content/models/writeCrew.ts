// Makes the crew that plays the workout dice: `node content/models/writeCrew.ts` writes it with its dice, tray and phone into
// the app. It moves as the figure does that demonstrates the exercises.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { DICE_PACKS } from '@corvanta/shared/src/games/dice/dicePacks.table';
import { DIE_FACES } from '@corvanta/shared/src/games/dice/dieFaces';
import { BURST_COUNT } from '@corvanta/shared/src/games/dice/crewBurst';
import { root } from '../../scripts/tools.ts';
import { crewClips, FIGURE_SCALE } from './crewClips.ts';
import { ball, count, type Point, type Surface } from './surfaces.ts';
import { toShape } from './toGlb.ts';
import { type ModelClip, type ModelNode, type Part, writeGlb } from './writeGlb.ts';

const FOLDER = join(root, 'mobile/features/games/dice/crew/files');
const INK = '#26262b';
const SKIN = '#e9b18f';

/** A box with soft edges. Few triangles are enough, since everybody is seen three times and from afar. */
const box = (centre: Point, size: Point, edge = 0.32): Surface => {
  // `ball` wants half sizes. Its small power enlarges rounding errors: at u = 1 the sine is about
  // 2.4e-16 instead of 0, and with an edge of 0.18 that becomes about 0.0015, a visible slit.
  const { at } = ball(centre, [size[0] / 2, size[1] / 2, size[2] / 2], edge);
  // The last corner is the first one: computed anew, it would lie beside it, and light would come through.
  return { at: (u, v) => at(u === 1 ? 0 : u, v), steps: [20, 12] };
};

/**
 * Without parts the node has no shapes, and `writeGlb` then writes only its name and movement, as
 * for `PhoneGrip`.
 */
const node = (name: string, ...parts: Part[]): ModelNode => ({ name, shapes: parts.map(toShape) });

/**
 * Lies along the second axis around its own middle. It is longer than the scaled length by half
 * its thickness, a quarter at each end: 0.0275 for the upper arm.
 */
const limb = (name: string, length: number, thick: number, part: Omit<Part, 'surfaces'>) =>
  node(name, { ...part, surfaces: [box([0, 0, 0], [thick, length * FIGURE_SCALE + thick * 0.5, thick])] });

/**
 * Its name ends up on the material, so it can be found in the file; skin and shoes have none.
 */
const cloth = { name: 'cloth', colour: '#ffffff', roughness: 0.8 };
const skin = { colour: SKIN, roughness: 0.7 };
const shoe = { colour: INK, roughness: 0.6 };

/** In the order of the places that `crewClips` gives. */
const figure: ModelNode[] = [
  node(
    'head',
    { ...skin, surfaces: [box([0, 0, 0], [0.27, 0.29, 0.27], 0.45)] },
    { ...cloth, surfaces: [box([0, 0.065, 0], [0.285, 0.05, 0.285], 0.4)] },
    { colour: '#4a3226', roughness: 0.9, surfaces: [box([0, 0.125, -0.006], [0.278, 0.09, 0.28], 0.45)] },
    {
      colour: INK,
      roughness: 0.3,
      surfaces: [0.06, -0.06].map((x) => box([x, 0, 0.132], [0.035, 0.05, 0.02], 0.8)),
    },
  ),
  node('torso', { ...cloth, surfaces: [box([0, 0, 0], [0.4, 0.56, 0.24], 0.4)] }),
  ...['left', 'right'].flatMap((side) => [
    limb(`${side}-upper-arm`, 45, 0.11, cloth),
    limb(`${side}-forearm`, 43, 0.095, skin),
    limb(`${side}-thigh`, 68, 0.155, shoe),
    limb(`${side}-shin`, 66, 0.12, skin),
    node(`${side}-foot`, { ...shoe, surfaces: [box([0, 0, 0], [0.13, 0.27, 0.1], 0.4)] }),
  ]),
  node('PhoneGrip'),
];

/**
 * An exercise that occurs in several packs is passed on only once.
 */
const codes = new Set(DICE_PACKS.flatMap(({ moves }) => moves.map(({ exerciseCode }) => exerciseCode)));
/**
 * `writeGlb` matches the places in each moment to the nodes of `figure` by index alone. A node
 * added or moved there without the same change in the clips would give every later one the wrong
 * movement.
 */
const clips: ModelClip[] = crewClips([...codes]);

/** Where the pips of each number lie, across and up. */
const PIPS: readonly (readonly (readonly [number, number])[])[] = [
  [[0, 0]],
  [
    [-1, 1],
    [1, -1],
  ],
  [
    [-1, 1],
    [0, 0],
    [1, -1],
  ],
  [
    [-1, 1],
    [1, 1],
    [-1, -1],
    [1, -1],
  ],
  [
    [-1, 1],
    [1, 1],
    [0, 0],
    [-1, -1],
    [1, -1],
  ],
  [
    [-1, 1],
    [1, 1],
    [-1, 0],
    [1, 0],
    [-1, -1],
    [1, -1],
  ],
];

/** The dice roll on a table whose third axis goes up; here the second one does. */
const upright = ([x, y, z]: Point): Point => [x, z, y];

/**
 * The place in DIE_FACES decides the number: face 0 gets one pip, face 5 six.
 */
const pips = DIE_FACES.flatMap(({ normal, up }, face) =>
  (PIPS[face] ?? []).map(([across, along]) => {
    // Both are swapped before `side` is derived from them, so all three directions belong to the
    // axes of the model.
    const [n, u] = [upright(normal), upright(up)];
    const side: Point = [n[1] * u[2] - n[2] * u[1], n[2] * u[0] - n[0] * u[2], n[0] * u[1] - n[1] * u[0]];
    // The die reaches 0.5 from its middle. A pip centred at 0.49 with a half depth of 0.02 ends at
    // 0.51 and stands out by 0.01.
    const at = (axis: 0 | 1 | 2) => n[axis] * 0.49 + side[axis] * across * 0.25 + u[axis] * along * 0.25;
    // Flat along the normal, round along the other two. This relies on normals that lie exactly
    // along an axis: for [0, 1, 0] it gives 0.085, 0.02 and 0.085.
    const reach = (axis: 0 | 1 | 2) => (n[axis] === 0 ? 0.085 : 0.02);
    return { ...ball([at(0), at(1), at(2)], [reach(0), reach(1), reach(2)]), steps: [14, 8] as const };
  }),
);

/**
 * Each ring is a node of its own, so the two can be moved separately.
 */
const ring = (name: string): ModelNode =>
  node(name, {
    name: 'ring',
    colour: '#ffffff',
    surfaces: [
      {
        at: (u, v) => {
          // A flat band between radius 0.92 and 1. One step is enough across it, while the round
          // needs 48.
          const [around, reach] = [u * 2 * Math.PI, 0.92 + 0.08 * v];
          return [reach * Math.sin(around), 0, reach * Math.cos(around)];
        },
        steps: [48, 1],
      },
    ],
  });

/**
 * The pieces take these in turn, so the fifth has the colour of the first.
 */
const CONFETTI = ['#ffd23f', '#4fc3f7', '#7ed957', '#ff7eb6'];

/**
 * Everything is built before the first file is written, so an error in a model leaves the folder
 * as it was. Only the figure gets clips. The top of the felt is at height 0, as -0.04 + 0.08 / 2 =
 * 0, and the rim rises to 0.14. The phone's screen stands out by 0.0055 in front, 0.018 against
 * 0.0125, and its back is hidden in the body.
 */
const files: Record<string, Buffer> = {
  figure: writeGlb(figure, clips),
  die: writeGlb([
    node(
      'die',
      {
        name: 'body',
        colour: '#ffffff',
        roughness: 0.35,
        surfaces: [{ ...box([0, 0, 0], [1, 1, 1], 0.18), steps: [40, 28] }],
      },
      { name: 'pips', colour: INK, roughness: 0.4, surfaces: pips },
    ),
  ]),
  tray: writeGlb([
    node(
      'tray',
      {
        name: 'felt',
        colour: '#ffffff',
        roughness: 1,
        surfaces: [box([0, -0.04, 0], [2.42, 0.08, 1.62], 0.16)],
      },
      {
        colour: '#7a5236',
        roughness: 0.5,
        surfaces: [
          ...[-1, 1].map((side) => box([side * 1.17, 0.03, 0], [0.1, 0.22, 1.62], 0.3)),
          ...[-1, 1].map((side) => box([0, 0.03, side * 0.77], [2.44, 0.22, 0.1], 0.3)),
        ],
      },
    ),
  ]),
  rings: writeGlb([ring('ring-0'), ring('ring-1')]),
  phone: writeGlb([
    node(
      'phone',
      { colour: INK, roughness: 0.3, surfaces: [box([0, 0, 0], [0.14, 0.27, 0.025], 0.2)] },
      {
        name: 'screen',
        colour: '#ffffff',
        roughness: 0.2,
        surfaces: [box([0, 0, 0.008], [0.12, 0.24, 0.02], 0.15)],
      },
    ),
  ]),
  burst: writeGlb(
    count(BURST_COUNT, (index) =>
      node(`c${index}`, {
        colour: CONFETTI[index % CONFETTI.length] ?? INK,
        surfaces: [{ ...box([0, 0, 0], [1, 1, 1], 0.2), steps: [12, 8] }],
      }),
    ),
  ),
};

// `recursive` also creates missing parent folders and accepts one that already exists. Files of
// the same name are replaced; others in the folder stay.
mkdirSync(FOLDER, { recursive: true });
for (const [name, file] of Object.entries(files)) writeFileSync(join(FOLDER, `${name}.glb`), file);
