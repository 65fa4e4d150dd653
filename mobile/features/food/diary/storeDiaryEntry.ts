import type { DiaryEntry } from '@corvanta/shared/src/nutrition/DiaryEntry';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { upsertLocalDiaryEntry } from '#/db/nutrition/nutritionTables';
import { resyncLocalReminders } from '#/features/notifications/reminders/resyncLocalReminders';
import { createUuidV4 } from '#/lib/ids/recordIds';

export { createUuidV4 as newDiaryEntryId };

/** The day it counts for and the instant on it: a meal just after midnight belongs to the day that was chosen. */
export const atMoment = (date: Date) => ({ entryDate: toLocalYmd(date), loggedAt: date.toISOString() });

/** The reminder of a meal that was logged stays silent. */
export async function storeDiaryEntry(entry: DiaryEntry): Promise<string> {
  await upsertLocalDiaryEntry(entry);
  void resyncLocalReminders('meal-logged');
  return entry.diaryEntryId;
}
