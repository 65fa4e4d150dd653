import type { RecipeMealSlotsEnum } from '@corvanta/shared/src/api/valueSets/recipeMealSlotsEnum.generated';
import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { writeRecipe } from '../recipes/writeRecipe.ts';
import { findIngredientFood } from '../recipes/ingredientFoods.ts';
import { mealSlotsOf } from '../recipes/mealSlotsOf.ts';
import { workOutFacts } from '../recipes/recipeFacts.ts';
import { type Eater, suits } from './eaters.ts';

/** What may be written for a time of the day, the likeliest first. */
const IDEAS: Readonly<Record<RecipeMealSlotsEnum, readonly string[]>> = {
  breakfast: ['porridge', 'omelet', 'pancakes', 'yogurt with berries', 'avocado toast'],
  lunch: ['salad', 'soup', 'quinoa bowl'],
  dinner: ['curry', 'roast', 'stir fry'],
  snack: ['yogurt with berries', 'avocado toast', 'carrot soup'],
};
/** For those who eat none of that, at any time. */
const PLAIN = ['avocado salad', 'tofu salad', 'salmon salad', 'chicken salad', 'seitan salad', 'egg salad'];

/** One dish alone would be eaten every day. */
const MOST_FOR_MEAL = 2;

/** Recipes for the meals of a plan that none of the known ones fits. */
export function writeMissingRecipes(
  { days }: MealPlanDocument,
  recipes: readonly Recipe[],
  eater: Eater,
): Recipe[] {
  const slots = new Set(days.flatMap(({ meals }) => meals.map(({ slot }) => slot.toLowerCase())));
  return Object.entries(IDEAS).flatMap(([slot, ideas]) => {
    const isKnown = recipes.some((recipe) => mealSlotsOf(recipe).includes(slot) && suits(recipe, eater));
    if (isKnown || !slots.has(slot)) return [];
    const written = [...ideas, ...PLAIN].flatMap((idea) => write(idea, slot, eater) ?? []);
    const names = written.map(({ name }) => name);
    return written
      .filter((recipe, place) => names.indexOf(recipe.name) === place && suits(recipe, eater))
      .slice(0, MOST_FOR_MEAL);
  });
}

function write(idea: string, slot: string, eater: Eater): Recipe | undefined {
  const { diets, avoidAllergens, avoidFoods } = eater;
  const avoids = { diets: [...diets], avoidAllergens: [...avoidAllergens], avoidFoods: [...avoidFoods] };
  const preview = writeRecipe(idea, undefined, avoids);
  if (!preview) return undefined;
  const { steps, ...recipe } = preview;
  const facts = workOutFacts(recipe, (ingredient) => findIngredientFood(ingredient, () => undefined));
  return { ...recipe, ...facts, instructions: steps ?? [], mealSlots: [slot] };
}
