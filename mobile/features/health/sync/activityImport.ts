import type { HealthActivityImport } from '@corvanta/shared/src/activity/HealthActivityImport';
import { importCreatorProfileFitnessActivities } from '@corvanta/shared/src/api/client/importCreatorProfileFitnessActivities.generated';
import type { FitnessActivityTypeEnum } from '@corvanta/shared/src/api/valueSets/fitnessActivityTypeEnum.generated';
import { encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { healthPlatform } from '#/platform/health/health';
import type { HealthRange } from '#/platform/health/healthPlatform';
import { reportHealthSyncFailure } from '../access/reportHealthSyncFailure';
import { requireHealthOwner } from '../access/healthOwner';

/** By the platform's numbers for kinds of exercise. */
const ACTIVITY_TYPES: ReadonlyMap<number, FitnessActivityTypeEnum> = new Map([
  [56, 'RUN'],
  [57, 'RUN'], // on a treadmill
  [79, 'WALK'],
  [37, 'HIKE'],
  [8, 'CYCLE'],
  [9, 'CYCLE'], // on the spot
  [73, 'SWIM'], // in open water
  [74, 'SWIM'],
  [53, 'ROWING'],
  [54, 'ROWING'], // on a machine
  [25, 'ELLIPTICAL'],
  [70, 'STRENGTH'],
  [81, 'STRENGTH'], // weightlifting
  [36, 'HIIT'],
  [83, 'YOGA'],
]);

export const mapHealthConnectExerciseType = (type: number | null | undefined): FitnessActivityTypeEnum =>
  ACTIVITY_TYPES.get(type ?? -1) ?? 'OTHER';

/** Whole beats a minute, or null for a heart that nobody measured. */
export function averageHeartRateBpmFromAggregate({
  BPM_AVG,
  MEASUREMENTS_COUNT,
}: {
  BPM_AVG?: number;
  MEASUREMENTS_COUNT?: number;
}): number | null {
  const isHeart = Number(BPM_AVG) >= 1 && Number(BPM_AVG) <= 300 && Number(MEASUREMENTS_COUNT) > 0;
  return isHeart ? Math.round(Number(BPM_AVG)) : null;
}

const readHeartRate = (range: HealthRange) =>
  healthPlatform.aggregate('HeartRate', range).then(averageHeartRateBpmFromAggregate, () => null);

/** What other apps recorded since an instant. One without an id could not be recognised again, so it is left out. */
export async function readFitnessActivitiesFromHealth(since: string): Promise<HealthActivityImport[]> {
  const range = { startTime: since, endTime: new Date().toISOString() };
  const sessions = await healthPlatform.readRecords('ExerciseSession', range);
  const found = sessions.flatMap(async ({ startTime, endTime, metadata, ...session }) => {
    if (!metadata?.id || metadata.dataOrigin === healthPlatform.ownOrigin) return [];
    const route = session.exerciseRoute?.route ?? [];
    const seconds = Math.round((Date.parse(endTime) - Date.parse(startTime)) / 1000);
    const activity: HealthActivityImport = {
      activityType: mapHealthConnectExerciseType(session.exerciseType),
      source: 'HEALTH_CONNECT',
      title: session.title || null,
      startedAt: startTime,
      endedAt: endTime,
      durationSeconds: Math.max(0, seconds),
      averageHeartRateBpm: await readHeartRate({ startTime, endTime }),
      externalId: `health_connect:${metadata.id}`,
      sourceApp: metadata.dataOrigin || null,
      showInFeed: true,
      routePolyline: encodePolyline(route.map(({ latitude: lat, longitude: lng }) => ({ lat, lng }))),
    };
    return [activity];
  });
  return (await Promise.all(found)).flat();
}

/** Resolves to how many were sent, or to null when they could not be. */
export async function importActivities(
  creatorProfileId: string,
  activities: readonly HealthActivityImport[],
): Promise<number | null> {
  requireHealthOwner(creatorProfileId);
  try {
    await importCreatorProfileFitnessActivities(creatorProfileId, { activities });
    return activities.length;
  } catch (error) {
    reportHealthSyncFailure('fitness-activities-import', error, { activityCount: activities.length });
    return null;
  }
}
