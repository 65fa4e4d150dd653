import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { climbsUpTo } from '@corvanta/shared/src/activity/geo/climbs';
import { downsamplePath } from '@corvanta/shared/src/activity/geo/downsamplePath';
import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { cumulativeDistances, positionsOf } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { paceSecPerKm } from '@corvanta/shared/src/activity/runFigures';
import { toSplitRows } from '@corvanta/shared/src/activity/splitRows';
import { chaikinSmooth, type ReplayTimeline, type SplitSegment } from './replayTimeline';

type Recorded = Pick<
  FitnessActivity,
  | 'routePolyline'
  | 'durationSeconds'
  | 'distanceMeters'
  | 'elevationGainMeters'
  | 'elevationProfile'
  | 'splits'
  | 'routeTrack'
  | 'startedAt'
  | 'endedAt'
>;

/** More can't be told apart on a screen, and each frame looks through them. */
const MOST_POINTS = 5000;
/** Each pass doubles the points. */
const SMOOTHING = 2;
/** A shorter rest says nothing about the pace. */
const LEAST_REST_M = 50;

/** Null for an activity without a line. */
export function buildReplayTimeline(activity: Recorded, isOwner: boolean): ReplayTimeline | null {
  const recorded = decodePolyline(activity.routePolyline?.trim());
  const points = chaikinSmooth(downsamplePath(recorded, MOST_POINTS / 2 ** SMOOTHING), SMOOTHING);
  const cumulativeRouteMeters = cumulativeDistances(points);
  const routeMeters = cumulativeRouteMeters.at(-1) ?? 0;
  if (routeMeters === 0) return null;
  const { durationSeconds, elevationGainMeters } = activity;
  const distanceMeters = activity.distanceMeters || routeMeters;
  const elevationSamples = toElevationSamples(activity, distanceMeters);
  return {
    durationSeconds,
    distanceMeters,
    avgPaceSecPerKm: paceSecPerKm(distanceMeters, durationSeconds),
    splitSegments: toSegments(activity, distanceMeters, isOwner),
    points,
    cumulativeRouteMeters,
    routeMeters,
    ...(elevationSamples && { elevationSamples }),
    elevationGainMeters: elevationGainMeters ?? 0,
  };
}

/** Where the climb was. It ends with the recorded one, which the activity shows everywhere else. */
function toElevationSamples(
  { elevationProfile = [], elevationGainMeters }: Recorded,
  distanceMeters: number,
): ReplayTimeline['elevationSamples'] {
  const climbs = climbsUpTo(elevationProfile.map(({ altitudeMeters }) => altitudeMeters));
  const positions = positionsOf(elevationProfile, distanceMeters);
  const [climb, length] = [climbs.at(-1), positions.at(-1)];
  if (!climb || !length || !elevationGainMeters) return undefined;
  return climbs.map((gain, place) => ({
    distanceM: ((positions[place] ?? 0) / length) * distanceMeters,
    gainM: (gain / climb) * elevationGainMeters,
  }));
}

/** The splits and what came after the last of them, stretched so that they end with the recording. */
function toSegments(activity: Recorded, distanceMeters: number, isOwner: boolean): SplitSegment[] {
  const { whole, last, averagePace } = toSplitRows(activity, isOwner);
  if (whole.length === 0) return [];
  const rest = distanceMeters - whole.reduce((sum, { distanceM }) => sum + distanceM, 0);
  const unknown = { distanceM: rest, seconds: (averagePace * rest) / 1000, paceSecPerKm: averagePace };
  const rows = rest < LEAST_REST_M ? whole : [...whole, last ?? unknown];
  const sum = (key: 'seconds' | 'distanceM') => rows.reduce((total, row) => total + row[key], 0);
  const timeScale = activity.durationSeconds / sum('seconds');
  const wayScale = distanceMeters / sum('distanceM');
  let [startTimeSec, startDistanceM] = [0, 0];
  return rows.map(({ seconds, distanceM, paceSecPerKm }) => {
    const endTimeSec = startTimeSec + seconds * timeScale;
    const endDistanceM = startDistanceM + distanceM * wayScale;
    const segment = { startTimeSec, endTimeSec, startDistanceM, endDistanceM, paceSecPerKm };
    [startTimeSec, startDistanceM] = [endTimeSec, endDistanceM];
    return segment;
  });
}
