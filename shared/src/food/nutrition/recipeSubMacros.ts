import { roundTo } from '../../units/numberText.ts';

const FIELDS = ['fiberG', 'sugarG', 'saturatedFatG', 'sodiumMg'] as const;
type Field = (typeof FIELDS)[number];

/** What a recipe may tell beside energy and macros. */
export type PerServing = Partial<Record<Field, number | null>>;

/** The same for some servings, without what the recipe doesn't tell. */
export function recipeSubMacros(perServing: PerServing, servings: number): Partial<Record<Field, number>> {
  const eaten: Partial<Record<Field, number>> = {};
  for (const field of FIELDS) {
    const amount = perServing[field];
    if (typeof amount === 'number') eaten[field] = roundTo(amount * servings, 1);
  }
  return eaten;
}
