import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { getRecipeLibrary } from './recipeLibrary.ts';

/** This server can't paint: a dish gets the picture of the library's most similar one, and another than it has. */
export function choosePhoto({ name = '', ingredients = [], mediaAssets }: Recipe): MediaAsset {
  const words = new Set([name, ...ingredients.map((ingredient) => ingredient.name)].flatMap(toWords));
  const [best] = getRecipeLibrary()
    .map((recipe) => ({
      picture: recipe.mediaAssets?.[0] ?? {},
      shared: toWords(recipe.name ?? '').filter((word) => words.has(word)).length,
    }))
    .filter(({ picture }) => picture.mediaAssetId !== mediaAssets?.[0]?.mediaAssetId)
    .toSorted((a, b) => b.shared - a.shared);
  return best?.picture ?? {};
}

const toWords = (text: string) =>
  text
    .toLowerCase()
    .split(/[^a-z]+/)
    .filter((word) => word.length > 2);
