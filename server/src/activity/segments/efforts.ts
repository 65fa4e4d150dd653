import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import type { LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';
import {
  buildRouteGeometry,
  type RouteGeometry,
  toLngLat,
} from '@corvanta/shared/src/activity/routes/routeGeometry';
import { measureEffort } from '@corvanta/shared/src/activity/segments/measureEffort';
import type { SegmentEffort, TimingMethod } from '@corvanta/shared/src/activity/segments/Segment';
import type { Change } from '../../database/Change.ts';
import type { ServerContext } from '../../context.ts';
import { readStored } from '../storedActivity.ts';
import { openSegmentRows, type StoredSegment } from './segmentRows.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

/** A time on a segment, and whose it is. */
export interface StoredEffort extends SegmentEffort {
  userId: string;
  /** Whether its activity is one that others may see. */
  isShown: boolean;
}

type Recorded = Pick<FitnessActivity, 'routeTrack' | 'routePolyline' | 'durationSeconds'>;

/** How long people's activities took for segments: one time, the best, for each of the two. */
export const openEfforts = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const segments = openSegmentRows(context);
  const put = database.prepare('INSERT OR REPLACE INTO segment_efforts VALUES (?, ?, ?, ?)');
  const removeOfActivity = database.prepare('DELETE FROM segment_efforts WHERE fitness_activity_id = ?');
  const recordedOfType = database.prepare('SELECT activity FROM fitness_activities WHERE activity_type = ?');
  const list = database.prepare(
    `SELECT * FROM segment_efforts JOIN fitness_activities USING (fitness_activity_id)
     WHERE segment_id = ? ORDER BY elapsed_seconds, started_at`,
  );
  const passed = database.prepare('SELECT segment_id FROM segment_efforts WHERE fitness_activity_id = ?');

  const keep = (segment: StoredSegment, fitnessActivityId: string, timedWay: TimedWay | null) => {
    const timed = timeOn(decodePolyline(segment.polyline), timedWay);
    if (timed) put.run(segment.segmentId, fitnessActivityId, timed.elapsedSeconds, timed.timingMethod);
  };

  return {
    /** Takes the times of an activity anew, unless it has kept its way. */
    follow: ({ id, before, after }: Change) => {
      if (before && after && wayOf(before) === wayOf(after)) return;
      removeOfActivity.run(id);
      if (after === null) return;
      const activity = readStored(after);
      const timedWay = toTimedWay(activity);
      for (const segment of segments.listOfType(activity.activityType)) keep(segment, id, timedWay);
    },

    /** Takes the times of everybody who has been on a new segment before. */
    timeSegment(segment: StoredSegment) {
      for (const row of recordedOfType.iterate(segment.activityType)) {
        const activity = readStored(String(row.activity));
        keep(segment, activity.fitnessActivityId, toTimedWay(activity));
      }
    },

    /** Everybody's, the fastest first. */
    list: (segmentId: string): StoredEffort[] =>
      list.all(segmentId).map((row) => ({
        userId: String(row.user_id),
        isShown: row.is_shown === 1,
        fitnessActivityId: String(row.fitness_activity_id),
        startedAt: new Date(Number(row.started_at)).toISOString(),
        elapsedSeconds: Number(row.elapsed_seconds),
        timingMethod: row.timing_method as TimingMethod,
      })),

    /** The segments that an activity has passed. */
    listPassed: (fitnessActivityId: string): StoredSegment[] =>
      passed.all(fitnessActivityId).flatMap((row) => segments.find(String(row.segment_id)) ?? []),
  };
});

/** All that its times depend on. */
function wayOf(text: string): string {
  const { activityType, routeTrack, routePolyline, durationSeconds } = readStored(text);
  return JSON.stringify([activityType, routeTrack, routePolyline, durationSeconds]);
}

/** A recorded way, and when each of its points was reached. */
interface TimedWay {
  way: RouteGeometry;
  seconds: readonly number[];
  timingMethod: TimingMethod;
}

/** Null for an activity without a way. */
export function toTimedWay({ routeTrack = [], routePolyline, durationSeconds }: Recorded): TimedWay | null {
  const isTimed = routeTrack.length > 1;
  const points = isTimed
    ? routeTrack.map(({ latitude, longitude }): LngLat => [longitude, latitude])
    : decodePolyline(routePolyline).map(toLngLat);
  const way = buildRouteGeometry(points);
  if (!way) return null;
  const seconds = isTimed
    ? routeTrack.map(({ elapsedSeconds }) => elapsedSeconds)
    : way.cum.map((distance) => (durationSeconds * distance) / way.totalM);
  return { way, seconds, timingMethod: isTimed ? 'TRACK' : 'PROPORTIONAL' };
}

/** Null when the activity leads elsewhere. */
export function timeOn(
  segment: readonly LatLng[],
  timed: TimedWay | null,
): Pick<SegmentEffort, 'elapsedSeconds' | 'timingMethod'> | null {
  const elapsedSeconds = timed && measureEffort(segment, timed);
  if (timed === null || elapsedSeconds === null) return null;
  return { elapsedSeconds: Math.round(elapsedSeconds), timingMethod: timed.timingMethod };
}
