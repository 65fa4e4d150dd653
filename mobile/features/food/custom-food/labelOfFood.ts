import { defaultServing } from '@corvanta/shared/src/food/nutrition/defaultServing';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { formatUnitQty } from '@corvanta/shared/src/food/nutrition/formatUnitQty';
import { roundTo } from '@corvanta/shared/src/units/numberText';

/** A label as it is typed. */
export interface TypedLabel {
  name: string;
  brand: string;
  servingLabel: string;
  servingG: string;
  kcal: string;
  proteinG: string;
  carbG: string;
  fatG: string;
}

/** What is known of a food, as its package would say it. */
export function labelOfFood(food: Partial<FoodSnapshot>): TypedLabel {
  const { grams, label, estimated } = defaultServing(food);
  // Labels name whole calories, and tenths of a gram.
  const inServing = (per100g: number | null | undefined, decimals = 1) =>
    typeof per100g === 'number' ? String(roundTo((per100g * grams) / 100, decimals)) : '';
  const isKnown = typeof food.kcalPer100g === 'number';
  return {
    name: food.name ?? '',
    brand: food.brand ?? '',
    servingLabel: estimated ? '' : label,
    servingG: isKnown ? formatUnitQty(grams) : '',
    kcal: inServing(food.kcalPer100g, 0),
    proteinG: inServing(food.proteinPer100g),
    carbG: inServing(food.carbPer100g),
    fatG: inServing(food.fatPer100g),
  };
}
