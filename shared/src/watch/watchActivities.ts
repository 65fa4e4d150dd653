import type { ActivitySplit, FitnessActivityUpsertRequest } from '../activity/FitnessActivity.ts';
import type { RecordedRun } from '../activity/RecordedRun.ts';
import { speedKmh } from '../activity/runFigures.ts';
import { defaultRunTitle } from '../activity/activityTypes.ts';
import { phrase } from '../localization/phrase.ts';
import { isRecord } from '../utils/isRecord.ts';
import { WATCH_ACTIVITY_KINDS, type WatchActivityKind } from './watchContract.ts';

const KINDS = {
  RUN: { type: 'run', label: phrase('Run') },
  WALK: { type: 'walk', label: phrase('Walk') },
  HIKE: { type: 'hike', label: phrase('Hike') },
  CYCLE: { type: 'ride', label: phrase('Ride') },
  OTHER: { type: 'other', label: phrase('Activity') },
} satisfies Record<WatchActivityKind, unknown>;

/** What the server gets of an activity that the watch has recorded. Throws when it isn't one. */
export function toWatchActivityRequest(activity: unknown): FitnessActivityUpsertRequest {
  if (!isRecord(activity)) throw new TypeError('The watch has sent no activity.');
  const { hkWorkoutUuid, watchSessionId, startedAt, endedAt } = activity;
  const activityType = WATCH_ACTIVITY_KINDS.find((kind) => kind === activity.activityType) ?? 'OTHER';
  const id = hkWorkoutUuid || watchSessionId;
  if (typeof id !== 'string' || !id || !isInstant(startedAt) || !isInstant(endedAt)) {
    throw new TypeError('The watch has sent an activity without its id or its times.');
  }
  const heartRate = readNumber(activity.averageHeartRateBpm);
  return {
    activityType,
    source: hkWorkoutUuid ? 'HEALTHKIT' : 'MANUAL',
    title: defaultRunTitle(KINDS[activityType], new Date(startedAt)),
    startedAt,
    endedAt,
    durationSeconds: Math.max(0, Math.round(readNumber(activity.durationSeconds) ?? 0)),
    distanceMeters: readNumber(activity.distanceMeters),
    activeEnergyKcal: readNumber(activity.activeEnergyKcal),
    averageHeartRate: heartRate && Math.round(heartRate),
    externalId: `${hkWorkoutUuid ? 'healthkit' : 'watch'}:${id}`,
    routePolyline: typeof activity.routePolyline === 'string' ? activity.routePolyline : null,
    splits: Array.isArray(activity.splits) ? activity.splits.filter(isRecord).flatMap(toSplit) : null,
    showInFeed: true,
  };
}

/** The same activity among the recordings of the phone, which keep it until the server has it. */
export function recordedRunFromWatchActivity(request: FitnessActivityUpsertRequest): RecordedRun {
  const { activityType, durationSeconds, distanceMeters, splits, startedAt, endedAt } = request;
  const kind = WATCH_ACTIVITY_KINDS.find((one) => one === activityType) ?? 'OTHER';
  const distanceM = distanceMeters ?? 0;
  return {
    id: watchActivityRunId(request),
    type: KINDS[kind].type,
    title: request.title ?? '',
    polyline: request.routePolyline ?? '',
    distanceM,
    durationSec: durationSeconds,
    movingSec: durationSeconds,
    avgPaceSecPerKm: distanceM > 0 ? durationSeconds / (distanceM / 1000) : 0,
    avgSpeedKmh: speedKmh(distanceM, durationSeconds),
    elevGainM: 0,
    splits: (splits ?? []).map(({ index, seconds, paceSecondsPerKm }) => ({
      index,
      seconds,
      paceSecPerKm: paceSecondsPerKm,
    })),
    startedAt,
    endedAt,
    upsertRequest: request,
  };
}

export const watchActivityRunId = ({ externalId }: Pick<FitnessActivityUpsertRequest, 'externalId'>) =>
  `watch:${externalId}`;

export const isInstant = (value: unknown): value is string =>
  typeof value === 'string' && !Number.isNaN(Date.parse(value));

const readNumber = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : null);

/** The watch tells the pace and the time of a split. Its length follows from them. */
function toSplit(split: Record<string, unknown>): ActivitySplit[] {
  const [index, seconds, pace] = [split.index, split.seconds, split.paceSecondsPerKm].map(readNumber);
  if (index === null || index === undefined || !seconds || !pace) return [];
  return [{ index, seconds, paceSecondsPerKm: pace, distanceMeters: Math.round((seconds / pace) * 1000) }];
}
