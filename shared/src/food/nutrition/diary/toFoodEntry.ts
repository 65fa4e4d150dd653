import type { LoggedViaEnum } from '../../../api/valueSets/loggedViaEnum.generated.ts';
import type { MealSlotEnum } from '../../../api/valueSets/mealSlotEnum.generated.ts';
import { toLocalYmd } from '../../../utils/localDay.ts';
import { capitalizeFoodLabel } from '../capitalizeFoodLabel.ts';
import type { DiaryEntry } from './DiaryEntry.ts';
import { diaryServingUnit } from '../diaryServingUnit.ts';
import type { FoodSnapshot } from '../FoodSnapshot.ts';
import { scaleSnapshot } from '../scaleSnapshot.ts';

export interface EatenFood {
  diaryEntryId: string;
  /** When it was eaten. */
  date: Date;
  mealSlot: MealSlotEnum;
  grams: number;
  /** The amount as it was entered: 2 "serving", 150 "g". */
  quantity?: number | null | undefined;
  unit?: string | null | undefined;
  servingLabel?: string | null | undefined;
  loggedVia?: LoggedViaEnum | undefined;
  note?: string | null | undefined;
}

/** An amount of a food as the diary keeps it, with the nutrients that it has now. */
export const toFoodEntry = (food: FoodSnapshot, eaten: EatenFood): DiaryEntry => ({
  diaryEntryId: eaten.diaryEntryId,
  ...atMoment(eaten.date),
  mealSlot: eaten.mealSlot,
  foodItemId: food.foodItemId,
  offFoodId: food.offFoodId,
  customFoodId: food.customFoodId,
  quantityGrams: eaten.grams,
  servingQuantity: eaten.quantity ?? null,
  servingUnit: diaryServingUnit(eaten.unit, eaten.servingLabel),
  macroSnapshot: {
    name: capitalizeFoodLabel(food.name),
    brand: food.brand,
    ...scaleSnapshot(food, eaten.grams),
  },
  loggedVia: eaten.loggedVia ?? 'SEARCH',
  note: eaten.note ?? null,
});

/** The day that an entry counts for, and the instant on it. */
export const atMoment = (date: Date) => ({ entryDate: toLocalYmd(date), loggedAt: date.toISOString() });
