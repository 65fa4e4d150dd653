import type { FoodLineSpec, MealLine } from '@corvanta/shared/src/nutrition/MealLine';
import { numberText } from '@corvanta/shared/src/units/numberText';

/** A quantity as people read it: "2", "1.5", "0.33". */
export const formatUnitQty = (quantity: number) =>
  numberText(quantity, { minimumFractionDigits: 0, maximumFractionDigits: 2, useGrouping: true });

/** The calories of a whole line. */
export function itemKcal(line: MealLine): number {
  if (line.kind !== 'food') return line.perUnit.kcal * line.quantity;
  return ((line.food.kcalPer100g ?? 0) * gramsOf(line)) / 100;
}

export const gramsOf = ({ servingGrams, quantity }: FoodLineSpec & { quantity: number }) =>
  servingGrams * quantity;
