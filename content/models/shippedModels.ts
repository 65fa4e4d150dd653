/*
 * Builds models from formulas, as parts of one colour whose surfaces are evaluated only when they
 * are turned into triangles. Repeated pieces such as sprinkles, leaves and mirrors come from
 * `count`, with place and size derived from the index, so each run gives the same model. Pieces
 * are shaped around the origin first and then moved. Many overlap or sit slightly above one
 * another on purpose, so changing one radius can bury or detach its neighbour.
 */
import { ball, count, hose, leaned, moved, type Point, spun, through, turned } from './surfaces.ts';
import type { Part } from './writeGlb.ts';

const { PI, abs, cos, max, sin } = Math;
const TURN = 2 * PI;
const shift =
  (by: Point) =>
  ([x, y, z]: Point): Point => [x + by[0], y + by[1], z + by[2]];

/** The dough of a ring; `from` and `to` cut out a part of its round, and `swell` makes it thicker. */
const ring = (from: number, to: number, swell: number, wave = 0) => ({
  at: (u: number, v: number): Point => {
    // Whole numbers of waves, 7 and 11, make the edge meet itself at u = 1.
    const low = wave * sin(u * TURN * 7) + wave * 0.6 * sin(u * TURN * 11);
    // Moves both edges by `low` in opposite directions: v = 0 gives `from - low` and v = 1 gives
    // `to + low`. Angle 0 is the outer side, PI / 2 the top and PI the hole, so icing from 0.05 to
    // PI - 0.05 covers the upper half and drips where `low` is positive.
    const angle = from - low + (to - from + 2 * low) * v;
    const reach = 1 + (0.42 + swell) * cos(angle);
    return [reach * sin(u * TURN), (0.38 + swell) * sin(angle), reach * cos(u * TURN)];
  },
  steps: [72, 24] as const,
});

const SPRINKLES = ['#ffffff', '#ffd23f', '#4fc3f7', '#7ed957'];

const donut: Part[] = [
  { colour: '#d99a52', surfaces: [ring(-PI, PI, 0)] },
  { colour: '#f272a8', roughness: 0.25, surfaces: [ring(0.05, PI - 0.05, 0.035, 0.16)] },
  ...SPRINKLES.map((colour, hue) => ({
    colour,
    roughness: 0.4,
    surfaces: count(11, (index) => {
      // Numbers the sprinkles through all colours, 0 to 43, so no two share a place and the
      // colours mix.
      const place = index * 4 + hue;
      // 2.4 radians is close to the golden angle, which spreads successive sprinkles around
      // without lining them up.
      const around = place * 2.4;
      // Stays within 0.75 of the top, well inside the icing.
      const angle = PI / 2 + 0.75 * sin(place * 5.1);
      // 0.46 here and 0.425 below are 0.005 more than the icing's 0.455 and 0.415, so each grain
      // is centred on its surface and sinks in halfway.
      const reach = 1 + 0.46 * cos(angle);
      // The spin has to come before the shift: it turns around the upright axis through the origin
      // and would otherwise carry the grain around the ring.
      const grain = moved(ball([0, 0, 0], [0.1, 0.034, 0.034]), spun(place * 1.7));
      return moved(grain, shift([reach * sin(around), 0.425 * sin(angle), reach * cos(around)]));
    }).map((grain) => ({ ...grain, steps: [8, 6] as const })),
  })),
];

/**
 * Half an ellipse, less a tenth at each end. Segments near the tips ask for t slightly below 0 or
 * above 1, where it simply continues.
 */
const bow = (t: number): Point => {
  const angle = PI * (0.1 + 0.8 * t);
  return [1.05 * cos(angle), 0.95 * sin(angle), 0];
};

const croissant: Part[] = [
  {
    colour: '#c9782c',
    roughness: 0.45,
    surfaces: count(9, (index) => {
      // Segments lie 1/9 = 0.11 apart but are 0.17 long, so neighbours overlap and leave grooves
      // rather than gaps.
      const middle = (index + 0.5) / 9;
      // Thickest in the middle: 0.46 for index 4, about 0.20 for index 0.
      const thick = 0.13 + 0.33 * sin(PI * middle) ** 0.9;
      return hose(
        (t) => bow(middle + (t - 0.5) * 0.17),
        (t) => thick * max(0.001, 1 - abs(2 * t - 1) ** 3.2) ** 0.5,
        { steps: 16 },
      );
    }),
  },
  {
    colour: '#e9a85a',
    roughness: 0.5,
    surfaces: count(8, (index) => {
      // These bands lie on the joints between the darker segments, at 1/9 to 8/9. At 4/9 a band is
      // about 0.41 thick and the segments there about 0.40, so it just shows in the groove.
      const middle = (index + 1) / 9;
      const thick = 0.1 + 0.315 * sin(PI * middle) ** 0.9;
      return hose(
        (t) => bow(middle + (t - 0.5) * 0.06),
        () => thick,
        { steps: 4 },
      );
    }),
  },
];

