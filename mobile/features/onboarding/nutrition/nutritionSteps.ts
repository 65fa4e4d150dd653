import { mayProposeFasting } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import type { MacroGoalsForm } from '#/features/food/targets/useMacroGoalsForm';
import type { NutritionAnswers } from './nutritionAnswers';

/** The questions in their order. */
export const NUTRITION_STEPS = [
  'body',
  'activity',
  'mainGoal',
  'goalWeight',
  'pace',
  'macros',
  'additionalGoals',
  'meals',
  'eatingHours',
  'fasting',
  'fastingNotify',
  'eatPlaces',
  'diet',
  'avoidances',
  'water',
  'personalizing',
  'summary',
] as const;
export type NutritionStepId = (typeof NUTRITION_STEPS)[number];

interface StepState {
  f: Pick<MacroGoalsForm, 'init' | 'goal' | 'inputs'>;
  a: NutritionAnswers;
}

/** Whether a question is passed over, in both directions. */
export function isNutritionStepSkipped(step: NutritionStepId, { f, a }: StepState): boolean {
  if (step === 'mainGoal' || step === 'goalWeight') return f.init.goalWeightStored;
  if (step === 'pace') return f.goal === 'MAINTAIN';
  if (step === 'fasting') return !mayProposeFasting(f.inputs);
  if (step === 'fastingNotify') return a.wantsFasting !== true;
  return step === 'personalizing' && a.personalizingSeen;
}

/** The next question in a direction that isn't passed over, or null at either end. */
export function nextNutritionStep(
  step: NutritionStepId,
  direction: 1 | -1,
  state: StepState,
): NutritionStepId | null {
  const others =
    direction === 1
      ? NUTRITION_STEPS.slice(NUTRITION_STEPS.indexOf(step) + 1)
      : NUTRITION_STEPS.slice(0, NUTRITION_STEPS.indexOf(step)).toReversed();
  return others.find((other) => !isNutritionStepSkipped(other, state)) ?? null;
}

/** The questions that begin without an answer. They can be skipped. */
const HAS_ANSWER: Partial<Record<NutritionStepId, (a: NutritionAnswers) => boolean>> = {
  additionalGoals: (a) => a.additionalGoals.length > 0,
  fasting: (a) => a.wantsFasting !== null,
  eatPlaces: (a) => a.eatPlaces.length > 0,
  avoidances: (a) => a.avoidances.length + a.customAvoidances.length > 0,
  water: (a) => a.water !== null,
};

export const isNutritionStepAnswered = (step: NutritionStepId, a: NutritionAnswers) =>
  HAS_ANSWER[step]?.(a) ?? true;
