import { getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import { isWaterGoal, waterInGoal } from '@corvanta/shared/src/goals/water';
import { localGoalInstance } from '#/db/goals/goalTables';
import { getCurrentMeasurementSystem } from '#/lib/session/measurementSystem';
import { mutateDayValue } from './dayValues';
import { GoalRefusal } from './GoalRefusal';

/** Brings water goals in line with the day's water, once something else has added to it. */
export async function syncWaterGoalFromMl(
  creatorProfileId: string,
  date: string,
  waterMl: number,
): Promise<void> {
  const goals = await localGoalInstance.fetchWhere([]);
  const counted = goals.filter(
    (goal) => isWaterGoal(goal) && getGoalPermissions(goal, creatorProfileId).canLogProgress,
  );
  for (const goal of counted) {
    const drunk = waterInGoal(goal, waterMl, getCurrentMeasurementSystem());
    await mutateDayValue(goal, creatorProfileId, date, () => drunk, {
      isCounted: true,
      skipWaterMirror: true,
    }).catch((error: unknown) => {
      // A goal may have a day off. The water was drunk all the same.
      if (!(error instanceof GoalRefusal)) throw error;
    });
  }
}
