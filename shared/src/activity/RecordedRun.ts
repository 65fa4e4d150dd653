import type { GuidedRunResult } from './run-plans/GuidedRun.ts';
import type {
  ActivitySplit,
  FitnessActivityUpsertRequest,
  RouteAttempt,
  RouteTrackPoint,
  RunSplit,
} from './FitnessActivity.ts';
import { getActivity } from './catalogue.ts';
import type { Recording } from './Recording.ts';

/** A finished recording with a route: a run, a ride, a walk. */
export interface RecordedRun extends Recording {
  /** The activity's id in the catalogue. */
  type: string;
  title: string;
  endedAt?: string;
  /** Empty without a route. */
  polyline: string;
  routeTrack?: RouteTrackPoint[];
  followedRouteId?: string;
  distanceM: number;
  /** Without the pauses that the person made. */
  durationSec: number;
  movingSec: number;
  avgPaceSecPerKm: number;
  avgSpeedKmh: number;
  elevGainM: number;
  splits: readonly RunSplit[];
  guidedRun?: GuidedRunResult;
  /** Absent counts as shown. */
  showInFeed?: boolean;
  /** Positions by where they came from, for whoever looks into a strange route. */
  acceptedForegroundFixes?: number;
  acceptedBackgroundFixes?: number;
  /** Of an activity that another device has recorded. It is sent as it is. */
  upsertRequest?: FitnessActivityUpsertRequest;
  /** The personal records that it set, such as "LONGEST_DISTANCE". */
  recordsTouched?: string[] | null;
  routeAttempts?: RouteAttempt[] | null;
}

const TYPES: Readonly<Record<string, FitnessActivityUpsertRequest['activityType']>> = {
  run: 'RUN',
  trail_run: 'RUN',
  treadmill_run: 'RUN',
  hike: 'HIKE',
  walk: 'WALK',
  dog_walk: 'WALK',
  stroller_walk: 'WALK',
  ride: 'CYCLE',
  bike: 'CYCLE',
  cycling: 'CYCLE',
  mountain_bike: 'CYCLE',
  road_cycling: 'CYCLE',
  onewheel: 'CYCLE',
  swimming: 'SWIM',
  swim: 'SWIM',
  open_water_swim: 'SWIM',
  rowing: 'ROWING',
};
const TYPES_OF_CATEGORIES: typeof TYPES = {
  running: 'RUN',
  cycling: 'CYCLE',
  walking: 'WALK',
  water: 'SWIM',
};

/** The time that a recording has everywhere: without standing still, as far as that is known. */
export const shownSeconds = ({ movingSec, durationSec }: Pick<RecordedRun, 'movingSec' | 'durationSec'>) =>
  Math.max(0, Math.round(movingSec || durationSec));

/** What the server gets of a recording. */
export function toRunRequest(run: RecordedRun): FitnessActivityUpsertRequest {
  if (run.upsertRequest) return run.upsertRequest;
  const category = getActivity(run.type)?.category ?? '';
  const ended = run.endedAt ?? new Date(Date.parse(run.startedAt) + run.durationSec * 1000).toISOString();
  const splits = run.splits.flatMap(toSplit);
  return {
    activityType: TYPES[run.type] ?? TYPES_OF_CATEGORIES[category] ?? 'OTHER',
    activityId: getActivity(run.type)?.id ?? null,
    source: 'MANUAL',
    title: run.title || null,
    startedAt: run.startedAt,
    endedAt: ended,
    durationSeconds: shownSeconds(run),
    distanceMeters: run.distanceM > 0 ? run.distanceM : null,
    elevationGainMeters: run.elevGainM > 0 ? run.elevGainM : null,
    externalId: `recorder:${run.id}`,
    routePolyline: run.polyline || null,
    routeTrack: run.routeTrack,
    splits: splits.length > 0 ? splits : null,
    showInFeed: run.showInFeed ?? true,
    ...(run.followedRouteId && { followedRouteId: run.followedRouteId }),
  };
}

function toSplit({ index, seconds, paceSecPerKm }: RunSplit): ActivitySplit[] {
  if (!(seconds > 0 && paceSecPerKm > 0)) return [];
  return [
    {
      index,
      distanceMeters: Math.round((seconds / paceSecPerKm) * 1000),
      seconds: Math.round(seconds),
      paceSecondsPerKm: paceSecPerKm,
    },
  ];
}
