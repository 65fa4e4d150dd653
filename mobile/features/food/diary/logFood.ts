import type { LoggedViaEnum } from '@corvanta/shared/src/api/valueSets/loggedViaEnum.generated';
import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import { capitalizeFoodLabel } from '@corvanta/shared/src/nutrition/capitalizeFoodLabel';
import { diaryServingUnit } from '@corvanta/shared/src/nutrition/diaryServingUnit';
import type { FoodSnapshot } from '@corvanta/shared/src/nutrition/FoodSnapshot';
import { scaleSnapshot } from '@corvanta/shared/src/nutrition/scaleSnapshot';
import { recordFoodUse } from '#/db/nutrition/recentFoods';
import { reporter } from '#/lib/reporting/reporter';
import { atMoment, newDiaryEntryId, storeDiaryEntry } from './storeDiaryEntry';

interface FoodOptions {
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
  diaryEntryId?: string | undefined;
}

/**
 * Writes an amount of a food into the diary and gives the entry's id. Ask for a sync afterwards: a meal has many foods.
 */
export async function logFood(
  _creatorProfileId: string,
  userId: string | null,
  food: FoodSnapshot,
  { date, mealSlot, grams, quantity = null, unit, servingLabel = null, ...options }: FoodOptions,
): Promise<string> {
  const { entryDate, loggedAt } = atMoment(date);
  const diaryEntryId = await storeDiaryEntry({
    diaryEntryId: options.diaryEntryId ?? newDiaryEntryId(),
    entryDate,
    mealSlot,
    foodItemId: food.foodItemId,
    offFoodId: food.offFoodId,
    customFoodId: food.customFoodId,
    quantityGrams: grams,
    servingQuantity: quantity,
    servingUnit: diaryServingUnit(unit, servingLabel),
    macroSnapshot: {
      name: capitalizeFoodLabel(food.name),
      brand: food.brand,
      ...scaleSnapshot(food, grams),
    },
    loggedVia: options.loggedVia ?? 'SEARCH',
    loggedAt,
    note: options.note ?? null,
  });
  if (userId) {
    const serving = { grams, quantity, unit: unit ?? 'serving', servingLabel };
    // The meal is in the diary. Failing now would have people log it again.
    await recordFoodUse(userId, food, loggedAt, serving).catch((error: unknown) =>
      reporter.captureException(error, { tags: { place: 'recentFoods' } }),
    );
  }
  return diaryEntryId;
}
