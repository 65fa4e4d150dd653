/*
 * Puts a route's places in the order in which somebody will follow them: turned round first if
 * wanted, then, for a loop with a joining place, begun at the nearest point of the line. That
 * order matters, because the metres at which the loop is cut count along the line as already
 * turned.
 */
import type { LngLat } from '../geo/geoJson.ts';
import { haversineMeters, interpolateAtDistance } from '../geo/routeGeometry.ts';
import { buildRouteGeometry, projectOntoRoute, toLatLng, toLngLat } from './routeGeometry.ts';

interface Orientation {
  reversed?: boolean;
  isLoop?: boolean;
  /** Where somebody joins a loop: it then begins and ends there. */
  joinAt?: LngLat;
}

/** A route as somebody will follow it. */
export function orientRoute(
  coordinates: readonly LngLat[],
  { reversed = false, isLoop = false, joinAt }: Orientation,
): LngLat[] {
  const oriented = reversed ? coordinates.toReversed() : [...coordinates];
  const geometry = isLoop && joinAt ? buildRouteGeometry(oriented) : null;
  if (!geometry || !joinAt) return oriented;
  return rotateLoop(oriented, projectOntoRoute(geometry, toLatLng(joinAt)).alongM);
}

/** A loop whose ends lie closer than this is closed. */
const CLOSED_M = 1;

function rotateLoop(coordinates: readonly LngLat[], startM: number): LngLat[] {
  const geometry = buildRouteGeometry(coordinates);
  if (!geometry || startM <= 0 || startM >= geometry.totalM) return [...coordinates];
  const { points, cum } = geometry;
  // The final point is left out, so that at least one point always follows the join.
  const last = Math.max(
    0,
    cum.findLastIndex((distance, place) => place < points.length - 1 && distance < startM),
  );
  const join = toLngLat(interpolateAtDistance(points, cum, startM));
  const [first, end] = [points[0], points.at(-1)];
  const isClosed = first && end && haversineMeters(first, end) < CLOSED_M;
  // A closed loop A B C D A joined between B and C becomes join C D A B join. Its second part
  // skips the first A, which would otherwise come twice.
  return [join, ...coordinates.slice(last + 1), ...coordinates.slice(isClosed ? 1 : 0, last + 1), join];
}
