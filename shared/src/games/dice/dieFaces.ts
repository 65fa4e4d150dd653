type Vector = readonly [x: number, y: number, z: number];

export interface DieFace {
  normal: Vector;
  /** Where the top of what stands on it is. */
  up: Vector;
  /** Turns the die so that this side is on top, and its `up` along the table's x axis. */
  onTop: readonly [w: number, x: number, y: number, z: number];
}

const cross = (a: Vector, b: Vector): Vector => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];

/** Opposite sides are 5 apart when counted, as 0 and 5. */
const SIDES: readonly (readonly [normal: Vector, up: Vector])[] = [
  [
    [0, 0, 1],
    [1, 0, 0],
  ],
  [
    [1, 0, 0],
    [0, 1, 0],
  ],
  [
    [0, 1, 0],
    [0, 0, 1],
  ],
  [
    [0, -1, 0],
    [0, 0, 1],
  ],
  [
    [-1, 0, 0],
    [0, 1, 0],
  ],
  [
    [0, 0, -1],
    [1, 0, 0],
  ],
];

export const DIE_FACES: readonly DieFace[] = SIDES.map(([normal, up]) => ({
  normal,
  up,
  onTop: turnTo(up, cross(normal, up), normal),
}));

/** The rotation that brings three directions to the axes x, y and z. */
function turnTo(x: Vector, y: Vector, z: Vector): DieFace['onTop'] {
  const half = (sum: number) => Math.sqrt(Math.max(0, 1 + sum)) / 2;
  const w = half(x[0] + y[1] + z[2]);
  if (w > 0.1) {
    return [w, (z[1] - y[2]) / (4 * w), (x[2] - z[0]) / (4 * w), (y[0] - x[1]) / (4 * w)];
  }
  // Half a turn: the axis is told by what it leaves in place.
  const a = half(x[0] - y[1] - z[2]);
  const b = half(y[1] - x[0] - z[2]);
  const c = half(z[2] - x[0] - y[1]);
  if (a > 0.1) return [w, a, (x[1] + y[0]) / (4 * a), (x[2] + z[0]) / (4 * a)];
  return b > 0.1 ? [w, 0, b, (y[2] + z[1]) / (4 * b)] : [w, 0, 0, c];
}
