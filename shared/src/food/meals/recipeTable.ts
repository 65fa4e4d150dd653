import type { RecipeIngredient, RecipeInstruction } from './Recipe.ts';

/** One instruction of a recipe, and the places in its list of ingredients that it uses. */
export interface RecipeTableItem {
  instruction: RecipeInstruction;
  ingredientIndexes: number[];
}

/** Tells for each instruction which ingredients to have at hand. */
export function buildRecipeTableItems(
  ingredients: readonly Pick<RecipeIngredient, 'name'>[] | null | undefined,
  instructions: readonly RecipeInstruction[] | null | undefined,
): RecipeTableItem[] {
  const places = new Map<string, number[]>();
  for (const [place, { name }] of (ingredients ?? []).entries()) {
    const key = toKey(name);
    if (key) places.set(key, [...(places.get(key) ?? []), place]);
  }
  const used = new Set<number>();
  return (instructions ?? []).map((instruction) => {
    const { type, ingredientNames } = instruction;
    const named = new Set((ingredientNames ?? []).flatMap((name) => places.get(toKey(name)) ?? []));
    for (const place of named) used.add(place);
    // A step that names nothing goes on with all that is in the dish.
    const isAboutAll = named.size === 0 && type === 'step' && ingredientNames !== undefined;
    return { instruction, ingredientIndexes: [...(isAboutAll ? used : named)].toSorted((a, b) => a - b) };
  });
}

/** Whether the steps say enough for a table. */
export const hasRecipeTableMappings = (items: readonly RecipeTableItem[]): boolean =>
  items.some(
    ({ instruction, ingredientIndexes }) => instruction.type === 'step' && ingredientIndexes.length > 0,
  );

const toKey = (name: string) =>
  name
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, ' ')
    .trim();
