import { targetsFromNutritionTarget, USUAL_TARGETS } from '@corvanta/shared/src/food/meal-plans/macroSplit';
import type { PlanTargets } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { useMemo } from 'react';
import { useLocalActiveTarget } from '../../diary/useLocalNutrition';

/** What the person eats by, for plans without targets of their own. */
export function useOwnTargets(): PlanTargets {
  const target = useLocalActiveTarget();
  return useMemo(() => targetsFromNutritionTarget(target) ?? USUAL_TARGETS, [target]);
}
