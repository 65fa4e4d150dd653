import type { MediaAsset } from '../../media/MediaAsset.ts';
import type { Recipe, RecipeIngredient, RecipeInstruction } from './Recipe.ts';
import type { IngredientRow } from './recipeRows.ts';
import { toIngredientRow } from './recipeRows.ts';

/** A recipe that the server proposes. It is nobody's until it is saved. */
export interface RecipePreview extends Pick<
  Recipe,
  'name' | 'description' | 'servings' | 'dietTags' | 'cuisine' | 'prepMinutes' | 'cookMinutes'
> {
  ingredients?: RecipeIngredient[];
  steps?: RecipeInstruction[];
}

/** A picture that the server has made of a dish, and keeps for the person who asked. */
export interface RecipePicture extends MediaAsset {
  /** The dish is cut out of its background. */
  isSticker?: boolean;
}

/** A step while it is corrected. */
export interface StepRow extends RecipeInstruction {
  key: string;
}

export const previewToIngredients = (
  { ingredients = [] }: RecipePreview,
  newKey: () => string,
): IngredientRow[] => ingredients.map((ingredient) => toIngredientRow(ingredient, newKey()));

export const previewToInstructions = ({ steps = [] }: RecipePreview, newKey: () => string): StepRow[] =>
  steps.map((step) => ({ ...step, key: newKey() }));

/** The steps as a recipe keeps them. An emptied one is gone. */
export const instructionsToUpsert = (rows: readonly StepRow[]): RecipeInstruction[] =>
  rows.flatMap(({ type, text, ingredientNames }) =>
    text.trim() ? { type, text: text.trim(), ...(ingredientNames && { ingredientNames }) } : [],
  );
