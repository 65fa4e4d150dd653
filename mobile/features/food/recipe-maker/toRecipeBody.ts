import type { RecipeUpsert } from '@corvanta/shared/src/food/meals/Recipe';
import {
  instructionsToUpsert,
  previewToIngredients,
  previewToInstructions,
  type RecipePreview,
  type StepRow,
} from '@corvanta/shared/src/food/meals/RecipePreview';
import { type IngredientRow, ingredientsToUpsert } from '@corvanta/shared/src/food/meals/recipeRows';
import type { DishPicture } from './generateRecipe';

/** What people may correct of a proposed recipe. */
export interface ReviewedRecipe {
  name: string;
  description: string;
  servings: number;
  rows: readonly IngredientRow[];
  steps: readonly StepRow[];
  isPublic: boolean;
}

export const toReview = (preview: RecipePreview, newKey: () => string): ReviewedRecipe => ({
  name: preview.name ?? '',
  description: preview.description ?? '',
  servings: preview.servings && preview.servings > 0 ? preview.servings : 1,
  rows: previewToIngredients(preview, newKey),
  steps: previewToInstructions(preview, newKey),
  isPublic: false,
});

/** What the server stores of a reviewed recipe, with the drawn picture before the photo. */
export const toRecipeBody = (
  preview: RecipePreview,
  review: ReviewedRecipe,
  picture: DishPicture | null,
  photoId: string | null | undefined,
): RecipeUpsert => ({
  name: review.name.trim() || (preview.name ?? ''),
  description: review.description.trim() || null,
  servings: review.servings,
  ingredients: ingredientsToUpsert(review.rows),
  instructions: instructionsToUpsert(review.steps),
  visibility: review.isPublic ? 'PUBLIC' : 'PRIVATE',
  dietTags: preview.dietTags ?? [],
  cuisine: preview.cuisine ?? null,
  prepMinutes: preview.prepMinutes ?? null,
  cookMinutes: preview.cookMinutes ?? null,
  mediaAssetIds: [picture?.mediaAssetId, photoId].filter((id) => typeof id === 'string'),
  isStickerImage: picture?.isSticker ?? false,
});
