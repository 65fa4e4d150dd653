import type { MealSlotEnum } from '../../api/valueSets/mealSlotEnum.generated.ts';
import { DEFAULT_MEAL_TEMPLATE } from '../meal-plans/mealTemplate.ts';
import type { EntryMacros } from '../nutrition/diary/entryMacros.ts';
import type { GoalType } from '../nutrition/GoalType.ts';
import type { MacroTargets } from '../nutrition-target/resolveTargets.ts';
import { clamp } from '../../utils/clamp.ts';
import type { NutrientPanel } from '../nutrition/nutrients.ts';

/** From here on a dish fits. */
export const BEST_FIT_MIN_SCORE = 70;

/** Whoever skipped all other meals doesn't have to eat them in one. */
const MOST_OF_A_DAY = 0.5;

interface Day {
  daily: MacroTargets;
  consumed: Pick<EntryMacros, 'kcal' | 'proteinG' | 'carbG' | 'fatG'>;
  /** The meals that were eaten already. */
  loggedSlots: readonly string[];
  slot: MealSlotEnum;
}

/** What a meal should hold: its part of what the day has left for the meals to come. */
export function mealFitTarget({ daily, consumed, loggedSlots, slot }: Day): MacroTargets {
  const meals = DEFAULT_MEAL_TEMPLATE.map((meal) => ({ slot: meal.slot, share: meal.sharePct }));
  const place = meals.findIndex((meal) => meal.slot === slot);
  // A snack stands between the others, so any of them may still come.
  const isSnack = slot === 'SNACK' || place < 0;
  const own = meals.find((meal) => meal.slot === (isSnack ? 'SNACK' : slot))?.share ?? 0;
  const others = meals.filter(
    (meal, at) =>
      meal.slot !== (isSnack ? 'SNACK' : slot) && !loggedSlots.includes(meal.slot) && (isSnack || at > place),
  );
  const part = own / others.reduce((sum, { share }) => sum + share, own);
  const of = (target: number, eaten: number) =>
    Math.round(Math.min(Math.max(0, target - eaten) * part, target * MOST_OF_A_DAY));
  return {
    kcal: of(daily.kcal, consumed.kcal),
    protein: of(daily.protein, consumed.proteinG),
    carb: of(daily.carb, consumed.carbG),
    fat: of(daily.fat, consumed.fatG),
  };
}

/** How much a dish may miss its calories before that counts, as a part of them. */
const FREE_MISS = 0.08;
/** Who wants to lose weight is bothered by what is too much, who wants to gain by what is too little. */
const WEIGHTS: Record<GoalType, { over: number; under: number }> = {
  LOSE: { over: 1.8, under: 0.7 },
  GAIN: { over: 1, under: 1.6 },
  MAINTAIN: { over: 1.4, under: 1 },
};
/** Below these amounts a few grams more or less mean nothing. */
const LEAST = { kcal: 100, protein: 10, carb: 15, fat: 8 };

type Macros = Pick<NutrientPanel, 'kcal' | 'proteinG' | 'carbG' | 'fatG'>;

/** How well a meal fits, from 0 to 100. Null when its calories are unknown. */
export function fitScore(
  { kcal, proteinG, carbG, fatG }: Macros,
  target: MacroTargets,
  goal: GoalType,
): number | null {
  if (kcal === null) return null;
  const weights = WEIGHTS[goal];
  const miss = (kcal - target.kcal) / Math.max(target.kcal, LEAST.kcal);
  const energy = Math.abs(miss) * (miss > 0 ? weights.over : weights.under) - FREE_MISS;
  let sum = 0;
  let whole = 0;
  const count = (weight: number, value: number) => {
    sum += weight * clamp(value, 0, 1);
    whole += weight;
  };
  count(40, 1 - energy);
  // More protein than asked for is fine, as are less fat and fewer carbohydrates.
  if (proteinG !== null) count(40, proteinG / Math.max(target.protein, LEAST.protein));
  if (fatG !== null) count(12, 1 - (fatG - target.fat) / Math.max(target.fat, LEAST.fat));
  if (carbG !== null) count(8, 1 - (carbG - target.carb) / Math.max(target.carb, LEAST.carb));
  return Math.round((100 * sum) / whole);
}
