import type { MealPlanDocument } from '@corvanta/shared/src/meal-plans/MealPlanDocument';
import { mealPlanOnCurrentCycle } from '@corvanta/shared/src/meal-plans/mealPlanOnCurrentCycle';
import { withChange } from '@corvanta/shared/src/meal-plans/planChanges';
import { customFoodSnapshot } from '@corvanta/shared/src/nutrition/customFoodSnapshot';
import { useEffect, useMemo } from 'react';
import { localCustomFood } from '#/db/nutrition/nutritionTables';
import { useLive } from '#/hooks/useLive';
import { useToday } from '#/hooks/useToday';
import { withCorrectedFood } from '../records/plannedFood';
import type { PlanEdit } from './usePlanEditing';

/** A plan that starts over, in the round that holds today. */
export function usePlanOfRound(plan: MealPlanDocument): MealPlanDocument {
  const today = useToday();
  return useMemo(() => mealPlanOnCurrentCycle(plan, today), [plan, today]);
}

/** Stores what time and the person's other pages change about a plan, since the server plans and shops by it. */
export function useKeptPlan(plan: MealPlanDocument, change: (edit: PlanEdit) => void): void {
  const today = useToday();
  const live = useMemo(() => localCustomFood.observeAll(), []);
  const { value: foods } = useLive(live);
  useEffect(
    () =>
      change((now) => {
        const begun = mealPlanOnCurrentCycle(now, today);
        // A food of one's own may have been corrected since it was planned.
        return (foods ?? [])
          .map(customFoodSnapshot)
          .reduce(withCorrectedFood, begun === now ? now : withChange(begun, {}));
      }),
    [change, foods, plan.mealPlanId, today],
  );
}
