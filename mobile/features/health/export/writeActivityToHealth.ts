/*
 * Exports an activity to the health platform as an exercise session, with distance and active
 * energy as separate records. The session goes first and needs its permission; without that
 * nothing is written. Distance and energy are extras: when they are zero or not permitted they are
 * skipped and the result is still true. An error in any insert gives false, even if the session
 * was already stored, and a repeat uses the same ids again.
 */
import type { FitnessActivityUpsertRequest } from '@corvanta/shared/src/activity/FitnessActivity';
import type { FitnessActivityTypeEnum } from '@corvanta/shared/src/api/valueSets/fitnessActivityTypeEnum.generated';
import { healthPlatform } from '#/platform/health/health';
import { openForWriting } from './openForWriting';

const OTHER = 0;
/** The platform's numbers for kinds of exercise. */
const BY_TYPE: Partial<Record<FitnessActivityTypeEnum, number>> = {
  RUN: 56,
  WALK: 79,
  HIKE: 37,
  CYCLE: 8,
  SWIM: 74,
  ROWING: 53,
  ELLIPTICAL: 25,
  STRENGTH: 70,
  HIIT: 36,
  YOGA: 83,
  DANCE: 16,
};
/**
 * Looked up before BY_TYPE because it is more exact: a treadmill run gets 57, not the 56 of RUN.
 */
const BY_ACTIVITY = new Map([
  ['treadmill_run', 57],
  ['open_water_swim', 73],
]);

const ACTIVELY_RECORDED = 1;
const PHONE = 2;

/** Resolves to whether it is there. Written again, it takes its own place. */
export async function writeActivityToHealth(activity: FitnessActivityUpsertRequest): Promise<boolean> {
  const { startedAt, endedAt, externalId, activityId, activityType, title } = activity;
  // Written as a negation so that unreadable dates fail too, since comparing with NaN is false. It
  // has to come before toISOString, which throws on such dates outside the try.
  if (!(Date.parse(endedAt) > Date.parse(startedAt))) return false;
  const time = { startTime: new Date(startedAt).toISOString(), endTime: new Date(endedAt).toISOString() };
  const metadata = (clientRecordId: string) => ({
    clientRecordId,
    clientRecordVersion: 1,
    recordingMethod: ACTIVELY_RECORDED,
    device: { type: PHONE },
  });
  try {
    const mayWrite = await openForWriting();
    if (!mayWrite?.('ExerciseSession')) return false;
    // Without the route permission the list is empty, and the session goes out without a route, as
    // it does when fewer than two points remain.
    const route = mayWrite('ExerciseRoute') ? routeOf(activity) : [];
    await healthPlatform.insertRecords([
      {
        recordType: 'ExerciseSession',
        ...time,
        exerciseType: BY_ACTIVITY.get(activityId ?? '') ?? BY_TYPE[activityType] ?? OTHER,
        ...(title && { title }),
        ...(route.length > 1 && { exerciseRoute: { route } }),
        metadata: metadata(externalId),
      },
    ]);
    const meters = activity.distanceMeters ?? 0;
    if (meters > 0 && mayWrite('Distance')) {
      const distance = { value: meters, unit: 'meters' as const };
      await healthPlatform.insertRecords([
        { recordType: 'Distance', ...time, distance, metadata: metadata(`${externalId}:distance`) },
      ]);
    }
    const kcal = activity.activeEnergyKcal ?? 0;
    if (kcal > 0 && mayWrite('ActiveCaloriesBurned')) {
      const energy = { value: kcal, unit: 'kilocalories' as const };
      await healthPlatform.insertRecords([
        { recordType: 'ActiveCaloriesBurned', ...time, energy, metadata: metadata(`${externalId}:energy`) },
      ]);
    }
    return true;
  } catch {
    return false; // whoever exports tries again later
  }
}

/** The platform refuses a whole route for one point outside the activity, or for two of the same time. */
function routeOf({ startedAt, endedAt, routeTrack = [] }: FitnessActivityUpsertRequest) {
  const endMs = Date.parse(endedAt);
  // One millisecond early, so that a point exactly at the start still counts as later than the
  // last one.
  let lastMs = Date.parse(startedAt) - 1;
  return routeTrack.flatMap(({ latitude, longitude, elapsedSeconds }) => {
    // Rounding to whole milliseconds can give two close points the same time; the next check then
    // drops the second.
    const at = Date.parse(startedAt) + Math.round(elapsedSeconds * 1000);
    // lastMs moves only with points that are kept, so repeats and steps back in time are dropped.
    // The end itself is excluded: in a half-hour activity a point at 1800 seconds goes.
    if (at <= lastMs || at >= endMs) return [];
    lastMs = at;
    return [{ time: new Date(at).toISOString(), latitude, longitude }];
  });
}
