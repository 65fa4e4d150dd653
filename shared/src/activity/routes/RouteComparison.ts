import type { ActivityRouteComparisonKindEnum } from '../../api/valueSets/activityRouteComparisonKindEnum.generated.ts';

interface Compared {
  kind: ActivityRouteComparisonKindEnum;
  /** Nothing earlier was as fast. */
  isPersonalRecord: boolean;
  /** The activity's own time. */
  elapsedSeconds: number;
  /** The best time before it, and whose it is. */
  bestElapsedSeconds: number;
  bestFitnessActivityId: string;
  /** How many earlier activities led the same way. */
  earlierCount: number;
}

interface ComparedRoute extends Compared {
  kind: 'ROUTE';
  distanceMeters: number;
}

/** Its ends are metres along the activity's own way. */
interface ComparedSection extends Compared {
  kind: 'SECTION';
  startDistanceMeters: number;
  endDistanceMeters: number;
}

/** How an activity did against earlier ones over the same ground. */
export type RouteComparison = ComparedRoute | ComparedSection;
