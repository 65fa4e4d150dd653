/*
 * Turns surfaces into triangles and fits the result into one file. `toShape` samples each sheet on
 * its grid and is also usable alone, for models that must keep their own size and place. `toGlb`
 * runs it first, because the extent is known only from the sampled points, then moves and scales
 * all shapes by the same amounts and hands them to `writeGlb`. The normals stay as they are, since
 * neither step changes a direction.
 */
import { cross, type Point, type Surface, unit } from './surfaces.ts';
import { type Part, type Shape, writeGlb } from './writeGlb.ts';

/** A file with one model, which lies around the middle and fits into a ball of radius 1. */
export function toGlb(parts: readonly Part[]): Buffer {
  const shapes = parts.map(toShape);
  const all = shapes.flatMap(({ points }) => points);
  const middle = [0, 1, 2].map((axis) => {
    const values = all.map((point) => point[axis] ?? 0);
    // The middle of the extent, not the average, so finely divided pieces don't pull it over. The
    // wrappers matter: `reduce` passes an index and the array too, which would make `Math.min`
    // return NaN. Without any points, `reduce` throws.
    return (values.reduce((a, b) => Math.min(a, b)) + values.reduce((a, b) => Math.max(a, b))) / 2;
  });
  const centred = (point: Point): Point => [
    point[0] - (middle[0] ?? 0),
    point[1] - (middle[1] ?? 0),
    point[2] - (middle[2] ?? 0),
  ];
  // One distance for all three axes keeps the proportions.
  const reach = all.reduce((most, point) => Math.max(most, Math.hypot(...centred(point))), 0);
  const fitted = shapes.map((shape) => ({
    ...shape,
    points: shape.points.map((point): Point => {
      const [x, y, z] = centred(point);
      return [x / reach, y / reach, z / reach];
    }),
  }));
  return writeGlb([{ name: 'model', shapes: fitted }]);
}

const minus = (a: Point, b: Point): Point => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];

/** The triangles of everything of one colour. */
export function toShape(part: Part): Shape {
  const { surfaces, isFaceted } = part;
  const points: Point[] = [];
  const normals: Point[] = [];
  const indices: number[] = [];
  for (const { at, steps } of surfaces) {
    const [across, along] = steps;
    if (isFaceted) {
      for (let i = 0; i < across; i += 1) {
        for (let j = 0; j < along; j += 1) {
          const corners = [at(i / across, j / along), at((i + 1) / across, j / along)] as const;
          const upper = [at(i / across, (j + 1) / along), at((i + 1) / across, (j + 1) / along)] as const;
          // The cross product of the two diagonals, which still works where one edge has shrunk to
          // a point. All four corners get it and are shared with no neighbour, so the light breaks
          // at each edge.
          const normal = unit(cross(minus(corners[1], upper[0]), minus(upper[1], corners[0])));
          const start = points.length;
          points.push(...corners, ...upper);
          normals.push(normal, normal, normal, normal);
          indices.push(start, start + 1, start + 2, start + 1, start + 3, start + 2);
        }
      }
      continue;
    }
    const start = points.length;
    for (let j = 0; j <= along; j += 1) {
      for (let i = 0; i <= across; i += 1) {
        const [u, v] = [i / across, j / along];
        points.push(at(u, v));
        normals.push(normalAt(at, u, v));
      }
    }
    // A grid has one more point than pieces each way: steps of 24 and 16 give 25 * 17 = 425
    // points. The point above a corner is therefore `row` further on.
    const row = across + 1;
    for (let j = 0; j < along; j += 1) {
      for (let i = 0; i < across; i += 1) {
        const corner = start + j * row + i;
        indices.push(corner, corner + 1, corner + row, corner + 1, corner + row + 1, corner + row);
      }
    }
  }
  // `writeGlb` stores indices in 16 bits, where larger ones would wrap around and join the wrong
  // points.
  if (points.length > 65_535) throw new Error('A part has too many points.');
  return { part, points, normals, indices };
}

/** At a pole the sheet is a single point, so the normal is taken a little beside it. */
function normalAt(at: Surface['at'], u: number, v: number): Point {
  const step = 2e-3;
  // Keeps both samples, `inside` plus and minus `step`, between 0 and 1. `u` isn't held back, so
  // `at` must also work slightly beyond its ends.
  const inside = Math.min(1 - 2 * step, Math.max(2 * step, v));
  return unit(
    cross(
      minus(at(u + step, inside), at(u - step, inside)),
      minus(at(u, inside + step), at(u, inside - step)),
    ),
  );
}
