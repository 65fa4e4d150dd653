export type Point = readonly [x: number, y: number];

export const add = (a: Point, b: Point, times = 1): Point => [a[0] + b[0] * times, a[1] + b[1] * times];
export const between = (a: Point, b: Point, part: number): Point => [
  a[0] + (b[0] - a[0]) * part,
  a[1] + (b[1] - a[1]) * part,
];
export const distance = (a: Point, b: Point) => Math.hypot(b[0] - a[0], b[1] - a[1]);
export const direction = (a: Point, b: Point): Point => {
  const length = distance(a, b) || 1;
  return [(b[0] - a[0]) / length, (b[1] - a[1]) / length];
};
/** A quarter turn: from the way a limb points to its front, when the body looks to the right. */
export const frontOf = ([x, y]: Point): Point => [y, -x];

/** Degrees from upright, to the right. */
export const upAt = (degrees: number): Point => {
  const radians = (degrees * Math.PI) / 180;
  return [Math.sin(radians), -Math.cos(radians)];
};

/** Where a limb of two bones bends on its way from its root to its end; `side` says to which side. */
export function bend(root: Point, end: Point, upper: number, lower: number, side: 1 | -1): Point {
  const reach = Math.min(distance(root, end), upper + lower - 0.01);
  const along = direction(root, end);
  const onLine = (upper ** 2 - lower ** 2 + reach ** 2) / (2 * reach || 1);
  const off = Math.sqrt(Math.max(0, upper ** 2 - onLine ** 2));
  return add(add(root, along, onLine), frontOf(along), off * side);
}

/** The end of a limb that cannot reach farther than its bones. */
export const within = (root: Point, end: Point, reach: number): Point =>
  distance(root, end) <= reach ? end : add(root, direction(root, end), reach);
