import { recipeHeroPhoto } from './recipeHeroPhoto.ts';
import type { Recipe } from './Recipe.ts';
import type { RecipeLineSpec } from '../nutrition/MealLine.ts';
import { toUnitNutrients } from '../nutrition/toUnitNutrients.ts';

/** Servings of a recipe as a line of the meal tray. Adding it again adds to that line. */
export function recipeLineSpec(recipe: Recipe & { recipeId: string }): RecipeLineSpec {
  const { recipeId, name, perServingNutrition: known } = recipe;
  return {
    kind: 'recipe',
    lineKey: `recipe:${recipeId}`,
    recipeId,
    name: name?.trim() ?? '',
    imageUrl: recipeHeroPhoto(recipe).url ?? null,
    perUnit: toUnitNutrients(known),
    loggedVia: 'RECIPE',
  };
}
