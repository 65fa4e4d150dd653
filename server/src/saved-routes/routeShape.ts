import { decodePolyline, encodePolyline } from '@corvanta/shared/src/geo/polyline';
import {
  computeSegmentMetrics,
  cumulativeDistances,
  type ElevationSample,
  type LatLng,
} from '@corvanta/shared/src/geo/routeGeometry';
import type { PrivacyZone } from '@corvanta/shared/src/routes/PrivacyZone';
import { longestStretch, outsideZones } from '../privacy-zones/outsideZones.ts';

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
  const distances = cumulativeDistances(points);
  const profile = altitudes.map((altitudeMeters, place) => ({
    altitudeMeters,
    distanceMeters: distances[place] ?? 0,
  }));
  const metrics = computeSegmentMetrics(points, 0, points.length - 1, isHeightKnown ? profile : []);
  return {
    polyline: encodePolyline(points),
    altitudes: isHeightKnown ? altitudes : null,
    distanceMeters: Math.round(metrics.distanceMeters),
    elevationGainMeters:
      metrics.elevationGainMeters === null ? null : Math.round(metrics.elevationGainMeters),
  };
}

/** The same route without what lies in somebody's zones. Nothing of it may be left. */
export function withoutZones(shape: RouteShape, zones: readonly PrivacyZone[]): RouteShape {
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
