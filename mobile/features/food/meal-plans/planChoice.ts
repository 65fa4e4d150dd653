import { useMemo } from 'react';
import { activateLocalMealPlan } from './records/mealPlanStore';
import { useMealPlans } from './records/useMealPlans';

/** Which plans there are on this device, and which of them the person follows. */
export function usePlanChoice() {
  const { plans, ready } = useMealPlans();
  return useMemo(
    () => ({
      ready,
      plans: plans.map(({ plan }) => plan),
      activePlanId: plans.find(({ plan }) => plan.isActive)?.plan.mealPlanId ?? null,
    }),
    [plans, ready],
  );
}

export const followMealPlan = activateLocalMealPlan;
