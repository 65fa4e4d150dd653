import type { RecipeInstructionItemTypeEnum } from '../../api/valueSets/recipeInstructionItemTypeEnum.generated.ts';
import type { RecipeVisibilityEnum } from '../../api/valueSets/recipeVisibilityEnum.generated.ts';
import type { CreatorProfile } from '../../account/CreatorProfile.ts';
import type { MediaAsset } from '../../media/MediaAsset.ts';
import type { Macros } from '../nutrition/diary/DiaryEntry.ts';
import type { PerServing } from '../nutrition/recipeSubMacros.ts';

export interface Recipe {
  recipeId?: string;
  /** Its public name in links, once it can be shared. */
  slug?: string | null;
  name?: string;
  description?: string | null;
  sourceUrl?: string | null;
  /** What the amounts of its ingredients yield. */
  servings?: number;
  cuisine?: string | null;
  prepMinutes?: number | null;
  cookMinutes?: number | null;
  dietTags?: string[];
  /** "breakfast", "lunch", "dinner" or "snack". */
  mealSlots?: string[];
  visibility?: RecipeVisibilityEnum;
  ingredients?: RecipeIngredient[];
  instructions?: RecipeInstruction[];
  /** The first one stands for it. */
  mediaAssets?: MediaAsset[];
  /** The first picture is a dish cut out of its background. */
  isStickerImage?: boolean;
  perServingNutrition?: (Macros & PerServing) | null;
  /** What follows from its ingredients. */
  rolledAllergens?: string[] | null;
  rolledDietFlags?: string[] | null;
  creatorProfileId?: string | null;
  creatorProfile?: Pick<CreatorProfile, 'userName' | 'displayName' | 'profilePhoto'> | null;
  authorName?: string | null;
  /** Whose recipe a copy began as. */
  originalAuthorName?: string | null;
  /** The recipe that it is a copy of. */
  originalRecipeId?: string | null;
  /** A copy with other ingredients or servings than its original: another dish. */
  isChangedCopy?: boolean;
  /** Of 10. */
  ratingAverage?: number | null;
  ratingCount?: number | null;
  createdAt?: string;
  updatedAt?: string;
}

export interface RecipeIngredient {
  name: string;
  /** Of the recipe's whole yield. */
  quantityGrams: number;
  /** The amount as it was given, such as 2 "cup". */
  displayQuantity?: number | null;
  displayUnit?: string | null;
  /** All null for a food that was only typed. */
  foodItemId?: string | null;
  offFoodId?: string | null;
  customFoodId?: string | null;
  /** What the server knows of the whole amount; null for a food that nobody knows. */
  macros?: Macros | null;
}

export interface RecipeInstruction {
  type: RecipeInstructionItemTypeEnum;
  text: string;
  /** The names of the ingredients that the step uses. */
  ingredientNames?: string[];
}

/** What the server says to the wish for a new picture. */
export interface QueuedPhoto {
  queued?: boolean;
}

/** A recipe as its writer sends it: what is absent stays as it was. */
export interface RecipeUpsert {
  /** Absent for a new one. */
  recipeId?: string;
  name?: string;
  description?: string | null;
  sourceUrl?: string | null;
  servings?: number;
  ingredients?: RecipeIngredient[];
  instructions?: RecipeInstruction[];
  visibility?: RecipeVisibilityEnum;
  dietTags?: string[];
  cuisine?: string | null;
  prepMinutes?: number | null;
  cookMinutes?: number | null;
  /** The first one stands for it. */
  mediaAssetIds?: string[];
  isStickerImage?: boolean;
}
