import { BREAKFASTS } from './breakfasts.table.ts';
import type { HandWrittenRecipe } from './HandWrittenRecipe.ts';

/** All recipes by hand, by their names in links. */
export const RECIPES: Record<string, HandWrittenRecipe> = { ...BREAKFASTS };