/**
 * The rim of the coffee, 0.76 at height 0.88, ends within the thickness of the cup's wall, so no
 * slit shows. The cup's profile goes up the outside, over the lip and down the inside to below the
 * coffee.
 */
const cafeLatte: Part[] = [
  {
    colour: '#fbf7f0',
    roughness: 0.3,
    surfaces: [
      turned(
        through([0, 0], [0.42, 0], [0.5, 0.06], [0.66, 0.3], [0.76, 0.65], [0.8, 1], [0.74, 1], [0.7, 0.66]),
      ),
      hose(
        (t) => [0.74 + 0.3 * sin(PI * t), 0.32 + 0.5 * t, 0],
        () => 0.065,
      ),
      turned(through([0, -0.1], [0.75, -0.1], [1.12, 0.02], [1.12, 0.06], [0.7, -0.04], [0, -0.04])),
    ],
  },
  { colour: '#b87a45', roughness: 0.5, surfaces: [turned(through([0.76, 0.88], [0, 0.9]), 4)] },
  {
    colour: '#fff3df',
    roughness: 0.6,
    surfaces: [
      ball([-0.13, 0.9, -0.08], [0.2, 0.03, 0.2]),
      ball([0.13, 0.9, -0.08], [0.2, 0.03, 0.2]),
      {
        at: (u, v): Point => {
          // The lower half of the heart: its half width falls from 0.31 to a point. It lies at
          // 0.925, a little under the tops of the two round lobes at 0.93.
          const width = 0.31 * (1 - v);
          return [width * (2 * u - 1), 0.925, 0.02 + 0.4 * v];
        },
        steps: [8, 8],
      },
    ],
  },
];

const crossModel: Part[] = [
  {
    colour: '#e6b23c',
    roughness: 0.3,
    metal: 0.55,
    surfaces: [
      ball([0, 0, 0], [0.19, 1.05, 0.15], 0.18),
      ball([0, 0.32, 0], [0.66, 0.19, 0.15], 0.18),
      ball([0, 0.32, 0.13], [0.12, 0.12, 0.07]),
    ],
  },
];

const MIRRORS = ['#dfe9f7', '#9fb4d6', '#f7d9ff', '#8fd3ff', '#c3a6f0'];
const [AROUND, UP] = [30, 17];

/**
 * The remainder gives every tile exactly one colour: column 3, row 2 makes 21 + 22 + 1 = 44, and
 * 44 % 5 = 4, the last one. Each colour picks its own tiles from the same full grid.
 */
const discoBall: Part[] = [
  ...MIRRORS.map((colour, hue) => ({
    colour,
    roughness: 0.18,
    metal: 0.35,
    isFaceted: true,
    surfaces: count(AROUND * UP, (index) => ({ column: index % AROUND, row: Math.floor(index / AROUND) }))
      .filter(({ column, row }) => (column * 7 + row * 11 + ((column * row) % 5)) % MIRRORS.length === hue)
      .map(({ column, row }) => ({
        at: (u: number, v: number): Point => {
          // A tile fills 0.05 to 0.95 of its cell; the dark ball shows through the gaps. With a
          // single step the tile is flat and its middle sinks to about 0.992, still above the
          // ball's 0.985.
          const around = ((column + 0.05 + 0.9 * u) / AROUND) * TURN;
          const up = ((row + 0.05 + 0.9 * v) / UP - 0.5) * PI;
          return [cos(up) * sin(around), sin(up), cos(up) * cos(around)];
        },
        steps: [1, 1] as const,
      })),
  })),
  { colour: '#3b4256', surfaces: [ball([0, 0, 0], [0.985, 0.985, 0.985])] },
  {
    colour: '#c9ced8',
    metal: 0.6,
    roughness: 0.3,
    surfaces: [turned(through([0.2, 0.96], [0.2, 1.08], [0.05, 1.1], [0.05, 1.3], [0, 1.3]), 16)],
  },
];

