import type { LoggedViaEnum } from '../../api/valueSets/loggedViaEnum.generated.ts';
import { foodKey } from './foodKey.ts';
import type { FoodSnapshot } from './FoodSnapshot.ts';
import type { FoodLineSpec, FoodUnit } from './MealLine.ts';

/** Grams of an ounce. */
export const OZ_G = 28.349523125;

/** A line of the meal tray for a food. Adding the same food in the same unit again adds to that line. */
export function foodLineSpec(
  food: FoodSnapshot,
  unit: FoodUnit,
  unitGrams: number,
  servingLabel: string | null = null,
  loggedVia: LoggedViaEnum = 'SEARCH',
): FoodLineSpec {
  return {
    kind: 'food',
    lineKey: `${foodKey(food)}|${unit}|${Math.round(unitGrams * 100) / 100}`,
    name: food.name,
    brand: food.brand,
    imageUrl: food.imageUrl,
    food,
    unit,
    servingGrams: unitGrams,
    servingLabel,
    loggedVia,
  };
}
