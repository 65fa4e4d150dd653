import type { FitnessActivity, RouteTrackPoint } from '@corvanta/shared/src/activity/FitnessActivity';
import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { type GpxPoint, writeGpx } from '@corvanta/shared/src/activity/geo/writeGpx';
import { Refusal } from '../api/refusal.ts';

type Recorded = Pick<
  FitnessActivity,
  | 'title'
  | 'activityType'
  | 'startedAt'
  | 'routeTrack'
  | 'routePolyline'
  | 'distanceMeters'
  | 'durationSeconds'
  | 'elevationGainMeters'
>;

type Point = Pick<RouteTrackPoint, 'latitude' | 'longitude'> & Partial<RouteTrackPoint>;

/** An activity's way as a file that other apps read, with its times where they were recorded. */
export function toGpx(recorded: Recorded): string {
  const { title, activityType, startedAt, routeTrack = [], routePolyline } = recorded;
  const at = Date.parse(startedAt);
  const points: Point[] =
    routeTrack.length > 0
      ? routeTrack
      : decodePolyline(routePolyline).map(({ lat, lng }) => ({ latitude: lat, longitude: lng }));
  if (points.length === 0) throw new Refusal(404, 'This activity has no route.', 'no_route_recorded');
  const stretches: GpxPoint[][] = [];
  for (const { latitude, longitude, altitude, elapsedSeconds, breakBefore } of points) {
    if (stretches.length === 0 || breakBefore) stretches.push([]);
    const time = elapsedSeconds === undefined ? undefined : at + elapsedSeconds * 1000;
    stretches.at(-1)?.push({ latitude, longitude, altitude, at: time });
  }
  return writeGpx({
    name: title ?? '',
    type: activityType.toLowerCase(),
    at,
    stretches,
    distanceMeters: recorded.distanceMeters,
    movingSeconds: recorded.durationSeconds,
    climbMeters: recorded.elevationGainMeters,
  });
}
