import type { NutritionTarget } from '../nutrition/NutritionTarget.ts';

/** Energy and grams of a day or of a meal. */
export interface MacroTargets {
  kcal: number;
  protein: number;
  carb: number;
  fat: number;
}

export const DEFAULT_MACRO_TARGETS: MacroTargets = { kcal: 2200, protein: 165, carb: 220, fat: 73 };

/** What a person's target says, and what suits most people where it says nothing. */
export function resolveTargets(target: NutritionTarget | null | undefined): MacroTargets {
  const usual = DEFAULT_MACRO_TARGETS;
  return {
    kcal: toWhole(target?.dailyKcal, usual.kcal),
    protein: toWhole(target?.proteinG, usual.protein),
    carb: toWhole(target?.carbG, usual.carb),
    fat: toWhole(target?.fatG, usual.fat),
  };
}

const toWhole = (value: unknown, usual: number) =>
  Math.round(typeof value === 'number' && Number.isFinite(value) ? value : usual);

/** Whether all four lie within a share of their target. A target of nothing is always met. */
export const isOnTarget = (actual: MacroTargets, target: MacroTargets, tolerance = 0.08) =>
  (['kcal', 'protein', 'carb', 'fat'] as const).every(
    (key) => target[key] <= 0 || Math.abs(actual[key] - target[key]) / target[key] <= tolerance,
  );
