import { formatUnitQty } from '../nutrition/formatUnitQty.ts';
import type { FoodSnapshot } from '../nutrition/FoodSnapshot.ts';
import { parseServingCount } from '../nutrition/parseServingCount.ts';
import type { FoodUnit } from '../nutrition/MealLine.ts';
import type { RecipeIngredient } from './Recipe.ts';

/** An ingredient while its recipe is written. */
export interface IngredientRow extends RecipeIngredient {
  /** No other row of the form has it. */
  key: string;
  /** What was picked in the search. */
  food?: FoodSnapshot;
}

interface PickedAmount {
  food: FoodSnapshot;
  grams: number;
  quantity: number;
  unit: FoodUnit;
  servingLabel: string | null;
}

export const toIngredientRow = (
  { name, quantityGrams, ...rest }: Partial<RecipeIngredient>,
  key: string,
): IngredientRow => ({
  ...rest,
  key,
  name: name?.trim() || 'Ingredient',
  quantityGrams: quantityGrams ?? 0,
});

export function pickedIngredientRow(picked: PickedAmount, key: string): IngredientRow {
  const { food, grams, quantity, unit, servingLabel } = picked;
  // "2 × 1 slice" is told as 2 slices.
  const counted = unit === 'serving' ? parseServingCount(servingLabel, 1) : null;
  return {
    key,
    food,
    name: food.name,
    quantityGrams: grams,
    displayQuantity: quantity * (counted?.count ?? 1),
    displayUnit: counted?.unit ?? unit,
  };
}

/** The rows as a recipe keeps them. */
export const ingredientsToUpsert = (rows: readonly IngredientRow[]): RecipeIngredient[] =>
  rows.map((row) => {
    const { foodItemId, offFoodId, customFoodId } = row.food ?? row;
    return {
      name: row.name,
      quantityGrams: row.quantityGrams,
      displayQuantity: row.displayQuantity ?? null,
      displayUnit: row.displayUnit ?? null,
      foodItemId: foodItemId ?? null,
      offFoodId: offFoodId ?? null,
      customFoodId: customFoodId ?? null,
    };
  });

export interface ServingUnit {
  unit: string;
  gramsPerUnit: number;
}

/** The unit that a row's amount is told in, with what one of it weighs. */
export function initialServingState({ quantityGrams, displayQuantity, displayUnit }: RecipeIngredient): {
  quantity: number;
} & ServingUnit {
  return displayQuantity && displayQuantity > 0 && displayUnit && quantityGrams > 0
    ? { quantity: displayQuantity, unit: displayUnit, gramsPerUnit: quantityGrams / displayQuantity }
    : { quantity: Number(formatUnitQty(quantityGrams)), unit: 'g', gramsPerUnit: 1 };
}

/** What a row's amount can be counted in: its own unit, that of the food's serving, and grams. */
export function buildServingOptions(row: IngredientRow): ServingUnit[] {
  const { unit, gramsPerUnit } = initialServingState(row);
  const { servingLabel, servingSizeG } = row.food ?? {};
  const serving = servingSizeG ? parseServingCount(servingLabel, servingSizeG) : null;
  const options = new Map([[unit, gramsPerUnit]]);
  if (serving && !options.has(serving.unit)) options.set(serving.unit, serving.unitGrams);
  if (!options.has('g')) options.set('g', 1);
  return Array.from(options, ([name, grams]) => ({ unit: name, gramsPerUnit: grams }));
}
