import type { Recipe, RecipeIngredient, RecipeUpsert } from '@corvanta/shared/src/food/meals/Recipe';
import {
  type IngredientRow,
  ingredientsToUpsert,
  toIngredientRow,
} from '@corvanta/shared/src/food/meals/recipeRows';
import { readAmount } from '@corvanta/shared/src/units/readAmount';
import { changedFields } from '@corvanta/shared/src/utils/mergeFields';
import type { PickedImage } from '#/platform/images/pickedImage';

/** A photo without an id is still being sent. */
export type RecipePhoto = { uri: string; mediaAssetId: string } | (PickedImage & { mediaAssetId: null });

/** A recipe while it is written. Numbers stay as they are typed. */
export interface RecipeDraft {
  name: string;
  description: string;
  sourceUrl: string;
  servings: string;
  cuisine: string;
  prepMinutes: string;
  cookMinutes: string;
  isPublic: boolean;
  dietTags: readonly string[];
  rows: readonly IngredientRow[];
  photos: readonly RecipePhoto[];
}

export function toRecipeDraft(recipe: Recipe): RecipeDraft {
  const { prepMinutes, cookMinutes, mediaAssets = [], ingredients = [] } = recipe;
  return {
    name: recipe.name ?? '',
    description: recipe.description ?? '',
    sourceUrl: recipe.sourceUrl ?? '',
    servings: String(recipe.servings ?? 1),
    cuisine: recipe.cuisine ?? '',
    prepMinutes: prepMinutes == null ? '' : String(prepMinutes),
    cookMinutes: cookMinutes == null ? '' : String(cookMinutes),
    isPublic: recipe.visibility === 'PUBLIC',
    dietTags: recipe.dietTags ?? [],
    rows: toKnownRows(ingredients),
    photos: mediaAssets.flatMap(({ mediaAssetId, fileUrl }) =>
      mediaAssetId ? { mediaAssetId, uri: fileUrl ?? '' } : [],
    ),
  };
}

/** A stored ingredient has the same key in each version of its recipe, so that a draft finds it again. */
function toKnownRows(ingredients: readonly RecipeIngredient[]): IngredientRow[] {
  const seen = new Map<string, number>();
  return ingredients.map((ingredient) => {
    const { name, foodItemId, offFoodId, customFoodId } = ingredient;
    const food = foodItemId ?? offFoodId ?? customFoodId ?? name;
    const count = (seen.get(food) ?? 0) + 1;
    seen.set(food, count);
    return toIngredientRow(ingredient, `${food} ${count}`);
  });
}

/** Whether it can be cooked from: it has a name and something in it, and all its photos have arrived. */
export const canSaveRecipe = ({ name, rows, photos }: RecipeDraft) =>
  name.trim() !== '' && rows.length > 0 && photos.every(({ mediaAssetId }) => mediaAssetId !== null);

/** What the server stores of a known recipe. All that isn't sent stays as it is, also as another device has left it. */
export const toRecipeChanges = (
  start: RecipeDraft,
  draft: RecipeDraft,
  recipeId: string,
  unanswered?: object,
): RecipeUpsert => ({
  ...changedFields(toRecipeBody(start), toRecipeBody(draft), unanswered),
  recipeId,
});

export const toRecipeBody = (draft: RecipeDraft): RecipeUpsert => ({
  name: draft.name.trim(),
  description: draft.description.trim() || null,
  sourceUrl: draft.sourceUrl.trim() || null,
  servings: readAmount(draft.servings) || 1,
  cuisine: draft.cuisine.trim() || null,
  prepMinutes: readMinutes(draft.prepMinutes),
  cookMinutes: readMinutes(draft.cookMinutes),
  visibility: draft.isPublic ? 'PUBLIC' : 'PRIVATE',
  dietTags: [...draft.dietTags],
  ingredients: ingredientsToUpsert(draft.rows),
  mediaAssetIds: draft.photos.flatMap(({ mediaAssetId }) => mediaAssetId ?? []),
});

/** "45" and "45 min". */
function readMinutes(text: string): number | null {
  const minutes = Number.parseInt(text, 10);
  return minutes >= 0 ? minutes : null;
}
