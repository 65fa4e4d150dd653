import { getMediaAssetImageUrl } from '../../media/mediaAssetImage.ts';
import type { Recipe } from './Recipe.ts';

/** The picture that stands for a recipe, in the size for a width. */
export function recipeHeroPhoto({ mediaAssets }: Pick<Recipe, 'mediaAssets'>, width = 640) {
  const [first] = mediaAssets ?? [];
  const url = getMediaAssetImageUrl(first, width);
  const thumbHash = first?.thumbHash;
  return { ...(url && { url }), ...(thumbHash && { thumbHash }) };
}
