import { DISHES } from '@corvanta/shared/src/localization/spanish/dishes.table';
import { readOptionalText } from '../input.ts';
import { withoutAccents } from '../spanish/toEnglish.ts';
import { mealSlotsOf } from './mealSlotsOf.ts';
import type { KnownRecipe } from './recipeBox.ts';

/** Recipes for a meal or a diet, or with all the words that somebody typed. */
export function filterRecipes(
  recipes: readonly KnownRecipe[],
  query: Record<string, unknown>,
): KnownRecipe[] {
  const meal = readOptionalText(query, 'mealSlot')?.toLowerCase();
  const diet = readOptionalText(query, 'diet');
  const words = withoutAccents(readOptionalText(query, 'search') ?? '')
    .split(/\s+/)
    .filter(Boolean);
  return recipes.filter((recipe) => {
    if (meal && !mealSlotsOf(recipe).includes(meal)) return false;
    if (diet && !recipe.rolledDietFlags?.includes(diet)) return false;
    if (words.length === 0) return true;
    const { name, cuisine, ingredients = [] } = recipe;
    const names = [name, cuisine, ...ingredients.map((ingredient) => ingredient.name)];
    const spanish = names.map((one) => DISHES[`${one} (dish)`]);
    const text = withoutAccents([...names, ...spanish].join(' '));
    return words.every((word) => text.includes(word));
  });
}
