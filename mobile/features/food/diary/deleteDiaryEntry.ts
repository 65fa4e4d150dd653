import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { deleteLocalDiaryEntry } from '#/db/nutrition/nutritionTables';
import { optional } from '#/db/optional';
import { resyncLocalReminders } from '#/features/notifications/reminders/resyncLocalReminders';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';

export async function deleteDiaryEntry({ diaryEntryId }: Pick<DiaryEntry, 'diaryEntryId'>): Promise<void> {
  if (!diaryEntryId) return;
  await deleteLocalDiaryEntry(diaryEntryId);
  void resyncLocalReminders('meal-logged');
  triggerBackgroundSync(optional.syncDatabase);
}
