import { dietKey } from '@corvanta/shared/src/diets/dietKey';
import type { MealPlanPreferences } from '@corvanta/shared/src/meal-plans/MealPlanDocument';
import type { Recipe } from '@corvanta/shared/src/meals/Recipe';
import type { DietaryProfile } from '@corvanta/shared/src/nutrition/DietaryProfile';
import { costOfServing } from './foodCosts.ts';

/** What somebody eats, and what not. */
export interface Eater {
  diets: readonly string[];
  avoidAllergens: readonly string[];
  avoidFoods: readonly string[];
  maxMinutes?: number | null;
  /** The most that a serving may cost, in dollars. */
  maxCost?: number | null;
}

/** They let everything through that the others do. */
const LOOSE = new Set(['balanced', 'none', 'anything', 'flexitarian']);

/** The person's own answers, and the plan's on top. */
export const eaterOf = (
  profile: DietaryProfile | undefined,
  { diets = [], avoidAllergens = [], avoidFoods = [], maxPrepMinutes }: MealPlanPreferences,
): Eater => ({
  diets: [...(profile?.diets ?? []), ...diets],
  avoidAllergens: [...(profile?.avoidAllergens ?? []), ...avoidAllergens],
  avoidFoods: [...(profile?.avoidFoods ?? []), ...avoidFoods],
  maxMinutes: maxPrepMinutes ?? null,
});

/** Whether somebody can eat a dish. Allergens are never overlooked. */
export function suits(recipe: Recipe, eater: Eater): boolean {
  const { rolledAllergens, rolledDietFlags, ingredients = [], name = '' } = recipe;
  const allergens = new Set((rolledAllergens ?? []).map(dietKey));
  if (eater.avoidAllergens.some((allergen) => allergens.has(dietKey(allergen)))) return false;
  const diets = eater.diets.map(dietKey).filter((diet) => !LOOSE.has(diet));
  const flags = new Set((rolledDietFlags ?? []).map(dietKey));
  if (diets.some((diet) => !flags.has(diet))) return false;
  const words = [name, ...ingredients.map((ingredient) => ingredient.name)].join(' ').toLowerCase();
  if (eater.avoidFoods.some((food) => food.trim() && words.includes(food.trim().toLowerCase()))) return false;
  const minutes = (recipe.prepMinutes ?? 0) + (recipe.cookMinutes ?? 0);
  if (eater.maxMinutes && minutes > eater.maxMinutes) return false;
  return !eater.maxCost || costOfServing(recipe) <= eater.maxCost;
}
