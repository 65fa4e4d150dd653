import { refusedInRecipe, unknownFoods } from '@corvanta/shared/src/food/diets/recipeContents';
import { type Eater, isPicky } from '@corvanta/shared/src/food/diets/refusedIn';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { RefusedLine } from '../eater/RefusedLine';

/** Warns people of what they don't eat, whoever wrote the recipe. */
export function RecipeWarning({ recipe, eater }: { recipe: Recipe; eater: Eater | null }) {
  const { name = '', ingredients = [], rolledAllergens: allergens } = recipe;
  return (
    <RefusedLine
      refused={refusedInRecipe({ name, ingredients, allergens }, eater)}
      unknown={isPicky(eater) ? unknownFoods(name, ingredients) : []}
    />
  );
}
