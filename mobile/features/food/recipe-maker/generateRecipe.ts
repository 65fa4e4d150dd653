import { generateRecipe as fromText } from '@corvanta/shared/src/api/client/generateRecipe.generated';
import { generateRecipeFromPhoto as fromPhoto } from '@corvanta/shared/src/api/client/generateRecipeFromPhoto.generated';
import { generateRecipeImage } from '@corvanta/shared/src/api/client/generateRecipeImage.generated';
import type { RecipePlateStyle } from '@corvanta/shared/src/food/meals/plateStyles';
import type { RecipePreview } from '@corvanta/shared/src/food/meals/RecipePreview';
import type { PickedImage } from '#/platform/images/pickedImage';
import { scanImagePayload } from '../food-scan/scanImagePayload';

const TEXT_TIMEOUT_MS = 120_000;
const PHOTO_TIMEOUT_MS = 180_000;

/** "auto" leaves it to the dish. */
export type ServingsChoice = 'auto' | number;

interface Wish {
  description: string;
  servings: ServingsChoice;
}

const toServings = (servings: ServingsChoice) =>
  servings === 'auto' ? {} : { servings: Math.max(1, Math.round(servings)) };

/** Has a recipe written. Null when nothing came back. */
export const generateRecipe = async ({ description, servings }: Wish): Promise<RecipePreview | null> =>
  (await fromText({ prompt: description, ...toServings(servings) }, { timeoutMs: TEXT_TIMEOUT_MS })).data ??
  null;

/** Has a recipe written for what a photo shows. What is said about it helps. */
export async function generateRecipeFromPhoto(
  { uri, mimeType }: PickedImage,
  { description, servings }: Wish,
): Promise<RecipePreview | null> {
  const image = await scanImagePayload({ uri, ...(mimeType && { mimeType }) });
  const body = { ...image, ...toServings(servings), userHint: description || null };
  return (await fromPhoto(body, { timeoutMs: PHOTO_TIMEOUT_MS })).data ?? null;
}

/** A picture of a dish that can be saved with its recipe. */
export interface DishPicture {
  mediaAssetId: string;
  uri: string;
  isSticker: boolean;
}

/** Has the dish drawn on a plate. The server keeps the picture. */
export async function generateStickerImage(
  { name = '', ingredients = [] }: RecipePreview,
  plateStyle: RecipePlateStyle,
): Promise<DishPicture> {
  const dish = { name, ingredients: ingredients.map((ingredient) => ingredient.name), plateStyle };
  const { data } = await generateRecipeImage(dish, { timeoutMs: PHOTO_TIMEOUT_MS });
  if (!data?.mediaAssetId) throw new Error('No picture was returned');
  return { mediaAssetId: data.mediaAssetId, uri: data.fileUrl ?? '', isSticker: data.isSticker === true };
}
