import { dietKey } from '@corvanta/shared/src/food/diets/dietKey';
import { refusedInRecipe, unknownFoods } from '@corvanta/shared/src/food/diets/recipeContents';
import { isPicky } from '@corvanta/shared/src/food/diets/refusedIn';
import type {
  MealPlanPreferences,
  PlanRecipeSnapshot,
} from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { planEater } from '@corvanta/shared/src/food/meal-plans/planEater';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { DietaryProfile } from '@corvanta/shared/src/food/nutrition/DietaryProfile';
import { fitsDiet } from '../recipes/recipeDiets.ts';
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

const HIGH_FIBER = /^highfib(?:er|re)$/;
/** Of a serving: a quarter of what a day should have. */
const MUCH_FIBER_G = 7;

/** In dollars. Four of them are a day for little money. */
export const CHEAP_SERVING = 1.6;

/** The person's own answers, and the plan's on top. */
export const eaterOf = (profile: DietaryProfile | undefined, preferences: MealPlanPreferences): Eater => ({
  ...planEater(profile, preferences),
  maxMinutes: preferences.maxPrepMinutes ?? null,
  maxCost: preferences.budgetTier === 1 ? CHEAP_SERVING : null,
});

/** What a plan has kept of a recipe, as the rules for recipes read it. */
export const plannedRecipe = ({
  allergens,
  dietFlags,
  baseServings,
  ...recipe
}: PlanRecipeSnapshot): Recipe => ({
  ...recipe,
  servings: baseServings,
  recipeId: recipe.recipeId ?? '',
  rolledAllergens: allergens,
  rolledDietFlags: dietFlags,
  perServingNutrition: recipe.perServing,
});

/** Whether somebody can eat a dish. One with foods that nobody knows is for those who eat everything. */
export function suits(recipe: Recipe, eater: Eater): boolean {
  const { rolledAllergens, ingredients = [], name = '' } = recipe;
  const avoids = { avoidAllergens: [...eater.avoidAllergens], avoidFoods: [...eater.avoidFoods] };
  if (isPicky(avoids) && unknownFoods(name, ingredients).length > 0) return false;
  if (refusedInRecipe({ name, ingredients, allergens: rolledAllergens }, avoids).length > 0) return false;
  const diets = eater.diets.map(dietKey).filter((diet) => !LOOSE.has(diet));
  const fits = (diet: string) =>
    HIGH_FIBER.test(diet)
      ? (recipe.perServingNutrition?.fiberG ?? 0) >= MUCH_FIBER_G
      : fitsDiet(recipe, diet);
  if (!diets.every(fits)) return false;
  const minutes = (recipe.prepMinutes ?? 0) + (recipe.cookMinutes ?? 0);
  if (eater.maxMinutes && minutes > eater.maxMinutes) return false;
  return !eater.maxCost || costOfServing(recipe) <= eater.maxCost;
}
