import type { FoodSnapshot } from './FoodSnapshot.ts';

/** What the app keeps of a food that a search, a scan or the server found. */
export const toFoodSnapshot = (food: Partial<FoodSnapshot>): FoodSnapshot => ({
  foodItemId: food.foodItemId ?? null,
  offFoodId: food.offFoodId ?? null,
  customFoodId: food.customFoodId ?? null,
  name: food.name ?? '',
  brand: food.brand ?? null,
  imageUrl: food.imageUrl ?? null,
  gtin: food.gtin ?? null,
  servingSizeG: food.servingSizeG ?? null,
  servingLabel: food.servingLabel ?? null,
  kcalPer100g: food.kcalPer100g ?? null,
  proteinPer100g: food.proteinPer100g ?? null,
  carbPer100g: food.carbPer100g ?? null,
  fatPer100g: food.fatPer100g ?? null,
  fiberPer100g: food.fiberPer100g ?? null,
  sugarPer100g: food.sugarPer100g ?? null,
  saturatedFatPer100g: food.saturatedFatPer100g ?? null,
  sodiumMgPer100g: food.sodiumMgPer100g ?? null,
  kcalPerServing: food.kcalPerServing ?? null,
  dietBadges: food.dietBadges ?? [],
  isCustom: food.isCustom ?? false,
});
