import type { Recipe } from '../meals/Recipe.ts';
import type { EntryMacros } from '../nutrition/diary/entryMacros.ts';
import { stem, wordsOf } from '../../text/foodWords.ts';

const MOST_RECIPES = 3;

type Macro = 'kcal' | 'proteinG' | 'carbG' | 'fatG';

export interface RecipeMatch {
  recipeId: string;
  recipe: Recipe;
  name: string;
  /** What a recipe doesn't tell beside its macros is null. */
  perServing: Pick<EntryMacros, Macro> & Record<Exclude<keyof EntryMacros, Macro>, number | null>;
}

/** The person's own recipes that what is typed may become. */
export function matchLocalRecipes(query: string, recipes: readonly Recipe[]): RecipeMatch[] {
  const asked = stem(query);
  if (asked.length < 2) return [];
  return recipes
    .flatMap((recipe) => {
      const { recipeId, name = '' } = recipe;
      const title = stem(name);
      const words = wordsOf(title);
      const fits = wordsOf(asked).every((start) => words.some((word) => word.startsWith(start)));
      if (!recipeId || !name.trim() || !fits) return [];
      const score = title.startsWith(asked) ? 2 : title.includes(asked) ? 1 : 0;
      return { score, match: { recipeId, recipe, name: name.trim(), perServing: toPerServing(recipe) } };
    })
    .toSorted((a, b) => b.score - a.score)
    .slice(0, MOST_RECIPES)
    .map(({ match }) => match);
}

function toPerServing({ perServingNutrition: known }: Recipe): RecipeMatch['perServing'] {
  return {
    kcal: known?.kcal ?? 0,
    proteinG: known?.proteinG ?? 0,
    carbG: known?.carbG ?? 0,
    fatG: known?.fatG ?? 0,
    fiberG: known?.fiberG ?? null,
    sugarG: known?.sugarG ?? null,
    saturatedFatG: known?.saturatedFatG ?? null,
    sodiumMg: known?.sodiumMg ?? null,
  };
}
