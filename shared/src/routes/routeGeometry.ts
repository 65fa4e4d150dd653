import type { LngLat } from '../geo/geoJson.ts';
import { cumulativeDistances, type LatLng } from '../geo/routeGeometry.ts';

/** A route to be followed. */
export interface RouteGeometry {
  points: readonly LatLng[];
  /** The metres from the start at each point. */
  cum: readonly number[];
  totalM: number;
}

export const toLatLng = ([lng, lat]: LngLat): LatLng => ({ lat, lng });
export const toLngLat = ({ lat, lng }: LatLng): LngLat => [lng, lat];

/** Null for what is no way, such as a single place. */
export function buildRouteGeometry(coordinates: readonly LngLat[]): RouteGeometry | null {
  const points = coordinates.map(toLatLng);
  const cum = cumulativeDistances(points);
  const totalM = cum.at(-1) ?? 0;
  return totalM > 0 ? { points, cum, totalM } : null;
}

export interface RouteProjection {
  /** Metres from the route's start. */
  alongM: number;
  /** Metres from the route. */
  distanceM: number;
}

const METRES_PER_DEGREE = (Math.PI / 180) * 6_371_000;

/** The place of the route that is nearest to a position. */
export const projectOntoRoute = (geometry: RouteGeometry, position: LatLng): RouteProjection =>
  projectOntoStretch(geometry, position, 0, geometry.totalM);

/** The same on a part of the route. Of places equally near, the first counts. */
export function projectOntoStretch(
  { points, cum }: RouteGeometry,
  position: LatLng,
  fromM: number,
  toM: number,
  /** Ends the search at the first place that is so near. */
  nearM = 0,
): RouteProjection {
  const narrow = Math.cos((position.lat * Math.PI) / 180);
  const x = (point: LatLng) => (point.lng - position.lng) * narrow * METRES_PER_DEGREE;
  const y = (point: LatLng) => (point.lat - position.lat) * METRES_PER_DEGREE;
  let nearest: RouteProjection = { alongM: fromM, distanceM: Infinity };
  for (let place = 1; place < points.length; place += 1) {
    const [start, end] = [cum[place - 1] ?? 0, cum[place] ?? 0];
    if (end < fromM || end === start) continue;
    if (start > toM) break;
    const [from, to] = [points[place - 1], points[place]];
    if (!from || !to) continue;
    const [dx, dy] = [x(to) - x(from), y(to) - y(from)];
    const wanted = -(x(from) * dx + y(from) * dy) / (dx * dx + dy * dy);
    const least = Math.max(0, (fromM - start) / (end - start));
    const share = Math.max(least, Math.min(1, (toM - start) / (end - start), wanted));
    const distanceM = Math.hypot(x(from) + dx * share, y(from) + dy * share);
    const isAway = nearest.distanceM <= nearM && distanceM > nearest.distanceM;
    if (isAway) break;
    if (distanceM < nearest.distanceM) nearest = { alongM: start + (end - start) * share, distanceM };
  }
  return nearest;
}
