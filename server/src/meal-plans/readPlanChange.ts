import type { MealPlanPreferences } from '@corvanta/shared/src/meal-plans/MealPlanDocument';
import { MEAL_DIETS } from '@corvanta/shared/src/nutrition/dietOptions.table';

export interface PlanChange {
  /** Other dishes everywhere, and not only where the present ones no longer fit. */
  isVaried: boolean;
  /** What the plan's dishes have to suit from now on. */
  preferences: Pick<MealPlanPreferences, 'diets' | 'avoidFoods' | 'maxPrepMinutes'>;
}

const keyOf = (diet: string) => diet.toLowerCase().replace(/[^a-z]/g, '');
const KNOWN_DIETS = new Set([
  ...MEAL_DIETS.map(({ label }) => keyOf(label.source)),
  'dairyfree',
  'highfibre',
  'highfiber',
]);
export const isKnownDiet = (diet: string) => KNOWN_DIETS.has(keyOf(diet));

const VARIED = /^(more (varied|variety)|(other|different|new) (meals|dishes|recipes|food))$/;
const QUICK = /^(simpler|quicker|faster|easier)( (meals|dishes|recipes|cooking|to cook))?$/;
const WITHOUT = /^(?:without|no|no more|nothing with|leave out) (.+)$/;
const QUICK_MINUTES = 25;

/** What a wish in words changes about a plan. Null when any part of it isn't understood: then the plan stays as it is. */
export function readPlanChange(words: string, isFood: (name: string) => boolean): PlanChange | null {
  const change: PlanChange = { isVaried: false, preferences: {} };
  const { preferences } = change;
  const parts = words
    .toLowerCase()
    .split(/[,;.!]|\band\b/)
    .map((part) => part.replace(/\b(please|make it( all)?|everything)\b/g, '').trim())
    .filter(Boolean);
  for (const part of parts) {
    const food = WITHOUT.exec(part)?.[1];
    if (VARIED.test(part)) change.isVaried = true;
    else if (QUICK.test(part)) preferences.maxPrepMinutes = QUICK_MINUTES;
    else if (isKnownDiet(part)) preferences.diets = [...(preferences.diets ?? []), part];
    else if (food && isFood(food)) preferences.avoidFoods = [...(preferences.avoidFoods ?? []), food];
    else return null;
  }
  return parts.length > 0 ? change : null;
}
