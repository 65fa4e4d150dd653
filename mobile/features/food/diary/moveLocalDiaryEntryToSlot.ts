import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { localDiaryEntry } from '#/db/nutrition/nutritionTables';
import { resyncLocalReminders } from '#/features/notifications/reminders/resyncLocalReminders';

/** Moves an entry to another meal of its day. All else stays as it is stored, which a screen may not know yet. */
export async function moveLocalDiaryEntryToSlot(
  { diaryEntryId, mealSlot: current }: Pick<DiaryEntry, 'diaryEntryId' | 'mealSlot'>,
  mealSlot: MealSlotEnum,
): Promise<void> {
  if (!diaryEntryId || current === mealSlot) return;
  await localDiaryEntry.change([diaryEntryId], (stored) => stored && { ...stored, mealSlot });
  void resyncLocalReminders('meal-logged');
}
