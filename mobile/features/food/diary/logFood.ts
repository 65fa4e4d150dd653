import type { FoodSnapshot } from '@corvanta/shared/src/nutrition/FoodSnapshot';
import { type EatenFood, toFoodEntry } from '@corvanta/shared/src/nutrition/diary/toFoodEntry';
import { recordFoodUse } from '#/db/nutrition/recentFoods';
import { reporter } from '#/lib/reporting/reporter';
import { newDiaryEntryId, storeDiaryEntry } from './storeDiaryEntry';

type FoodOptions = Omit<EatenFood, 'diaryEntryId'> & { diaryEntryId?: string | undefined };

/**
 * Writes an amount of a food into the diary and gives the entry's id. Ask for a sync afterwards: a meal has many foods.
 */
export async function logFood(
  _creatorProfileId: string,
  userId: string | null,
  food: FoodSnapshot,
  { diaryEntryId = newDiaryEntryId(), ...eaten }: FoodOptions,
): Promise<string> {
  await storeDiaryEntry(toFoodEntry(food, { ...eaten, diaryEntryId }));
  if (userId) {
    const { date, grams, quantity = null, unit, servingLabel = null } = eaten;
    const serving = { grams, quantity, unit: unit ?? 'serving', servingLabel };
    // The meal is in the diary. Failing now would have people log it again.
    await recordFoodUse(userId, food, date.toISOString(), serving).catch((error: unknown) =>
      reporter.captureException(error, { tags: { place: 'recentFoods' } }),
    );
  }
  return diaryEntryId;
}
