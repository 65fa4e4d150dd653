import type { DiaryEntry, MacroSnapshot } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { entryNow, toOwnFoods } from '@corvanta/shared/src/food/nutrition/ownFoods';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { localCustomFood, upsertLocalDiaryEntry } from '#/db/nutrition/nutritionTables';
import { resyncLocalReminders } from '#/features/notifications/reminders/resyncLocalReminders';
import { newDiaryEntryId } from './storeDiaryEntry';

const COPIED = [
  'mealSlot',
  'foodItemId',
  'offFoodId',
  'customFoodId',
  'recipeId',
  'quantityGrams',
  'servingQuantity',
  'servingUnit',
  'macroSnapshot',
  'quickAddMacros',
  'note',
] as const;

/**
 * Copies entries to another day, at the same time of day. One's own foods are logged as they are now. Stops at the first failure and keeps what is copied, so
 * repeat it only for the rest.
 */
export async function copyDiaryEntriesToDate(entries: readonly DiaryEntry[], day: string): Promise<void> {
  const own = toOwnFoods(await localCustomFood.fetchWhere([]));
  for (const eaten of entries) {
    const entry = entryNow(eaten, own);
    const copy: DiaryEntry = {
      diaryEntryId: newDiaryEntryId(),
      entryDate: day,
      mealSlot: entry.mealSlot,
      loggedVia: 'COPY',
      loggedAt: sameTimeOn(day, entry.loggedAt).toISOString(),
    };
    const fields = COPIED.filter((field) => entry[field] !== undefined).map((field) => [field, entry[field]]);
    Object.assign(copy, Object.fromEntries(fields));
    if (copy.macroSnapshot) copy.macroSnapshot = withoutHealthRecord(copy.macroSnapshot);
    await upsertLocalDiaryEntry(copy);
  }
  if (entries.length > 0) void resyncLocalReminders('meal-logged');
}

function sameTimeOn(day: string, loggedAt: string | null | undefined): Date {
  const source = new Date(loggedAt ?? '');
  if (Number.isNaN(source.getTime())) return new Date();
  const moment = parseYmd(day);
  moment.setHours(source.getHours(), source.getMinutes(), source.getSeconds(), source.getMilliseconds());
  return moment;
}

/** The copy is no record of the phone's health platform, or the next import would take it for one. */
function withoutHealthRecord({
  healthSource: _source,
  healthSourceName: _sourceName,
  healthExternalId: _externalId,
  healthEndAt: _endAt,
  ...eaten
}: MacroSnapshot): MacroSnapshot {
  return eaten;
}
