import type { Macros } from '../nutrition/DiaryEntry.ts';
import type { PerServing } from '../nutrition/recipeSubMacros.ts';

export interface Recipe {
  recipeId?: string;
  name?: string;
  visibility?: 'PUBLIC' | 'PRIVATE';
  perServingNutrition?: (Macros & PerServing) | null;
  updatedAt?: string;
}
