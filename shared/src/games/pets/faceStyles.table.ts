/*
 * Holds the pixel art of the face styles and works out where it lies in the body's box. The
 * helpers turn one piece of art into placed parts: over both eyes, mirrored, in the middle, or on
 * the cheeks. `drawFace` later adds the box's corner and any shift, so positions here are
 * relative. The ids are also what `toFace` accepts: rename one, and a look that names the old id
 * falls back to the default style.
 */
import { flipped, rows, widthOf } from './art.ts';
import { FACE, type Point } from './geometry.ts';

/**
 * Which field counts depends on the feature: `px` is read from lash styles and `lash` from eye
 * styles, while `parts` serves the stamped features. An empty style draws nothing, which is how
 * "none" works. Without `lash` the lashes aren't moved; with [0, 3], as for "asleep", the pixel
 * [-1, 1] lands at column 19, row 21 of the box.
 */
export interface FaceStyle {
  /** Pixel text with its place in the body's box. */
  parts?: readonly { art: string; at: Point }[];
  /** Lashes: pixels beside the left eye. */
  px?: readonly Point[];
  /** Eyes: how far lashes are moved for them, or false when they have none. */
  lash?: Point | false;
}
/**
 * Records keyed by this type must name every feature, so the compiler asks for a new one in the
 * table and the default face. It doesn't ask for it in `FACE_FEATURES` or in the calls inside
 * `drawFace`; those have to be extended by hand.
 */
export type FaceFeature = 'eyes' | 'brows' | 'lashes' | 'nose' | 'mouth' | 'cheeks' | 'marks';

/**
 * The eyes fill columns 20 to 24 and 31 to 35, so the middle between them is the edge before
 * column 28. That is the 28 in `middle`: a mouth 8 wide covers columns 24 to 31. If the eyes move,
 * that number has to move too.
 */
const [[LEFT, ROW], [RIGHT]] = [FACE.eyeL, FACE.eyeR];
/**
 * `drawFace` mirrors lashes with its own constant of the same value. Change both together, or
 * lashes and eyes come apart.
 */
const EYE_WIDTH = 5;

/** The same art over both eyes, centred on them. */
const twice = (art: string, dy = 0, right = art) => {
  // Wider art gets a negative inset and sticks out on both sides: for 7 columns it is -1, so the
  // art starts at 19 and 30. An odd pixel goes to the left for 6 columns (-1) and to the right for
  // 4 (0). The inset comes from the left art, so a different right one needs the same width.
  const inset = Math.floor((EYE_WIDTH - widthOf(rows(art))) / 2);
  return [
    { art, at: [LEFT + inset, ROW + dy] as const },
    { art: right, at: [RIGHT + inset, ROW + dy] as const },
  ];
};
/** The right one is the left one's mirror image. */
const mirrored = (art: string, dy = 0) => twice(art, dy, flipped(art));
/** Below the eyes, in the middle between them. */
const middle = (art: string, dy: number) => [
  { art, at: [28 - Math.ceil(widthOf(rows(art)) / 2), ROW + dy] as const },
];
/** On the cheeks, beside the mouth. */
const onCheeks = (art: string, dy = 7, right = art) => [
  { art, at: [LEFT - 1 - Math.floor(widthOf(rows(art)) / 2), ROW + dy] as const },
  { art: right, at: [RIGHT + 6 - Math.floor(widthOf(rows(art)) / 2), ROW + dy] as const },
];

/**
 * Shared by "asleep", which puts it over both eyes, and "wink", which takes the right half of one
 * pair and the left half of another.
 */
const WINK = `
#...#
.###.`;

