import type { ApiAnswer, Once } from '@corvanta/shared/src/api/client';
import { bookmarkRecipe as bookmark } from '@corvanta/shared/src/api/client/bookmarkRecipe.generated';
import { deleteRecipe as remove } from '@corvanta/shared/src/api/client/deleteRecipe.generated';
import { regenerateRecipePhoto } from '@corvanta/shared/src/api/client/regenerateRecipePhoto.generated';
import { setRecipeSticker as attachSticker } from '@corvanta/shared/src/api/client/setRecipeSticker.generated';
import { shareRecipe } from '@corvanta/shared/src/api/client/shareRecipe.generated';
import { upsertRecipe as save } from '@corvanta/shared/src/api/client/upsertRecipe.generated';
import type { Recipe, RecipeUpsert } from '@corvanta/shared/src/food/meals/Recipe';
import { localRecipe, mirrorSyncedRecipe } from '#/db/nutrition/nutritionTables';
import { getFailureStatus } from '#/lib/client/apiErrors';

/** Recipes change on the server first. What it answers is stored, so that all lists show it at once. */
async function mirrored(call: Promise<ApiAnswer<Recipe>>): Promise<Recipe | null> {
  const { data: recipe } = await call;
  if (recipe?.recipeId) await mirrorSyncedRecipe(recipe);
  return recipe ?? null;
}

export const upsertRecipe = (recipe: RecipeUpsert, once: Once) => mirrored(save('me', recipe, { once }));

/** Keeps a copy of somebody's recipe among one's own. */
export const bookmarkRecipe = (recipeId: string) => mirrored(bookmark(recipeId));

/** Gives one's own recipe a name in links, so that whoever has one can open it. */
export const makeRecipeShareable = (recipeId: string) => mirrored(shareRecipe(recipeId));

/** Puts a cut-out of the dish before the recipe's other pictures. */
export const setRecipeSticker = (recipeId: string, mediaAssetId: string) =>
  mirrored(attachSticker(recipeId, { mediaAssetId }));

/** Asks for a new picture, which administrators may. Tells whether one will come. */
export async function generateRecipePhoto(recipeId: string, { replace = false } = {}): Promise<boolean> {
  const { data } = await regenerateRecipePhoto(recipeId, { replace });
  return data?.queued === true;
}

export async function deleteRecipe(recipeId: string): Promise<void> {
  await remove('me', recipeId).catch((failure: unknown) => {
    // One that the server doesn't know any more is deleted, too.
    if (getFailureStatus(failure) !== 404) throw failure;
  });
  await localRecipe.applySyncChanges({ deleted: [recipeId] });
}
