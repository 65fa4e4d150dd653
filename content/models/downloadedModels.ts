/*
 * Describes models as parts of one colour, each made of surfaces that are functions rather than
 * stored points. Nothing is sampled when this loads; `toShape` calls `at` on a grid that `steps`
 * sets. Parts of one model share axes and scale, so pieces that touch must agree in their numbers.
 * `toGlb` centres and scales such parts as a whole, so only proportions within a model count.
 */
import { ball, count, hose, leaned, moved, type Point, through, turned } from './surfaces.ts';
import type { Part } from './writeGlb.ts';

const { PI, abs, cos, min, sin } = Math;
const TURN = 2 * PI;

/**
 * An arc of radius 1.1 with its lowest point at t = 0.5, where the angle is 1.5 PI. It also holds
 * outside 0 to 1, which the stem needs from -0.1 on.
 */
const bend = (t: number): Point => [1.1 * cos(PI * (1.12 + 0.76 * t)), 1.1 * sin(PI * (1.12 + 0.76 * t)), 0];
/**
 * Full thickness lasts from t = 0.25 to 0.75, as 0.35 + 2.6 * 0.25 = 1; at both ends about 0.10 is
 * left.
 */
const peel = (t: number) => 0.24 * min(1, 0.35 + 2.6 * min(t, 1 - t)) ** 0.8;

/**
 * `abs(cos(2.5 * angle))` gives five ridges and has the same value at 0 and at a full turn, so the
 * peel closes. The stem runs to 0.02 on the same arc and so ends inside the peel.
 */
const banana: Part[] = [
  {
    colour: '#f7cf3c',
    roughness: 0.5,
    surfaces: [hose(bend, (t, angle) => peel(t) * (1 + 0.035 * abs(cos(2.5 * angle))), { steps: 56 })],
  },
  {
    colour: '#6b4a2a',
    surfaces: [
      hose(
        (t) => bend(-0.1 + 0.12 * t),
        (t) => 0.06 + 0.03 * t,
        { steps: 8 },
      ),
      ball(bend(1), [0.09, 0.09, 0.09]),
      ball(bend(-0.1), [0.062, 0.05, 0.062]),
    ],
  },
];

/**
 * The 14 profile points make 13 stretches, and 78 steps give each of them six, so every corner of
 * the profile falls on a row of points.
 */
const pawn: Part[] = [
  {
    colour: '#3d2b24',
    roughness: 0.28,
    surfaces: [
      turned(
        through(
          [0, 0],
          [0.6, 0],
          [0.62, 0.08],
          [0.58, 0.18],
          [0.48, 0.22],
          [0.5, 0.3],
          [0.4, 0.36],
          [0.27, 0.52],
          [0.2, 0.8],
          [0.18, 1.02],
          [0.34, 1.08],
          [0.34, 1.13],
          [0.16, 1.18],
          [0, 1.2],
        ),
        78,
      ),
      ball([0, 1.42, 0], [0.31, 0.31, 0.31]),
    ],
  },
];

const STRIPES = 12;
/** Where one stripe ends and the next begins. */
const seam = (index: number, v: number) =>
  ((index % STRIPES) / STRIPES) * TURN + 0.055 * sin(v * 34 + (index % STRIPES) * 2.1) * sin(v * PI);

/**
 * Neighbours compute their common edge with the same `seam` call and the same steps, so no gap
 * opens. An even number of stripes keeps the colours alternating across the join.
 */
const rind = (isDark: boolean) =>
  count(STRIPES, (index) => index)
    .filter((index) => (index % 2 === 0) === isDark)
    .map((index) => ({
      at: (u: number, v: number): Point => {
        const [from, to] = [seam(index, v), seam(index + 1, v)];
        // `seam` wraps index 12 to 0, so the last stripe would run backwards through eleven
        // twelfths of the round. Adding TURN makes it one twelfth wide again.
        const around = from + (index + 1 === STRIPES ? to + TURN - from : to - from) * u;
        const up = (v - 0.5) * PI;
        return [0.8 * cos(up) * sin(around), 0.92 * sin(up), 0.8 * cos(up) * cos(around)];
      },
      steps: [6, 40] as const,
    }));

const watermelon: Part[] = [
  { colour: '#2f7d3a', roughness: 0.35, surfaces: rind(true) },
  { colour: '#7fc25a', roughness: 0.35, surfaces: rind(false) },
  {
    colour: '#8a6b3d',
    surfaces: [
      hose(
        (t) => [0.1 * t * t, 0.9 + 0.2 * t, 0],
        (t) => 0.045 - 0.015 * t,
        { steps: 10 },
      ),
    ],
  },
];