/** Digits are tones of the feature's own colour, "b" and "B" the body's shades, "t" and "T" a tongue. */
export const FACE_TABLE: Readonly<Record<FaceFeature, Readonly<Record<string, FaceStyle>>>> = {
  eyes: {
    button: {
      parts: twice(`
.222.
2WW22
2W222
22222
22223
.233.`),
    },
    bead: {
      lash: [0, 1],
      parts: twice(
        `
.22.
2W22
2223
.23.`,
        1,
      ),
    },
    open: {
      lash: [0, -1],
      parts: twice(
        `
..###..
.#WWW#.
#WW22W#
#WW2#W#
#WW22W#
.#WWW#.
..###..`,
        -1,
      ),
    },
    shining: {
      lash: [0, -1],
      parts: twice(
        `
.####.
#WW22#
#WW22#
#22##2
#2##22
#2112#
.####.`,
        -1,
      ),
    },
    happy: {
      lash: false,
      parts: twice(
        `
.###.
#...#
#...#`,
        1,
      ),
    },
    asleep: { lash: [0, 3], parts: twice(WINK, 3) },
    relaxed: {
      parts: twice(
        `
#####
2WW22
22223
.233.`,
        1,
      ),
    },
    fierce: {
      lash: [0, 1],
      parts: mirrored(`
##...
####.
2W222
22223
.233.`),
    },
    wink: {
      lash: false,
      parts: [
        ...twice(`
.222.
2WW22
2W222
22222
22223
.233.`).slice(0, 1),
        ...twice(WINK, 2).slice(1),
      ],
    },
    starry: {
      lash: false,
      parts: twice(
        `
...2...
..222..
2211222
.21222.
..222..
.22.22.`,
        0,
      ),
    },
  },
  brows: {
    soft: {
      parts: mirrored(
        `
..222
.2...`,
        -3,
      ),
    },
    straight: { parts: mirrored('22222', -3) },
    bushy: {
      parts: mirrored(
        `
.22222
222223
33....`,
        -4,
      ),
    },
    raised: {
      parts: mirrored(
        `
.222.
2...2`,
        -4,
      ),
    },
    firm: {
      parts: mirrored(
        `
22...
.2222`,
        -3,
      ),
    },
    worried: {
      parts: mirrored(
        `
...22
222..`,
        -4,
      ),
    },
  },
  lashes: {
    none: {},
    flick: {
      px: [
        [-1, 1],
        [-2, 0],
      ],
    },
    double: {
      px: [
        [-1, 1],
        [-2, 0],
        [-1, 3],
        [-2, 3],
      ],
    },
    full: {
      px: [
        [-1, 1],
        [-2, 0],
        [0, 0],
        [-1, -1],
        [2, -1],
      ],
    },
  },
  nose: {
    none: {},
    dot: { parts: middle('33', 6) },
    button: {
      parts: middle(
        `
.33.
.44.`,
        5,
      ),
    },
    snub: {
      parts: middle(
        `
3..3
.44.`,
        5,
      ),
    },
    long: {
      parts: middle(
        `
..3.
..3.
.34.
.44.`,
        3,
      ),
    },
  },
  mouth: {
    smile: {
      parts: middle(
        `
#......#
.#....#.
..####..`,
        8,
      ),
    },
    gentle: {
      parts: middle(
        `
#....#
.####.`,
        9,
      ),
    },
    grin: {
      parts: middle(
        `
##########
#WWWWWWWW#
.#TTttTT#.
..#TttT#..
...####...`,
        8,
      ),
    },
    cheer: {
      parts: middle(
        `
.######.
#TTTTTT#
#TTttTT#
.#tttt#.
..####..`,
        8,
      ),
    },
    calm: { parts: middle('######', 9) },
    smirk: {
      parts: middle(
        `
......##
.....#..
#####...`,
        8,
      ),
    },
    amazed: {
      parts: middle(
        `
.##.
#TT#
#TT#
.##.`,
        8,
      ),
    },
    cheeky: {
      parts: middle(
        `
#......#
.######.
...ttT#.
...#tt#.
....##..`,
        8,
      ),
    },
    lips: {
      parts: middle(
        `
.22..22.
22222222
########
.333333.
..3333..`,
        7,
      ),
    },
  },
  cheeks: {
    none: {},
    blush: {
      parts: onCheeks(`
pppp
pppp`),
    },
    rosy: {
      parts: onCheeks(`
.pppp.
pppppp
.pppp.`),
    },
    dimples: { parts: onCheeks('b', 9) },
  },
  marks: {
    none: {},
    freckles: {
      parts: onCheeks(
        `
B..B.
..B..`,
        7,
      ),
    },
    mole: { parts: [{ art: 'N', at: [RIGHT + 4, ROW + 9] }] },
    plaster: {
      parts: [
        {
          art: `
.nnnnnnn.
nooWoWoon
.nnnnnnn.`,
          at: [RIGHT - 2, ROW - 6],
        },
      ],
    },
    sweat: {
      parts: [
        {
          art: `
..s.
.sss
sWss
sWsS
.SS.`,
          at: [RIGHT + 6, ROW - 2],
        },
      ],
    },
  },
};
