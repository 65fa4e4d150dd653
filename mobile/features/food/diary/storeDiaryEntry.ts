import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { localDiaryEntry } from '#/db/nutrition/nutritionTables';
import { resyncLocalReminders } from '#/features/notifications/reminders/resyncLocalReminders';
import { createUuidV4 } from '#/lib/ids/recordIds';

export { createUuidV4 as newDiaryEntryId };

/** Stores all of them or none. The reminder of a meal that was logged stays silent. */
export async function storeDiaryEntries(entries: readonly DiaryEntry[]): Promise<void> {
  const byId = new Map(entries.map((entry) => [entry.diaryEntryId, entry]));
  await localDiaryEntry.change([...byId.keys()], (stored, id) => {
    const entry = byId.get(id);
    return entry ? { ...stored, ...entry } : null;
  });
  void resyncLocalReminders('meal-logged');
}
