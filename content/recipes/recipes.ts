import { BREAKFASTS } from './breakfasts.table.ts';
import { DINNERS } from './dinners.table.ts';
import type { HandWrittenRecipe } from './HandWrittenRecipe.ts';
import { LUNCHES } from './lunches.table.ts';
import { PLAIN_BREAKFASTS } from './plainBreakfasts.table.ts';
import { PLANT_PROTEIN } from './plantProtein.table.ts';
import { SNACKS } from './snacks.table.ts';

/** All recipes by hand, by their names in links. */
export const RECIPES: Record<string, HandWrittenRecipe> = {
  ...BREAKFASTS,
  ...LUNCHES,
  ...DINNERS,
  ...SNACKS,
  ...PLANT_PROTEIN,
  ...PLAIN_BREAKFASTS,
};
