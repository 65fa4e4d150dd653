/*
 * Holds the ingredients of one recipe and scales them to a number of servings. Each has its weight
 * in grams, from which the nutrition is worked out, and a separate amount for people to read; both
 * are multiplied by the same servings.
 */
import { scaleSnapshot } from '@corvanta/shared/src/food/nutrition/scaleSnapshot';

interface KitchenIngredient {
  name: string;
  kcalPer100g: number;
  proteinPer100g: number;
  carbPer100g: number;
  fatPer100g: number;
  /** For one serving. */
  quantityGrams: number;
  /**
   * Also for one serving, and never used for nutrition, so it has to be kept in step with the
   * grams by hand.
   */
  displayQuantity: number;
  displayUnit: string;
}

const ingredient = (
  name: string,
  [kcalPer100g, proteinPer100g, carbPer100g, fatPer100g]: [number, number, number, number],
  quantityGrams: number,
  displayQuantity: number,
  displayUnit: string,
): KitchenIngredient => ({
  name,
  kcalPer100g,
  proteinPer100g,
  carbPer100g,
  fatPer100g,
  quantityGrams,
  displayQuantity,
  displayUnit,
});

export const RECIPE_NAME = 'Sheet-Pan Salmon';

/**
 * The four numbers are kcal, protein, carbs and fat per 100 g. Names must differ, since the recipe
 * uses them as keys.
 */
const INGREDIENTS: readonly KitchenIngredient[] = [
  ingredient('Salmon fillet', [208, 20.42, 0, 13.42], 190, 1, ''),
  ingredient('Broccoli', [34, 2.82, 6.64, 0.37], 156, 156, 'g'),
  ingredient('Bell pepper', [31, 0.99, 6.03, 0.3], 60, 0.5, ''),
  ingredient('Olive oil', [884, 0, 0, 100], 13.5, 1, 'tbsp'),
  ingredient('Lemon juice', [22, 0.35, 6.9, 0.24], 15, 1, 'tbsp'),
];

/** What so many servings need, and what is in them. */
export const toKitchenLines = (servings: number) =>
  INGREDIENTS.map((one, ingredientIndex) => {
    // For two servings 13.5 g of oil become 27 g, shown as 2 tbsp.
    const quantityGrams = one.quantityGrams * servings;
    const { kcal, proteinG, carbG, fatG } = scaleSnapshot(one, quantityGrams);
    return {
      ingredientIndex,
      sourceName: one.name,
      name: one.name,
      quantityGrams,
      displayQuantity: one.displayQuantity * servings,
      displayUnit: one.displayUnit,
      nutrition: { kcal, proteinG, carbG, fatG },
    };
  });
