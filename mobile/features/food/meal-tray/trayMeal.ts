import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { defaultMealSlotNow } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { parseYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';

export interface Meal {
  mealSlot: MealSlotEnum;
  /** When it was eaten. */
  date: Date;
}

/**
 * The meal that a tray is logged into. A tray without a day belongs to that of its time: what was eaten before midnight
 * may be logged after it.
 */
export function trayMeal(ctx: TrayContext | null, now: Date): Meal {
  const eaten = new Date(ctx?.loggedAt ?? now);
  const date = Number.isNaN(eaten.getTime()) ? new Date(now) : eaten;
  if (ctx?.date) {
    const day = parseYmd(ctx.date);
    date.setFullYear(day.getFullYear(), day.getMonth(), day.getDate());
  }
  return { mealSlot: ctx?.mealSlot ?? defaultMealSlotNow(date), date };
}

export const toContext = ({ mealSlot, date }: Meal): TrayContext => ({
  mealSlot,
  date: toLocalYmd(date),
  loggedAt: date.toISOString(),
});
