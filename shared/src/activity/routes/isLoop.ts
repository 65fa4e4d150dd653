import { haversineMeters, type LatLng } from '../geo/routeGeometry.ts';

/** A start and an end so near each other are one place. */
const GAP_M = 60;

/** Whether a way ends where it starts, so that people may join it anywhere. */
export function isLoop(points: readonly LatLng[]): boolean {
  const [start, end] = [points[0], points.at(-1)];
  return points.length > 3 && start && end ? haversineMeters(start, end) <= GAP_M : false;
}
