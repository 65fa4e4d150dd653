import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { toBarcodeDigits } from '@corvanta/shared/src/food/nutrition/toBarcodeDigits';
import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { PRODUCTS } from './products.table.ts';

/** A packaged food by the digits of its barcode. */
export function findProduct(code: string): FoodSnapshot | undefined {
  const product = PRODUCTS.find(([gtin]) => toBarcodeDigits(gtin) === toBarcodeDigits(code));
  return product && toProductFood(product);
}

export function toProductFood([
  gtin,
  name,
  brand,
  servingLabel,
  servingSizeG,
  [kcal, protein, carbs, fat, fiber, sugar, satfat, sodium],
]: (typeof PRODUCTS)[number]): FoodSnapshot {
  return toFoodSnapshot({
    gtin,
    name,
    brand,
    servingLabel,
    servingSizeG,
    kcalPer100g: kcal ?? null,
    proteinPer100g: protein ?? null,
    carbPer100g: carbs ?? null,
    fatPer100g: fat ?? null,
    fiberPer100g: fiber ?? null,
    sugarPer100g: sugar ?? null,
    saturatedFatPer100g: satfat ?? null,
    sodiumMgPer100g: sodium === undefined ? null : sodium * 1000,
  });
}
