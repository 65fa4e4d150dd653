export type Point = readonly [x: number, y: number, z: number];

/** A bent sheet: a point for each pair of numbers from 0 to 1. */
export interface Surface {
  at: (u: number, v: number) => Point;
  /** How many pieces it has along both. */
  steps: readonly [number, number];
}

const { PI, abs, cos, sign, sin } = Math;
const TURN = 2 * PI;

const add = (a: Point, b: Point): Point => [a[0] + b[0], a[1] + b[1], a[2] + b[2]];
const scale = (a: Point, by: number): Point => [a[0] * by, a[1] * by, a[2] * by];
export const cross = (a: Point, b: Point): Point => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];
export const unit = (a: Point): Point => scale(a, 1 / (Math.hypot(...a) || 1));

/** Turns a profile around the upright axis: [radius, height] from its foot to its top. */
export const turned = (profile: (t: number) => readonly [number, number], steps = 40): Surface => ({
  at: (u, v) => {
    const [radius, height] = profile(v);
    return [radius * sin(u * TURN), height, radius * cos(u * TURN)];
  },
  steps: [40, steps],
});

/** A profile through these points, with straight lines between them. */
export const through =
  (...points: readonly (readonly [number, number])[]) =>
  (t: number): readonly [number, number] => {
    const place = t * (points.length - 1);
    const index = Math.min(points.length - 2, Math.floor(place));
    const [from = [0, 0], to = [0, 0]] = points.slice(index);
    const part = place - index;
    return [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part];
  };

/** Round, or a box with round edges: the smaller `edge`, the sharper. */
export function ball(centre: Point, [a, b, c]: Point, edge = 1): Surface {
  const power = (value: number) => sign(value) * abs(value) ** edge;
  return {
    at: (u, v) => {
      const [around, up] = [u * TURN, (v - 0.5) * PI];
      return add(centre, [
        a * power(cos(up)) * power(sin(around)),
        b * power(sin(up)),
        c * power(cos(up)) * power(cos(around)),
      ]);
    },
    steps: edge === 1 ? [24, 16] : [48, 32],
  };
}

/** A hose along a path. Its radius may differ from place to place, and be flat in one direction. */
export const hose = (
  path: (t: number) => Point,
  radius: (t: number, angle: number) => number,
  { flatness = 1, steps = 28 } = {},
): Surface => ({
  at: (u, v) => {
    const ahead = unit(add(path(v + 1e-3), scale(path(v - 1e-3), -1)));
    const side = unit(cross(abs(ahead[1]) > 0.95 ? [1, 0, 0] : [0, 1, 0], ahead));
    const up = cross(ahead, side);
    const reach = radius(v, u * TURN);
    return add(
      path(v),
      add(scale(side, -sin(u * TURN) * reach), scale(up, cos(u * TURN) * reach * flatness)),
    );
  },
  steps: [14, steps],
});

/** The same sheet somewhere else. */
export const moved = (surface: Surface, move: (point: Point) => Point): Surface => ({
  ...surface,
  at: (u, v) => move(surface.at(u, v)),
});

export const leaned =
  (angle: number) =>
  ([x, y, z]: Point): Point => [x * cos(angle) - y * sin(angle), x * sin(angle) + y * cos(angle), z];

export const spun =
  (angle: number) =>
  ([x, y, z]: Point): Point => [x * cos(angle) + z * sin(angle), y, z * cos(angle) - x * sin(angle)];

export const count = <Item>(length: number, make: (index: number) => Item) =>
  Array.from({ length }, (_, index) => make(index));
