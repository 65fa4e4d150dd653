import { decodePolyline, encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import {
  computeSegmentMetrics,
  cumulativeDistances,
  interpolateAtDistance,
  type LatLng,
} from '@corvanta/shared/src/activity/geo/routeGeometry';
import { LEAST_SEGMENT_M } from '@corvanta/shared/src/activity/segments/Segment';
import { Refusal } from '../../api/refusal.ts';
import { type RoutePoint, toElevationProfile, toShape } from '../ways/routeShape.ts';

/** What of a line lies between two distances from its start. */
export function cutLine(
  polyline: string | null | undefined,
  startMeters: number,
  endMeters: number,
): LatLng[] {
  const points = decodePolyline(polyline);
  const distances = cumulativeDistances(points);
  const end = Math.min(endMeters, distances.at(-1) ?? 0);
  if (!(end - startMeters >= LEAST_SEGMENT_M)) {
    throw new Refusal(400, 'This stretch is too short for a segment.', 'short_segment');
  }
  const between = points.filter((_point, place) => {
    const distance = distances[place] ?? 0;
    return distance > startMeters && distance < end;
  });
  const endAt = (distance: number) => interpolateAtDistance(points, distances, distance);
  return [endAt(startMeters), ...between, endAt(end)];
}

/** What people want to know of a stretch before they take it. */
export function describeStretch(points: readonly RoutePoint[]) {
  const profile = toElevationProfile(toShape(points));
  const metrics = computeSegmentMetrics(points, 0, points.length - 1, profile);
  return {
    polyline: encodePolyline(points),
    distanceMeters: Math.round(metrics.distanceMeters),
    elevationGainMeters: metrics.elevationGainMeters && Math.round(metrics.elevationGainMeters),
    averageGradePercent: metrics.averageGradePercent,
  };
}
