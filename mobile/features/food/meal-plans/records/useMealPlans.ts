import { useMemo } from 'react';
import { observeLocalMealPlans, type StoredMealPlan } from '#/db/nutrition/mealPlans';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useLocalRecords } from '../../diary/useLocalRecords';
import { editedPlans, newestPlan } from './mealPlanStore';

const NONE: StoredMealPlan[] = [];

/** The person's plans, with what was just changed. The one that they follow comes first. */
export function useMealPlans() {
  const live = useMemo(() => observeLocalMealPlans(), []);
  const { value: stored, ready } = useLocalRecords(live, NONE, '[useMealPlans] plans could not be read');
  const edited = useExternalStore(editedPlans);
  const plans = useMemo(
    () =>
      stored
        .map(({ plan, isReadOnly }) => ({ plan: newestPlan(plan, edited), isReadOnly }))
        .toSorted((a, b) => Number(b.plan.isActive) - Number(a.plan.isActive)),
    [edited, stored],
  );
  return { plans, ready };
}
