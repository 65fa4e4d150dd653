/** What a pet wears, at most one piece of each. Looks keep their pieces in this order. */
export const SLOTS = [
  'hair',
  'headwear',
  'headband',
  'eyewear',
  'face',
  'ears',
  'neck',
  'top',
  'bottom',
  'waist',
  'back',
  'shoes',
  'socks',
  'gloves',
  'held',
  'pet',
  'aura',
] as const;
export type Slot = (typeof SLOTS)[number];

/** How near the parts of a picture are: the farthest is drawn first. */
export const Z = {
  auraBack: 0,
  back: 5,
  hairBack: 8,
  armFar: 10,
  handFar: 12,
  heldFar: 14,
  legs: 20,
  shoes: 22,
  body: 30,
  flavor: 31,
  bottom: 34,
  top: 36,
  waist: 38,
  face: 40,
  neck: 44,
  faceItem: 47,
  hair: 50,
  ears: 51,
  headband: 52,
  eyewear: 54,
  headwear: 56,
  armNear: 60,
  heldUnder: 61,
  handNear: 62,
  heldNear: 64,
  auraFront: 70,
} as const;
export type DepthKey = keyof typeof Z;

export type Point = readonly [x: number, y: number];

/** The pet by itself. */
export const CW = 96;
export const CH = 101;
/** With the companion that walks to its left. */
export const FULL_W = 144;
/** The body's box, and the row below the soles. */
export const [BX, BY, BW, BH] = [26, 33, 44, 50];
export const GROUND = 96;

/** Where the eyes begin, inside the body's box: running, the pet is seen half from the side. */
export const FACE = { eyeL: [20, 17], eyeR: [31, 17] } as const;
export const FRONT_FACE = { eyeL: [13, 17], eyeR: [26, 17] } as const;
export const FACE_DROP = 1;
/** So much further to the right is a face that looks where it runs. */
export const AHEAD_DX = 3;
/** Where ears hang when the pet is seen from the front. */
export const LOBES: readonly [Point, Point] = [
  [27, 54],
  [68, 54],
];

/** The picture of a pet as other screens place it, in its own pixels. */
export const REVURU_FRAME = {
  width: FULL_W,
  height: CH,
  /** From the top of the head to the ground. */
  standing: GROUND - BY,
  ground: GROUND,
  /** Where the leading foot and the middle of the pet are, as shares of the width. */
  leadFoot: (FULL_W - CW + 67) / FULL_W,
  middle: (FULL_W - CW / 2) / FULL_W,
  /** How far the body reaches from the leading foot. */
  behind: 41,
  ahead: 3,
};

/** The box in which a pet stands so high, and how much of it lies below the ground. */
export function revuruBox(standingHeight: number) {
  const scale = standingHeight / REVURU_FRAME.standing;
  return { width: FULL_W * scale, height: CH * scale, sink: (CH - GROUND) * scale };
}
