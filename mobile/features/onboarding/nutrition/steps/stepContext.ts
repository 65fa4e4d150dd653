import type { BodyStat } from '#/features/food/targets/statValues';
import type { MacroGoalsForm } from '#/features/food/targets/useMacroGoalsForm';
import type { NutritionAnswers } from '../nutritionAnswers';
import type { NutritionStepId } from '../nutritionSteps';

/** What each question works with. */
export interface StepContext {
  /** Everything that the target follows from. */
  f: MacroGoalsForm;
  /** All other answers. */
  a: NutritionAnswers;
  update: (answers: Partial<NutritionAnswers>) => void;
  accent: string;
  openStat: BodyStat | null;
  setOpenStat: (stat: BodyStat | null) => void;
  advance: () => void;
  goToStep: (step: NutritionStepId) => void;
}

export const toggled = (list: readonly string[], item: string) =>
  list.includes(item) ? list.filter((one) => one !== item) : [...list, item];
