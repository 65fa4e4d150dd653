import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { createContext, use } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { PlanEdit } from './page/usePlanEditing';
import { editedPlans, newestPlan } from './records/mealPlanStore';

export interface OpenPlan {
  plan: MealPlanDocument;
  accent: string;
  /** Does nothing to a plan that can't be changed now. */
  change: (edit: PlanEdit) => void;
  /** For what takes food away. */
  changeWithUndo: (edit: PlanEdit, message: string) => void;
}

const PlanContext = createContext<OpenPlan | null>(null);

export const PlanProvider = PlanContext.Provider;

/** The plan that is open, with what was just changed, for everything on its page. */
export function useOpenPlan(): OpenPlan {
  const open = use(PlanContext);
  const edited = useExternalStore(editedPlans);
  if (!open) throw new Error('This belongs on the page of a meal plan.');
  return { ...open, plan: newestPlan(open.plan, edited) };
}
