import { downsamplePath } from '@corvanta/shared/src/activity/geo/downsamplePath';
import { decodePolyline, encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import type { RoutePoint } from './routeShape.ts';

const MOST_POINTS = 2000;
/** Choosing the points that keep the shape takes long for more. */
const MOST_COMPARED = 20_000;

export function thinWay(points: readonly RoutePoint[]): RoutePoint[] {
  const step = Math.ceil(points.length / MOST_COMPARED);
  const compared = step > 1 ? points.filter((_point, place) => place % step === 0) : points;
  return downsamplePath(compared, MOST_POINTS);
}

/** A line that everybody's device can draw. */
export function thinLine(polyline: string): string {
  const points = decodePolyline(polyline);
  return points.length > MOST_POINTS ? encodePolyline(thinWay(points)) : polyline;
}
