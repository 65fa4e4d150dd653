import { defaultServing } from '@corvanta/shared/src/nutrition/defaultServing';
import type { FoodSnapshot } from '@corvanta/shared/src/nutrition/FoodSnapshot';
import { formatUnitQty } from '@corvanta/shared/src/nutrition/formatUnitQty';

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
  const inServing = (per100g: number | null | undefined) =>
    typeof per100g === 'number' ? formatUnitQty((per100g * grams) / 100) : '';
  const isKnown = typeof food.kcalPer100g === 'number';
  return {
    name: food.name ?? '',
    brand: food.brand ?? '',
    servingLabel: estimated ? '' : label,
    servingG: isKnown ? formatUnitQty(grams) : '',
    kcal: inServing(food.kcalPer100g),
    proteinG: inServing(food.proteinPer100g),
    carbG: inServing(food.carbPer100g),
    fatG: inServing(food.fatPer100g),
  };
}
