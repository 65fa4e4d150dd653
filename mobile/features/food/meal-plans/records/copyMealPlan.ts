import { duplicatePlan } from '@corvanta/shared/src/food/meal-plans/createMealPlan';
import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { saveMealPlan } from './mealPlanStore';

/** Keeps the same food in a plan of its own, to be eaten again some time. */
export async function copyMealPlan(plan: MealPlanDocument): Promise<MealPlanDocument> {
  const copy = duplicatePlan(plan, { mealPlanId: createUuidV4() });
  await saveMealPlan(copy);
  return copy;
}
