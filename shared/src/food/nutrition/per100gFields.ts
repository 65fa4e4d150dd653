import type { FoodSnapshot } from './FoodSnapshot.ts';
import type { NutrientKey } from './nutrients.ts';

type Per100gField = Extract<keyof FoodSnapshot, `${string}Per100g`>;

/** A food's fields for what is in 100 g of it. */
export const per100gFields = (
  amountOf: (nutrient: NutrientKey) => number | null,
): Pick<FoodSnapshot, Per100gField> => ({
  kcalPer100g: amountOf('kcal'),
  proteinPer100g: amountOf('proteinG'),
  carbPer100g: amountOf('carbG'),
  fatPer100g: amountOf('fatG'),
  fiberPer100g: amountOf('fiberG'),
  sugarPer100g: amountOf('sugarG'),
  saturatedFatPer100g: amountOf('saturatedFatG'),
  sodiumMgPer100g: amountOf('sodiumMg'),
});
