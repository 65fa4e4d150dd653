import { recipeHeroPhoto } from '@corvanta/shared/src/food/meals/recipeHeroPhoto';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { cutOutPicture } from '#/platform/images/cutOutPicture';
import { hasTriedSticker, rememberStickerAttempt } from './stickerAttempts';
import { useRecipePhotoUpload } from './useRecipePhotoUpload';

/** Recipes whose photo is being cut out. */
const underWay = new Set<string>();

/**
 * Cuts the dish out of the photo of a recipe that is shown, once for each photo. Only one's own recipe may be passed. A
 * photo that can't be cut out stays.
 */
export function useStickerStep(
  recipe: Recipe | null,
  attach: (recipeId: string, mediaAssetId: string) => Promise<unknown>,
): void {
  const upload = useRecipePhotoUpload();
  const photoId = recipe?.mediaAssets?.[0]?.mediaAssetId;
  const step = useLatest(async () => {
    const { recipeId, isStickerImage } = recipe ?? {};
    const { url } = recipeHeroPhoto(recipe ?? {});
    if (!recipeId || !photoId || !url || isStickerImage || underWay.has(recipeId)) return;
    underWay.add(recipeId);
    try {
      if (await hasTriedSticker(recipeId, photoId)) return;
      const dish = await cutOutPicture(url);
      const dishId = dish && (await upload(dish))?.mediaAssetId;
      if (dish && !dishId) return; // without a signal: it is tried again when the recipe is next shown
      await rememberStickerAttempt(recipeId, photoId);
      if (dishId) await attach(recipeId, dishId);
    } catch (error) {
      console.warn('[Recipes] A photo could not be cut out.', error);
    } finally {
      underWay.delete(recipeId);
    }
  });
  useEffect(() => void step.current(), [photoId, recipe?.recipeId, step]);
}
