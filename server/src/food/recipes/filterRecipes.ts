/*
 * Narrows a list of recipes by meal slot, diet and typed words. A condition that the query lacks
 * is skipped, and a recipe must meet all the others.
 */
import { DISHES } from '@corvanta/shared/src/localization/spanish/dishes.table';
import { plain } from '@corvanta/shared/src/text/plain';
import { readOptionalText } from '../../api/input.ts';
import { mealSlotsOf } from './mealSlotsOf.ts';
import type { KnownRecipe } from './recipeBox.ts';
import { fitsDiet } from './recipeDiets.ts';

/** Recipes for a meal or a diet, or with all the words that somebody typed. */
export function filterRecipes(
  recipes: readonly KnownRecipe[],
  query: Record<string, unknown>,
): KnownRecipe[] {
  const meal = readOptionalText(query, 'mealSlot')?.toLowerCase();
  const diet = readOptionalText(query, 'diet');
  const words = plain(readOptionalText(query, 'search') ?? '')
    .split(' ')
    .filter(Boolean);
  return recipes.filter((recipe) => {
    if (meal && !mealSlotsOf(recipe).includes(meal)) return false;
    if (diet && !fitsDiet(recipe, diet)) return false;
    if (words.length === 0) return true;
    const { name, cuisine, ingredients = [] } = recipe;
    const names = [name, cuisine, ...ingredients.map((ingredient) => ingredient.name)];
    // The table's keys end in " (dish)", for ingredients too. A name without an entry gives
    // undefined, which join turns into empty text.
    const spanish = names.map((one) => DISHES[`${one} (dish)`]);
    const text = plain([...names, ...spanish].join(' '));
    // Words match anywhere, in any order and inside longer ones: "egg" also finds "eggplant".
    return words.every((word) => text.includes(word));
  });
}
