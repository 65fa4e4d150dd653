import { climbsUpTo } from '@corvanta/shared/src/activity/geo/climbs';
import { decodePolyline, encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import {
  cumulativeDistances,
  type ElevationSample,
  type LatLng,
  pathDistanceMeters,
} from '@corvanta/shared/src/activity/geo/routeGeometry';
import { longestStretch, outsideZones } from '@corvanta/shared/src/activity/routes/outsideZones';
import type { HiddenZone } from '@corvanta/shared/src/activity/routes/toHiddenZone';

/** A route's line, and the height at each of its points where that is known. */
export interface RouteShape {
  polyline: string;
  altitudes: number[] | null;
  distanceMeters: number;
  elevationGainMeters: number | null;
}

export interface RoutePoint extends LatLng {
  altitude?: number | null;
}

export function toShape(points: readonly RoutePoint[]): RouteShape {
  const altitudes = points.flatMap(({ altitude }) => altitude ?? []);
  const isHeightKnown = altitudes.length === points.length;
  return {
    polyline: encodePolyline(points),
    altitudes: isHeightKnown ? altitudes : null,
    distanceMeters: Math.round(pathDistanceMeters(points)),
    elevationGainMeters: isHeightKnown ? Math.round(climbsUpTo(altitudes).at(-1) ?? 0) : null,
  };
}

/** The same route without what lies in somebody's zones. Nothing of it may be left. */
export function withoutZones(shape: RouteShape, zones: readonly HiddenZone[]): RouteShape {
  if (zones.length === 0) return shape;
  const points = decodePolyline(shape.polyline).map((place, index) => ({
    ...place,
    altitude: shape.altitudes?.[index] ?? null,
  }));
  const shown = longestStretch(outsideZones(points, (point) => point, zones));
  return shown.length === points.length ? shape : toShape(shown);
}

export function toElevationProfile({ polyline, altitudes }: RouteShape): ElevationSample[] {
  if (!altitudes) return [];
  const distances = cumulativeDistances(decodePolyline(polyline));
  return altitudes.map((altitudeMeters, place) => ({
    altitudeMeters,
    distanceMeters: Math.round(distances[place] ?? 0),
  }));
}
