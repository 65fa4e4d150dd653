import type { GoalTrackingMetricEnum } from '../api/valueSets/goalTrackingMetricEnum.generated.ts';
import { roundTo } from '../units/numberText.ts';
import type { GoalInstance } from './GoalInstance.ts';

/** Goals store meters and seconds, and people think in kilometers and minutes. */
const SHOWN_PER_STORED: Partial<Record<GoalTrackingMetricEnum, number>> = {
  DISTANCE_METERS: 1 / 1000,
  DURATION_SECONDS: 1 / 60,
};

type Measured = Pick<GoalInstance, 'trackingConfig'>;

const rateOf = ({ trackingConfig }: Measured) =>
  (trackingConfig?.metric && SHOWN_PER_STORED[trackingConfig.metric]) ?? 1;

/** A goal's stored amount as it is shown beside the goal's unit. */
export const shownGoalAmount = (goal: Measured, stored: number): number => {
  const rate = rateOf(goal);
  return rate === 1 ? Math.round(stored) : roundTo(stored * rate, 1);
};

export const storedGoalAmount = (goal: Measured, shown: number): number => Math.round(shown / rateOf(goal));
