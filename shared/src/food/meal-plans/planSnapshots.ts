/*
 * Makes the copies of recipes and foods that a plan keeps, and turns a food's copy back into a
 * food. The key functions decide which copies count as the same thing, since a library holds one
 * snapshot for each key. Absent values become null, an empty list or a default, so a copy has the
 * same fields whatever its source lacked. A recipe counts as stale only when both dates can be
 * read and the newer one is later, because a comparison with NaN is false.
 */
import { getMediaAssetImageUrl } from '../../media/mediaAssetImage.ts';
import type { Recipe } from '../meals/Recipe.ts';
import type { FoodSnapshot } from '../nutrition/FoodSnapshot.ts';
import { per100gFields } from '../nutrition/per100gFields.ts';
import type { PlanFoodSnapshot, PlanRecipeSnapshot } from './MealPlanDocument.ts';
import { newLocalSnapshotKey } from './newMealPlanId.ts';

const IMAGE_WIDTH = 640;

/**
 * Blank text counts as absent: "  " gives null, so the fallbacks that use ?? pass over it.
 */
const textOf = (value: string | null | undefined) => value?.trim() || null;

type RecipeIdentity = Pick<
  Recipe,
  'originalRecipeId' | 'isChangedCopy' | 'recipeId' | 'slug' | 'creatorProfileId'
>;

/** A copy of a recipe has the key of what it was copied from, as long as it is the same dish. */
export function recipeSnapshotKey(recipe: RecipeIdentity): string {
  // A changed copy goes by its own id, or it would share an entry with the dish it no longer is.
  // With original "A1" and own id "B2", an unchanged copy gets "r:a1" and a changed one "r:b2".
  const originalId = recipe.isChangedCopy ? null : textOf(recipe.originalRecipeId);
  const id = originalId ?? textOf(recipe.recipeId);
  if (id) return `r:${id.toLowerCase()}`;
  // The slug counts only when there is no id. Without either, nothing in the recipe identifies it,
  // and the key comes from newLocalSnapshotKey.
  const slug = textOf(recipe.slug);
  if (!slug) return newLocalSnapshotKey();
  // The author is part of the key, so that equal slugs of two authors stay apart. Slug "Soup"
  // without an author gives "r:slug:public:soup".
  const author = textOf(recipe.creatorProfileId) ?? 'public';
  return `r:slug:${author.toLowerCase()}:${slug.toLowerCase()}`;
}

type FoodIdentity = Pick<
  FoodSnapshot,
  'customFoodId' | 'foodItemId' | 'offFoodId' | 'gtin' | 'name' | 'brand'
>;

export function foodSnapshotKey(food: FoodIdentity): string {
  // The order is the priority: a food with both a custom id and an item id gets the "c:" key. The
  // letter keeps equal ids of different kinds apart. Changing either would give foods other keys
  // than those that stored items refer to.
  const ids = [
    ['c', textOf(food.customFoodId)],
    ['i', textOf(food.foodItemId)],
    ['o', textOf(food.offFoodId)],
  ] as const;
  for (const [kind, id] of ids) if (id) return `${kind}:${id.toLowerCase()}`;
  const gtin = textOf(food.gtin);
  // The last resort is name and brand, in lower case: "Oat Milk " by "Farm" gives "n:oat
  // milk|farm", and without a brand "n:oat milk|". Foods without ids that agree in both share one
  // key.
  return gtin
    ? `g:${gtin}`
    : `n:${food.name.trim().toLowerCase()}|${(textOf(food.brand) ?? '').toLowerCase()}`;
}

/** What a plan keeps of a recipe. */
export const snapshotRecipe = (
  recipe: Recipe,
  { capturedAt = new Date().toISOString(), imageWidth = IMAGE_WIDTH } = {},
): PlanRecipeSnapshot => ({
  key: recipeSnapshotKey(recipe),
  recipeId: textOf(recipe.recipeId),
  canonicalRecipeId: textOf(recipe.originalRecipeId) ?? textOf(recipe.recipeId),
  slug: textOf(recipe.slug),
  creatorProfileId: textOf(recipe.creatorProfileId),
  authorName: textOf(recipe.authorName) ?? textOf(recipe.originalAuthorName),
  name: textOf(recipe.name) ?? 'Recipe',
  description: textOf(recipe.description),
  imageUrl: getMediaAssetImageUrl(recipe.mediaAssets?.[0], imageWidth),
  isStickerImage: recipe.isStickerImage ?? false,
  prepMinutes: recipe.prepMinutes ?? null,
  cookMinutes: recipe.cookMinutes ?? null,
  cuisine: textOf(recipe.cuisine),
  dietTags: recipe.dietTags ?? [],
  mealSlots: recipe.mealSlots ?? [],
  allergens: recipe.rolledAllergens ?? null,
  dietFlags: recipe.rolledDietFlags ?? null,
  baseServings: recipe.servings && recipe.servings > 0 ? recipe.servings : 1,
  perServing: recipe.perServingNutrition ?? null,
  ingredients: recipe.ingredients ?? [],
  instructions: recipe.instructions ?? [],
  capturedAt,
  sourceUpdatedAt: textOf(recipe.updatedAt),
});

/** What a plan keeps of a food. */
export const snapshotFood = (
  food: FoodSnapshot,
  { capturedAt = new Date().toISOString() } = {},
): PlanFoodSnapshot => ({
  key: foodSnapshotKey(food),
  foodItemId: textOf(food.foodItemId),
  offFoodId: textOf(food.offFoodId),
  customFoodId: textOf(food.customFoodId),
  gtin: textOf(food.gtin),
  name: textOf(food.name) ?? 'Food',
  brand: textOf(food.brand),
  imageUrl: textOf(food.imageUrl),
  servingSizeG: food.servingSizeG && food.servingSizeG > 0 ? food.servingSizeG : null,
  servingLabel: textOf(food.servingLabel),
  per100g: {
    kcal: food.kcalPer100g,
    proteinG: food.proteinPer100g,
    carbG: food.carbPer100g,
    fatG: food.fatPer100g,
    fiberG: food.fiberPer100g,
    sugarG: food.sugarPer100g,
    saturatedFatG: food.saturatedFatPer100g,
    sodiumMg: food.sodiumMgPer100g,
  },
  dietBadges: food.dietBadges,
  isCustom: food.isCustom,
  capturedAt,
});

/** The food again, as the diary takes it. */
export const foodFromSnapshot = ({ per100g, ...food }: PlanFoodSnapshot): FoodSnapshot => ({
  foodItemId: food.foodItemId,
  offFoodId: food.offFoodId,
  customFoodId: food.customFoodId,
  gtin: food.gtin,
  name: food.name,
  brand: food.brand,
  imageUrl: food.imageUrl,
  servingSizeG: food.servingSizeG,
  servingLabel: food.servingLabel,
  ...per100gFields((nutrient) => per100g[nutrient] ?? null),
  kcalPerServing: null,
  dietBadges: food.dietBadges,
  isCustom: food.isCustom,
});

/** Whether the recipe has changed since. */
export const snapshotIsStale = (
  { sourceUpdatedAt }: Pick<PlanRecipeSnapshot, 'sourceUpdatedAt'>,
  updatedAt: string | null | undefined,
): boolean => Date.parse(updatedAt ?? '') > Date.parse(sourceUpdatedAt ?? '');