const pineapple: Part[] = [
  {
    colour: '#e8a12c',
    roughness: 0.5,
    surfaces: [
      {
        at: (u, v) => {
          const up = (v - 0.5) * PI;
          const [one, other] = [u * 10 + v * 7, u * 10 - v * 7];
          // Creases run where `one` or `other` is whole, and as they slope in opposite ways they
          // cut the skin into diamonds. `abs` is needed because a fractional power of a negative
          // number is NaN. A full round adds 10 to both, so the pattern closes.
          const bump = 1 + 0.075 * abs(sin(one * PI)) ** 0.6 * abs(sin(other * PI)) ** 0.6;
          const radius = 0.6 * cos(up) ** 0.75 * bump;
          return [radius * sin(u * TURN), 0.82 * sin(up), radius * cos(u * TURN)];
        },
        steps: [80, 60],
      },
    ],
  },
  {
    colour: '#3f9b4b',
    roughness: 0.6,
    surfaces: count(17, (index) => {
      // Later leaves lean more and are shorter, from 0.1 and 0.95 to 0.484 and 0.55, so the first
      // ones stand upright in the middle. All start at height 0.72, inside the fruit, whose top is
      // at 0.82.
      const [around, lean] = [index * 2.4, 0.1 + 0.024 * index];
      const long = 0.95 - 0.025 * index;
      return hose(
        (t) => [
          lean * (0.25 + 1.3 * t * t) * sin(around),
          0.72 + long * t * (1 - 0.35 * t * lean),
          lean * (0.25 + 1.3 * t * t) * cos(around),
        ],
        (t) => 0.085 * max(0.001, 1 - t) ** 0.7,
        { flatness: 0.45, steps: 12 },
      );
    }),
  },
];

const FUR = '#e0913f';
const CREAM = '#fff1dc';
const NIGHT = '#2a211c';

/**
 * The face looks along z, and pairs mirror each other in x. Ears lean outwards while their foot is
 * still at the origin and are then lifted to the head. The collar's path is a full circle that
 * runs on beyond 0 and 1, so the hose has the same direction where its ends meet.
 */
const shiba: Part[] = [
  {
    colour: FUR,
    roughness: 0.8,
    surfaces: [
      ball([0, -0.62, -0.12], [0.5, 0.62, 0.48]),
      ball([0, 0.42, 0.1], [0.52, 0.46, 0.46]),
      ball([0.3, -0.95, 0.02], [0.24, 0.3, 0.34]),
      ball([-0.3, -0.95, 0.02], [0.24, 0.3, 0.34]),
      ...[1, -1].map((side) =>
        moved(
          moved(
            turned((t) => [0.19 * (1 - t) ** 0.8, 0.42 * t], 12),
            leaned(-side * 0.28),
          ),
          shift([side * 0.3, 0.7, 0.06]),
        ),
      ),
      hose(
        (t) => [0.1 * sin(t * 5), -0.5 + 0.3 * sin(t * 4.6), -0.62 - 0.26 * sin(t * 3.1) + 0.1 * t],
        (t) => 0.17 * (1 - 0.5 * t ** 3),
      ),
    ],
  },
  {
    colour: CREAM,
    roughness: 0.8,
    surfaces: [
      ball([0, -0.42, 0.12], [0.36, 0.5, 0.32]),
      ball([0, 0.28, 0.42], [0.24, 0.19, 0.26]),
      ball([0.27, 0.27, 0.27], [0.22, 0.2, 0.22]),
      ball([-0.27, 0.27, 0.27], [0.22, 0.2, 0.22]),
      ball([0.17, 0.7, 0.46], [0.065, 0.045, 0.04]),
      ball([-0.17, 0.7, 0.46], [0.065, 0.045, 0.04]),
      ball([0.2, -1.12, 0.33], [0.15, 0.11, 0.19]),
      ball([-0.2, -1.12, 0.33], [0.15, 0.11, 0.19]),
      hose(
        (t) => [0.2, -0.5 - 0.6 * t, 0.3],
        () => 0.115,
      ),
      hose(
        (t) => [-0.2, -0.5 - 0.6 * t, 0.3],
        () => 0.115,
      ),
    ],
  },
  {
    colour: NIGHT,
    roughness: 0.25,
    surfaces: [
      ball([0.19, 0.53, 0.51], [0.058, 0.068, 0.04]),
      ball([-0.19, 0.53, 0.51], [0.058, 0.068, 0.04]),
      ball([0, 0.36, 0.67], [0.075, 0.055, 0.05]),
    ],
  },
  {
    colour: '#c8372d',
    surfaces: [
      hose(
        (t) => [0.4 * sin(t * TURN), 0.03, 0.02 + 0.37 * cos(t * TURN)],
        () => 0.055,
        { steps: 36 },
      ),
    ],
  },
];

/** By the name of the picture that each stands for. */
export const SHIPPED_MODELS: Readonly<Record<string, Part[]>> = {
  'cafe-latte': cafeLatte,
  croissant,
  cross: crossModel,
  discoball: discoBall,
  donut,
  pineapple,
  shiba,
};
