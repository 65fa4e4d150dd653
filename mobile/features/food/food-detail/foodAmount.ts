import type { LoggedViaEnum } from '@corvanta/shared/src/api/valueSets/loggedViaEnum.generated';
import { defaultServing } from '@corvanta/shared/src/food/nutrition/defaultServing';
import { foodLineSpec, OZ_G } from '@corvanta/shared/src/food/nutrition/foodLineSpec';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { formatUnitQty } from '@corvanta/shared/src/food/nutrition/formatUnitQty';
import type { FoodLineSpec, FoodUnit } from '@corvanta/shared/src/food/nutrition/MealLine';
import { parseServingCount } from '@corvanta/shared/src/food/nutrition/parseServingCount';
import type { FoodServing } from '@corvanta/shared/src/food/nutrition/diary/RecentFood';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { readAmount } from '@corvanta/shared/src/units/readAmount';
import { stepQuantity } from './stepQuantity';

/** How much of a food, as it is being chosen. */
export interface FoodAmount {
  unit: FoodUnit;
  /** The quantity as it is typed. */
  text: string;
  /** One serving. It counts only while the unit is a serving. */
  servingGrams: number;
  servingLabel: string | null;
}

/** A size in which a food is offered. */
export interface ServingSize {
  label: string;
  grams: number;
}

/** What a picked food is handed on as: to the meal tray, a recipe or a meal plan. */
export interface FoodSelection {
  food: FoodSnapshot;
  grams: number;
  quantity: number;
  unit: FoodUnit;
  servingLabel: string | null;
}

export const quantityOf = ({ text }: FoodAmount) => readAmount(text) ?? 0;

export const gramsOfAmount = (amount: FoodAmount) => quantityOf(amount) * unitGrams(amount);

const unitGrams = ({ unit, servingGrams }: FoodAmount) =>
  unit === 'serving' ? servingGrams : unit === 'oz' ? OZ_G : 1;

const WEIGHTS = new Set(['g', 'ml']);

/** "2 slices" of 56 g are two slices of 28 g, so that people can take one more. */
export function withServing(amount: FoodAmount, { label, grams }: ServingSize, times = 1): FoodAmount {
  const told = parseServingCount(label, grams);
  // Nobody counts "45 g" by the gram: it is one serving.
  const counted = told && WEIGHTS.has(told.unit) ? null : told;
  return {
    ...amount,
    unit: 'serving',
    servingGrams: counted?.unitGrams ?? grams,
    servingLabel: counted ? `1 ${counted.unit}` : label,
    text: formatUnitQty((counted?.count ?? 1) * times),
  };
}

export const isServingChosen = (amount: FoodAmount, { grams }: ServingSize) =>
  amount.unit === 'serving' && Math.abs(grams - gramsOfAmount(amount)) < 0.5;

/** A food's own serving, or 100 g of one that names none. */
export function startAmount(food: FoodSnapshot): FoodAmount {
  const { grams, label, estimated } = defaultServing(food);
  const amount = { unit: 'g', text: formatUnitQty(grams), servingGrams: grams, servingLabel: label } as const;
  return estimated ? amount : withServing(amount, { label, grams });
}

/** As much as was eaten last time, in the same unit. */
export function lastAmount(food: FoodSnapshot, last: FoodServing | null): FoodAmount | null {
  if (!last || !(last.grams > 0)) return null;
  const start = startAmount(food);
  const quantity = last.quantity && last.quantity > 0 ? last.quantity : null;
  if (last.unit === 'g')
    return { ...start, unit: 'g', text: formatUnitQty(quantity ?? Math.round(last.grams)) };
  if (last.unit === 'oz') {
    return { ...start, unit: 'oz', text: formatUnitQty(quantity ?? roundTo(last.grams / OZ_G, 1)) };
  }
  const times = quantity ?? 1;
  const label = last.servingLabel ?? food.servingLabel;
  if (label) return withServing(start, { label, grams: last.grams / times }, times);
  return {
    unit: 'serving',
    text: formatUnitQty(times),
    servingGrams: last.grams / times,
    servingLabel: null,
  };
}

/** Counts the same weight in another unit. */
export function inUnit(amount: FoodAmount, unit: FoodUnit): FoodAmount {
  const quantity = gramsOfAmount(amount) / unitGrams({ ...amount, unit });
  return { ...amount, unit, text: formatUnitQty(unit === 'g' ? Math.round(quantity) : roundTo(quantity, 1)) };
}

export const stepAmount = (amount: FoodAmount, direction: 1 | -1): FoodAmount => ({
  ...amount,
  text: formatUnitQty(stepQuantity(quantityOf(amount), amount.unit, direction)),
});

export const toSelection = (food: FoodSnapshot, amount: FoodAmount): FoodSelection => ({
  food,
  grams: gramsOfAmount(amount),
  quantity: quantityOf(amount),
  unit: amount.unit,
  servingLabel: amount.unit === 'serving' ? amount.servingLabel : null,
});

/** A picked food as a line of the meal tray, and how many units of it. Grams and ounces are one portion. */
export function toTrayLine(
  { food, grams, quantity, unit, servingLabel }: FoodSelection,
  loggedVia?: LoggedViaEnum,
): { spec: FoodLineSpec; count: number } {
  if (unit !== 'serving') {
    return { spec: foodLineSpec(food, unit, grams, `${Math.round(grams)} g`, loggedVia), count: 1 };
  }
  return { spec: foodLineSpec(food, unit, grams / quantity, servingLabel, loggedVia), count: quantity };
}
