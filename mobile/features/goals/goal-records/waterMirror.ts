import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { isWaterGoal, waterUnitMl } from '@corvanta/shared/src/goals/water';
import { optional } from '#/db/optional';
import { getCurrentMeasurementSystem } from '#/lib/session/measurementSystem';

/**
 * Carries what a water goal counts over to the day's water. It changes by the difference, so that what was drunk beside
 * whole glasses stays.
 */
export async function mirrorWaterGoalToDailyActivity(
  goal: GoalInstance,
  creatorProfileId: string,
  date: string,
  value: number,
  before: number,
): Promise<void> {
  if (!isWaterGoal(goal) || value === before) return;
  const millilitres = (value - before) * waterUnitMl(goal, getCurrentMeasurementSystem());
  await optional.addWaterForDate(creatorProfileId, date, Math.round(millilitres));
}
