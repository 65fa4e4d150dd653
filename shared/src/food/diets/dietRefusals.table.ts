import type { FoodContent } from './foodContents.table.ts';

const MEAT = ['RED_MEAT', 'POULTRY'] as const;
const SEAFOOD = ['FISH', 'SHELLFISH'] as const;

/** Diets that leave foods out, by the names that people choose them by. All others are a matter of amounts. */
export const DIET_REFUSALS = {
  Vegan: [...MEAT, ...SEAFOOD, 'MILK', 'EGGS', 'HONEY'],
  Vegetarian: [...MEAT, ...SEAFOOD],
  Pescatarian: MEAT,
  'Gluten-free': ['WHEAT', 'GLUTEN'],
  'Dairy-free': ['MILK'],
  Paleo: ['MILK', 'GRAIN', 'LEGUME', 'SUGAR'],
} as const satisfies Record<string, readonly FoodContent[]>;
