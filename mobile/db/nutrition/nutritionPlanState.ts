import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';

export interface NutritionPlanState {
  /** Whether it is known if there is a plan. */
  answered: boolean;
  needsPlan: boolean;
  /** The plan may still be on its way from the server. */
  syncing: boolean;
}

/** Whether the user still needs a plan. The target is undefined until it has been read. */
export function nutritionPlanState(
  target: NutritionTarget | null | undefined,
  restoreStatus: string,
): NutritionPlanState {
  const isRead = target !== undefined;
  const hasPlan = Boolean(target?.dailyKcal);
  const answered = isRead && (hasPlan || restoreStatus === 'ready');
  return { answered, needsPlan: answered && !hasPlan, syncing: isRead && !answered };
}
