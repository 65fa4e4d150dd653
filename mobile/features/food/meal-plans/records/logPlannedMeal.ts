import type { MealPlanDocument, MealPlanMeal } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { selectedOption } from '@corvanta/shared/src/food/meal-plans/mealTexts';
import { plannedLines } from '@corvanta/shared/src/food/meal-plans/plannedLines';
import { itemGrams } from '@corvanta/shared/src/food/meal-plans/planTotals';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { writeQueuedLines } from '../../meal-tray/writeQueuedLines';

/** A food whose serving nobody has weighed. It would be logged as nothing. */
export const itemWithoutAmount = ({ library }: Pick<MealPlanDocument, 'library'>, meal: MealPlanMeal) =>
  selectedOption(meal).items.find((item) => item.kind === 'FOOD' && itemGrams(item, library) === null);

/** Puts a planned meal into the diary of a day. Resolves to what the meal then knows of it. */
export async function logPlannedMeal(
  userId: string | null,
  plan: Pick<MealPlanDocument, 'mealPlanId' | 'library'>,
  meal: MealPlanMeal,
  at: Date,
): Promise<NonNullable<MealPlanMeal['logged']>> {
  const day = toLocalYmd(at);
  const lines = plannedLines(plan, meal, day);
  await writeQueuedLines(
    userId,
    lines.map((line, index) => ({
      line,
      target: { diaryEntryId: line.id, mealSlot: meal.slot, date: new Date(at.getTime() + index) },
    })),
  );
  return {
    loggedAt: new Date().toISOString(),
    date: day,
    diaryEntryIds: lines.map(({ id }) => id),
  };
}
