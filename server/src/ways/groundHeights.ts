import type { RouteTrackPoint } from '@corvanta/shared/src/activity/FitnessActivity';
import { decodePolyline, encodePolyline } from '@corvanta/shared/src/geo/polyline';
import type { LatLng } from '@corvanta/shared/src/geo/routeGeometry';
import { valueAtDistance } from '@corvanta/shared/src/geo/valueAtDistance';
import { buildRouteGeometry, projectOntoRoute, toLngLat } from '@corvanta/shared/src/routes/routeGeometry';
import type { RoutePoint, RouteShape } from './routeShape.ts';

/** Positions are a little off. */
const SAME_WAY_M = 30;

/** Where a recording was, and how high. Null for one whose phone told no heights. */
export function toTrackHeights(
  track: readonly RouteTrackPoint[] = [],
): Pick<RouteShape, 'polyline' | 'altitudes'> | null {
  let known = track.find(({ altitude }) => altitude !== undefined)?.altitude;
  if (known === undefined) return null;
  return {
    polyline: encodePolyline(track.map(({ latitude, longitude }) => ({ lat: latitude, lng: longitude }))),
    altitudes: track.map(({ altitude }) => (known = altitude ?? known ?? 0)),
  };
}

/** A way with the heights of the first route over the same ground. Without such a route they stay unknown. */
export function withGroundHeights(
  points: readonly LatLng[],
  routes: readonly Pick<RouteShape, 'polyline' | 'altitudes'>[],
): RoutePoint[] {
  for (const { polyline, altitudes } of routes) {
    const way = altitudes && buildRouteGeometry(decodePolyline(polyline).map(toLngLat));
    if (!way) continue;
    const places = points.map((point) => projectOntoRoute(way, point));
    if (places.some(({ distanceM }) => distanceM > SAME_WAY_M)) continue;
    return points.map((point, index) => ({
      ...point,
      altitude: valueAtDistance(way.cum, altitudes, places[index]?.alongM ?? 0),
    }));
  }
  return [...points];
}
