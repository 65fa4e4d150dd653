import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import {
  cumulativeDistances,
  type LatLng,
  pathDistanceMeters,
} from '@corvanta/shared/src/activity/geo/routeGeometry';
import { valueAtDistance } from '@corvanta/shared/src/activity/geo/valueAtDistance';
import { paceSecPerKm } from '@corvanta/shared/src/activity/runFigures';
import { toPickableWay } from '@corvanta/shared/src/activity/segments/pickStretch';

/** What is known of one place of a recorded way. */
export interface WayReading {
  place: LatLng;
  distanceMeters: number;
  /** These three are null where nobody knows. */
  altitudeMeters: number | null;
  elapsedSeconds: number | null;
  paceSecPerKm: number | null;
}

/** A pace over a shorter stretch tells more about positions than about people. */
const PACE_SPAN_M = 200;
/** A line that was cut or drawn anew no longer fits the track, or the distance. */
const MOST_OFF = 0.15;

const fits = (one: number, other: number) => Math.abs(one / other - 1) <= MOST_OFF;

/** Makes an activity's way readable from its start, 0, to its end, 1. Null without a way. */
export function readWay(activity: FitnessActivity): ((share: number) => WayReading) | null {
  const { routePolyline, elevationProfile, distanceMeters, routeTrack } = activity;
  const { points, profile, hasHeights } = toPickableWay(routePolyline, elevationProfile);
  const lineM = pathDistanceMeters(points);
  if (lineM === 0) return null;
  const told = distanceMeters ?? 0;
  const totalM = fits(told, lineM) ? told : lineM;
  const secondsAt = toClock(routeTrack ?? [], lineM);
  const span = Math.min(0.5, PACE_SPAN_M / totalM / 2);

  return (share) => {
    const index = Math.round(share * (points.length - 1));
    const [from, to] = [Math.max(0, share - span), Math.min(1, share + span)];
    return {
      place: points[index] ?? { lat: 0, lng: 0 },
      distanceMeters: share * totalM,
      altitudeMeters: hasHeights ? (profile[index]?.altitudeMeters ?? null) : null,
      elapsedSeconds: secondsAt && secondsAt(share),
      paceSecPerKm: secondsAt && paceSecPerKm((to - from) * totalM, secondsAt(to) - secondsAt(from)),
    };
  };
}

/** When which share of a way lay behind somebody. Null for a track that isn't of this way. */
function toClock(track: NonNullable<FitnessActivity['routeTrack']>, lineM: number) {
  const distances = cumulativeDistances(
    track.map(({ latitude, longitude }) => ({ lat: latitude, lng: longitude })),
  );
  const trackM = distances.at(-1) ?? 0;
  if (!fits(trackM, lineM)) return null;
  const seconds = track.map(({ elapsedSeconds }) => elapsedSeconds);
  return (share: number) => valueAtDistance(distances, seconds, share * trackM);
}
