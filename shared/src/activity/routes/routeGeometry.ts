import { METRES_PER_DEGREE } from '../geo/distanceM.ts';
import type { LngLat } from '../geo/geoJson.ts';
import { joinLine, lngNear } from '../geo/lngNear.ts';
import { cumulativeDistances, firstAtLeast, type LatLng } from '../geo/routeGeometry.ts';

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
  const points = joinLine(coordinates).map(toLatLng);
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
  // Comparisons of years of runs come here millions of times, so nothing is allocated on the way.
  const metresPerLng = METRES_PER_DEGREE * Math.cos((position.lat * Math.PI) / 180);
  const nearSquared = nearM * nearM;
  const positionLng = lngNear(position.lng, points[0]?.lng ?? 0);
  let alongM = fromM;
  let nearestSquared = Infinity;
  for (let place = firstAtLeast(cum, fromM); place < points.length; place += 1) {
    const start = cum[place - 1] ?? 0;
    const end = cum[place] ?? 0;
    if (end < fromM || end === start) continue;
    if (start > toM) break;
    const from = points[place - 1];
    const to = points[place];
    if (!from || !to) continue;
    const x = (from.lng - positionLng) * metresPerLng;
    const y = (from.lat - position.lat) * METRES_PER_DEGREE;
    const dx = (to.lng - from.lng) * metresPerLng;
    const dy = (to.lat - from.lat) * METRES_PER_DEGREE;
    const wanted = -(x * dx + y * dy) / (dx * dx + dy * dy);
    const least = Math.max(0, (fromM - start) / (end - start));
    const share = Math.max(least, Math.min(1, (toM - start) / (end - start), wanted));
    const squared = (x + dx * share) ** 2 + (y + dy * share) ** 2;
    const isAway = nearestSquared <= nearSquared && squared > nearestSquared;
    if (isAway) break;
    if (squared >= nearestSquared) continue;
    nearestSquared = squared;
    alongM = start + (end - start) * share;
  }
  return { alongM, distanceM: Math.sqrt(nearestSquared) };
}
