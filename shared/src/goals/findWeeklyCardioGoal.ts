import type { WeeklyCardioGoal } from '../activity/activity-week/weekHero.ts';
import type { GoalTrackingMetricEnum } from '../api/valueSets/goalTrackingMetricEnum.generated.ts';
import type { GoalInstance } from './GoalInstance.ts';

/** The first goal that asks for so much way or time each week. Those fill themselves from the person's activities. */
export function findWeeklyCardioGoal(goals: readonly GoalInstance[], today: string): WeeklyCardioGoal | null {
  for (const { cadence, target, trackingSource, trackingConfig, endDate } of goals) {
    const metric = METRICS[trackingConfig?.metric ?? 'COUNT'];
    if (cadence !== 'WEEKLY' || trackingSource !== 'ACTIVITY' || !metric) continue;
    if (!target || target <= 0 || (endDate && endDate < today)) continue;
    return { metric, sport: trackingConfig?.sport ?? 'all', target };
  }
  return null;
}

const METRICS: Partial<Record<GoalTrackingMetricEnum, WeeklyCardioGoal['metric']>> = {
  DISTANCE_METERS: 'distance',
  DURATION_SECONDS: 'time',
};
