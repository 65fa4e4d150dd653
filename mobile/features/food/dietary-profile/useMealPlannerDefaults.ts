import useSWR from 'swr';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { readMealPlannerDefaults } from './mealPlannerDefaults';

/** What the person's plans begin with; undefined while it is read. */
export function useMealPlannerDefaults() {
  const { userId } = useNutritionIdentity();
  return useSWR(['meal-planner-defaults', userId], () => readMealPlannerDefaults(userId));
}
