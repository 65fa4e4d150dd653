import { lngNear } from './lngNear.ts';
import type { LatLng } from './routeGeometry.ts';

/** At most so many points of a path, chosen so that it keeps its shape. */
export function downsamplePath<Point extends LatLng>(points: readonly Point[], most: number): Point[] {
  if (points.length <= most || most < 2) return points.slice(0, Math.max(0, most));
  const weights = cornerWeights(points);
  const kept = Array.from(weights)
    .map((weight, place) => ({ weight, place }))
    .toSorted((a, b) => b.weight - a.weight)
    .slice(0, most)
    .map(({ place }) => place)
    .toSorted((a, b) => a - b);
  return kept.flatMap((place) => points[place] ?? []);
}

/**
 * How far each point lies off the line between its kept neighbours: the farthest point of a stretch splits it, and so
 * on. The ends always stay.
 */
function cornerWeights(points: readonly LatLng[]): Float64Array {
  const weights = new Float64Array(points.length);
  weights[0] = Infinity;
  weights[points.length - 1] = Infinity;
  const stretches: [start: number, end: number, limit: number][] = [[0, points.length - 1, Infinity]];
  for (let stretch = stretches.pop(); stretch; stretch = stretches.pop()) {
    const [start, end, limit] = stretch;
    let [farthest, distance] = [0, -1];
    for (let place = start + 1; place < end; place += 1) {
      const off = distanceOffLine(points[place], points[start], points[end]);
      if (off > distance) [farthest, distance] = [place, off];
    }
    if (farthest === 0) continue;
    // A point is never kept before the one that split its stretch.
    const weight = Math.min(distance, limit);
    weights[farthest] = weight;
    stretches.push([start, farthest, weight], [farthest, end, weight]);
  }
  return weights;
}

/** In degrees of latitude, which is enough to compare. */
function distanceOffLine(point?: LatLng, from?: LatLng, to?: LatLng): number {
  if (!point || !from || !to) return 0;
  const narrow = Math.cos((from.lat * Math.PI) / 180);
  const [x, y] = [(lngNear(point.lng, from.lng) - from.lng) * narrow, point.lat - from.lat];
  const [lineX, lineY] = [(lngNear(to.lng, from.lng) - from.lng) * narrow, to.lat - from.lat];
  const length = lineX * lineX + lineY * lineY;
  const along = length === 0 ? 0 : Math.min(1, Math.max(0, (x * lineX + y * lineY) / length));
  return Math.hypot(x - along * lineX, y - along * lineY);
}
