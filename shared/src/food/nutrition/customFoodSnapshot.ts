import type { CustomFood } from './CustomFood.ts';
import type { FoodSnapshot } from './FoodSnapshot.ts';
import { toFoodSnapshot } from './toFoodSnapshot.ts';

/** A food that somebody described, as a search or the meal tray takes it. */
export function customFoodSnapshot(food: CustomFood): FoodSnapshot {
  const { kcal = null, proteinG = null, carbG = null, fatG = null } = food.per100g ?? {};
  return toFoodSnapshot({
    customFoodId: food.customFoodId,
    name: food.name ?? '',
    brand: food.brand ?? null,
    gtin: food.gtin ?? null,
    servingSizeG: food.servingSizeG ?? null,
    servingLabel: food.servingLabel ?? null,
    kcalPer100g: kcal,
    proteinPer100g: proteinG,
    carbPer100g: carbG,
    fatPer100g: fatG,
    isCustom: true,
  });
}
