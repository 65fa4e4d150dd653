import { createMealPlan } from '@corvanta/shared/src/food/meal-plans/createMealPlan';
import { templateForMeals } from '@corvanta/shared/src/food/meal-plans/templateForMeals';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { readMealPlannerDefaults } from '../../dietary-profile/mealPlannerDefaults';
import { activateLocalMealPlan, saveMealPlan } from './mealPlanStore';

/** Begins an empty week today, with as many meals a day as the person usually has, and follows it. */
export async function startMealPlan(userId: string | null, name: string): Promise<string> {
  const usual = await readMealPlannerDefaults(userId);
  const plan = createMealPlan({
    mealPlanId: createUuidV4(),
    name,
    startDate: todayIso(),
    ...(usual && { preferences: { mealTemplate: templateForMeals(usual.mealsPerDay) } }),
  });
  await saveMealPlan(plan);
  await activateLocalMealPlan(plan.mealPlanId);
  return plan.mealPlanId;
}
