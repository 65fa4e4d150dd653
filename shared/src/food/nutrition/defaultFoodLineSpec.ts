import type { LoggedViaEnum } from '../../api/valueSets/loggedViaEnum.generated.ts';
import { defaultServing } from './defaultServing.ts';
import { foodLineSpec, OZ_G } from './foodLineSpec.ts';
import type { FoodSnapshot } from './FoodSnapshot.ts';
import type { FoodLineSpec, MealLineSpec } from './MealLine.ts';
import type { FoodServing } from './diary/RecentFood.ts';

/** A line of the meal tray for a food, as it was eaten last, or else in its own serving. */
export function defaultFoodLineSpec(
  food: FoodSnapshot,
  last: FoodServing | null,
  loggedVia: LoggedViaEnum,
): FoodLineSpec {
  if (!last || !(last.grams > 0)) {
    const { grams, label } = defaultServing(food);
    return foodLineSpec(food, 'serving', grams, label, loggedVia);
  }
  const { grams, unit, servingLabel } = last;
  if (unit === 'g') return foodLineSpec(food, 'g', grams, `${Math.round(grams)} g`, loggedVia);
  if (unit === 'oz') return startingAt(grams / OZ_G, foodLineSpec(food, 'oz', OZ_G, '1 oz', loggedVia));
  const count = last.quantity && last.quantity > 0 ? last.quantity : 1;
  const label = servingLabel ?? food.servingLabel;
  return startingAt(count, foodLineSpec(food, 'serving', grams / count, label, loggedVia));
}

const startingAt = (startCount: number, spec: FoodLineSpec): FoodLineSpec => ({ ...spec, startCount });

/** How many units a line begins with when it comes into the tray. */
export const lineStartCount = (spec: MealLineSpec) => spec.startCount ?? 1;
