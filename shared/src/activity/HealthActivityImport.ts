import type { FitnessActivityTypeEnum } from '../api/valueSets/fitnessActivityTypeEnum.generated.ts';

/** A workout that another app or a watch recorded into the phone's health platform. */
export interface HealthActivityImport {
  activityType: FitnessActivityTypeEnum;
  source: 'HEALTH_CONNECT';
  title: string | null;
  startedAt: string;
  endedAt: string;
  durationSeconds: number;
  averageHeartRateBpm: number | null;
  /** The same workout always comes with the same one. */
  externalId: string;
  /** Which app recorded it. */
  sourceApp: string | null;
  /** Others see it only if its owner shares such workouts, which the server knows. */
  showInFeed: boolean;
  routePolyline: string;
}
