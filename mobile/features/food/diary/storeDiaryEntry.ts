import type { DiaryEntry } from '@corvanta/shared/src/nutrition/DiaryEntry';
import { upsertLocalDiaryEntry } from '#/db/nutrition/nutritionTables';
import { resyncLocalReminders } from '#/features/notifications/reminders/resyncLocalReminders';
import { createUuidV4 } from '#/lib/ids/recordIds';

export { createUuidV4 as newDiaryEntryId };

/** The reminder of a meal that was logged stays silent. */
export async function storeDiaryEntry(entry: DiaryEntry): Promise<string> {
  await upsertLocalDiaryEntry(entry);
  void resyncLocalReminders('meal-logged');
  return entry.diaryEntryId;
}
