import { refusedInRecipe } from '@corvanta/shared/src/food/diets/recipeContents';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { dishName, type Translate } from '@corvanta/shared/src/localization/phrase';
import { plain } from '@corvanta/shared/src/text/plain';

/** Whether a dish has a food that somebody wishes for, by what is in it or by its name: "fish", "soup". */
export function hasFood(recipe: Recipe, food: string, t: Translate): boolean {
  const { name = '', ingredients = [], rolledAllergens: allergens } = recipe;
  const eater = { avoidAllergens: [], avoidFoods: [food] };
  // "Eggs" are in no eggplant.
  const isNamed = new RegExp(`\\b${plain(food).replace(/e?s$/, '')}(?:e?s)?\\b`);
  return (
    refusedInRecipe({ name, ingredients, allergens }, eater).length > 0 ||
    isNamed.test(plain(`${name} ${t(dishName(name))}`))
  );
}
