import type { RouteAttempt } from '../FitnessActivity.ts';
import type { FitnessActivityTypeEnum } from '../../api/valueSets/fitnessActivityTypeEnum.generated.ts';
import type { RouteSourceTypeEnum } from '../../api/valueSets/routeSourceTypeEnum.generated.ts';
import type { RouteSurfaceEnum } from '../../api/valueSets/routeSurfaceEnum.generated.ts';
import type { ElevationSample } from '../geo/routeGeometry.ts';
import type { PacingSample } from './ghostPacing.ts';

/** A way worth taking again, as lists show it. */
export interface SavedRoute {
  routeId: string;
  creatorProfileId: string;
  name: string;
  activityType: FitnessActivityTypeEnum;
  surface: RouteSurfaceEnum;
  /** Where it comes from. */
  sourceType: RouteSourceTypeEnum;
  isPublic: boolean;
  polyline: string;
  distanceMeters: number;
  /** Null where the heights aren't known. */
  elevationGainMeters: number | null;
  /** How often people have taken it. */
  attemptCount: number;
  createdAt: string;
}

export interface RouteDetails extends SavedRoute {
  /** Empty where the heights aren't known. */
  elevationProfile: ElevationSample[];
  /** The caller's own, the newest first. */
  attempts: RouteAttempt[];
  /** The caller's best attempt, to run against. */
  pacing: PacingSample[];
}
