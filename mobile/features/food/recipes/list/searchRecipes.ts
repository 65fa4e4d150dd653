import { dishName, type Translate } from '@corvanta/shared/src/localization/phrase';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { plain } from '@corvanta/shared/src/text/plain';

/** One's own recipes with all the words in their name, kitchen or ingredients, the last changed first. */
export function searchRecipes(recipes: readonly Recipe[], text: string, t: Translate): Recipe[] {
  const words = plain(text).split(' ').filter(Boolean);
  const isFound = ({ name = '', cuisine, ingredients = [] }: Recipe) => {
    const names = [name, cuisine ?? '', ...ingredients.map((one) => one.name)];
    const known = plain([...names, ...names.map((one) => t(dishName(one)))].join(' '));
    return words.every((word) => known.includes(word));
  };
  return recipes
    .filter((recipe) => words.length === 0 || isFound(recipe))
    .toSorted((a, b) => (b.updatedAt ?? '').localeCompare(a.updatedAt ?? ''));
}
