/*
 * Holds the foods of the tray and turns each, with a quantity, into the meal line that the calorie
 * sum works on. A short helper fills in the full snapshot, and toTrayLine sets its own id and
 * quantity last, so they win over those of the spread spec.
 */
import { foodLineSpec } from '@corvanta/shared/src/food/nutrition/foodLineSpec';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import type { MealLine } from '@corvanta/shared/src/food/nutrition/MealLine';

interface TrayFood {
  name: string;
  servingLabel: string;
  servingGrams: number;
  /** With what it has in 100 g. */
  snapshot: FoodSnapshot;
  /** Servings that are in the tray at first. */
  quantity: number;
}

/**
 * The order within the last tuple is kcal, protein, carbs, fat. All are plain numbers, so the
 * compiler won't notice a swap. What the table doesn't know is null, not 0.
 */
const food = (
  name: string,
  [servingLabel, servingGrams]: [label: string, grams: number],
  [kcalPer100g, proteinPer100g, carbPer100g, fatPer100g]: [number, number, number, number],
  quantity = 0,
): TrayFood => ({
  name,
  servingLabel,
  servingGrams,
  quantity,
  snapshot: {
    foodItemId: null,
    offFoodId: null,
    customFoodId: null,
    name,
    brand: null,
    imageUrl: null,
    gtin: null,
    servingSizeG: servingGrams,
    servingLabel,
    kcalPer100g,
    proteinPer100g,
    carbPer100g,
    fatPer100g,
    fiberPer100g: null,
    sugarPer100g: null,
    saturatedFatPer100g: null,
    sodiumMgPer100g: null,
    kcalPerServing: null,
    dietBadges: [],
    isCustom: false,
  },
});

/**
 * The position is a food's identity: quantities are matched by it, and it ends up in the line's
 * id, such as a15-tray-2 for the oats.
 */
export const TRAY_FOODS: readonly TrayFood[] = [
  food('Greek yogurt', ['1 pot', 170], [59, 10.19, 3.6, 0.39], 1),
  food('Banana', ['1 medium', 118], [89, 1.09, 22.84, 0.33], 1),
  food('Rolled oats', ['half a cup', 40], [379, 13.15, 67.7, 6.52]),
  food('Almonds', ['a handful', 28], [579, 21.15, 21.55, 49.93], 0.5),
  food('Boiled egg', ['1 large', 50], [155, 12.58, 1.12, 10.61]),
];

/** What the tray holds of a food, in the form that the app's own tray has. */
export const toTrayLine = (
  { snapshot, servingGrams, servingLabel }: TrayFood,
  index: number,
  quantity: number,
): MealLine => ({
  ...foodLineSpec(snapshot, 'serving', servingGrams, servingLabel),
  id: `a15-tray-${index}`,
  quantity,
});
