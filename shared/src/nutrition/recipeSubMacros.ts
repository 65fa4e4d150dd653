import { roundTo } from '../units/numberText.ts';
import type { MacroSnapshot } from './DiaryEntry.ts';

const MORE = ['fiberG', 'sugarG', 'saturatedFatG', 'sodiumMg'] as const;

/** What a recipe may tell beside energy and macros, for some servings of it. */
export type RecipeSubMacros = Pick<MacroSnapshot, (typeof MORE)[number]>;

export function recipeSubMacros(
  perServing: Partial<Record<(typeof MORE)[number], number | null>>,
  servings: number,
): RecipeSubMacros {
  const known: RecipeSubMacros = {};
  for (const field of MORE) {
    const amount = perServing[field];
    if (typeof amount === 'number') known[field] = roundTo(amount * servings, 1);
  }
  return known;
}