/**
 * With 1 and this ratio as coordinates, the loops below give the twelve corners of an icosahedron,
 * which are the centres of the dark patches.
 */
const GOLDEN = (1 + 5 ** 0.5) / 2;
const PATCHES = [1, -1].flatMap((a) =>
  [GOLDEN, -GOLDEN].flatMap((b): Point[] => [
    [0, a, b],
    [a, b, 0],
    [b, 0, a],
  ]),
);

const football: Part[] = [
  { colour: '#f7f7f5', roughness: 0.4, surfaces: [ball([0, 0, 0], [1, 1, 1])] },
  {
    colour: '#23262d',
    roughness: 0.4,
    surfaces: PATCHES.map((centre) => {
      const length = Math.hypot(...centre);
      const [x, y, z] = centre.map((value) => value / length) as unknown as Point;
      const side: Point = abs(y) > 0.9 ? [1, 0, 0] : [z, 0, -x];
      const long = Math.hypot(...side);
      const [a, b, c] = side.map((value) => value / long) as unknown as Point;
      // The cross product of centre and side: both are of length 1 and at right angles, so this is
      // too, and the patch keeps its shape.
      const other: Point = [y * c - z * b, z * a - x * c, x * b - y * a];
      return {
        at: (u: number, v: number): Point => {
          const corner = ((u * 5) % 1) - 0.5;
          // The rim of a pentagon: 0.36 from the centre at a corner, 0.36 * cos(36°) = 0.29
          // halfway along a side. At v = 1 it shrinks to the centre.
          const reach = (0.36 * (1 - v) * cos(PI / 5)) / cos((corner * TURN) / 5);
          const [right, up] = [reach * cos(u * TURN), reach * sin(u * TURN)];
          const point = [
            x + right * a + up * other[0],
            y + right * b + up * other[1],
            z + right * c + up * other[2],
          ];
          // Pushes the flat pentagon onto a ball of radius 1.006, just above the white one, so
          // that the two don't fight for the same depth.
          const far = Math.hypot(...point) / 1.006;
          return point.map((value) => value / far) as unknown as Point;
        },
        steps: [40, 5] as const,
      };
    }),
  },
];

/**
 * `turned` makes the wheel lie flat. Leaning lays its axle along x, and swapping the first and
 * third values points it along z, across the car.
 */
const wheel = (x: number, z: number) =>
  moved(
    moved(
      turned(through([0, -0.09], [0.2, -0.09], [0.23, -0.06], [0.23, 0.06], [0.2, 0.09], [0, 0.09]), 20),
      leaned(PI / 2),
    ),
    ([a, b, c]) => [c + x, b - 0.3, a + z],
  );

/**
 * The windows are blocks buried in the cabin that stick out a little: 0.585 against 0.56
 * lengthwise, 0.385 against 0.37 sideways. The hubs sit at 0.51, the outer face of a wheel: 0.42 +
 * 0.09.
 */
const car: Part[] = [
  {
    colour: '#d8392f',
    roughness: 0.22,
    surfaces: [ball([0, -0.1, 0], [1.1, 0.22, 0.46], 0.35), ball([-0.06, 0.2, 0], [0.56, 0.27, 0.37], 0.5)],
  },
  {
    colour: '#bfe3f5',
    roughness: 0.12,
    surfaces: [
      ball([-0.06, 0.2, 0], [0.585, 0.17, 0.3], 0.45),
      ball([0.17, 0.2, 0], [0.22, 0.15, 0.385], 0.4),
      ball([-0.31, 0.2, 0], [0.2, 0.15, 0.385], 0.4),
    ],
  },
  {
    colour: '#22252b',
    roughness: 0.7,
    surfaces: [-0.62, 0.64].flatMap((x) => [wheel(x, 0.42), wheel(x, -0.42)]),
  },
  {
    colour: '#fff4c4',
    roughness: 0.2,
    surfaces: [ball([1.06, -0.04, 0.28], [0.06, 0.07, 0.09]), ball([1.06, -0.04, -0.28], [0.06, 0.07, 0.09])],
  },
  {
    colour: '#c9ced8',
    metal: 0.5,
    roughness: 0.3,
    surfaces: [
      ball([1.06, -0.22, 0], [0.08, 0.045, 0.42], 0.4),
      ball([-1.06, -0.22, 0], [0.08, 0.045, 0.42], 0.4),
      ...[-0.62, 0.64].flatMap((x) => [0.51, -0.51].map((z) => ball([x, -0.3, z], [0.12, 0.12, 0.015]))),
    ],
  },
];

/** Fetched when they are first seen. */
export const DOWNLOADED_MODELS: Readonly<Record<string, Part[]>> = {
  banana,
  car,
  football,
  pawn,
  watermelon,
};
