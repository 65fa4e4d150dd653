import type { LngLat } from '../geo/geoJson.ts';
import { encodePolyline } from '../geo/polyline.ts';
import { pathDistanceMeters } from '../geo/routeGeometry.ts';
import { toLatLng } from './routeGeometry.ts';

/** How people travel a leg of a route that they draw. */
export type LegMode = 'walking' | 'cycling' | 'offroad';

export interface BuilderPoint {
  c: LngLat;
  /** Of the leg that ends here: the first point has none. */
  mode: LegMode;
}

/** The ways that a directions service found between points. */
export interface SnappedRoute {
  /** Encoded. */
  polyline: string;
  distanceM: number;
}

/** Directions services take no more. */
export const MOST_BUILDER_POINTS = 25;

export const drawnDistanceM = (points: readonly BuilderPoint[]) =>
  pathDistanceMeters(points.map(({ c }) => toLatLng(c)));

/** What the server needs for a drawn route. Without a snapped line it leads straight from point to point. */
export function toDrawnRoute(points: readonly BuilderPoint[], snapped: SnappedRoute | null) {
  const modes = new Set(points.slice(1).map(({ mode }) => mode));
  const isOffroad = modes.has('offroad');
  return {
    polyline: snapped?.polyline ?? encodePolyline(points.map(({ c }) => toLatLng(c))),
    activityType: isOffroad ? 'HIKE' : modes.has('cycling') ? 'CYCLE' : 'RUN',
    ...(isOffroad && { surface: 'TRAIL' }),
  };
}
