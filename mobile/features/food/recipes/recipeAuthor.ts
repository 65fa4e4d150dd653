import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';

/** The name under which a recipe is shown, or null. */
export const recipeAuthor = ({ creatorProfile, authorName }: Recipe): string | null =>
  creatorProfile?.displayName?.trim() || creatorProfile?.userName?.trim() || authorName?.trim() || null;
