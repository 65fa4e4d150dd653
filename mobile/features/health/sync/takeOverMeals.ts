import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { isAlike } from '@corvanta/shared/src/utils/isAlike';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { parseRecord } from '@corvanta/shared/src/utils/toRecord';
import { localDiaryEntry } from '#/db/nutrition/nutritionTables';
import { where } from '#/db/record/clauses';
import { keyForUser } from '#/lib/stores/deviceItems';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { requireHealthOwner } from '../access/healthOwner';

const keyOf = (creatorProfileId: string) => keyForUser('cv-health-read-meals', creatorProfileId);

/**
 * Brings the diary into step with all meals that other apps have logged since an instant. What those apps correct or
 * delete later follows them, unless somebody has changed or deleted it here.
 */
export async function takeOverMeals(
  creatorProfileId: string,
  entries: readonly DiaryEntry[],
  since: string,
): Promise<void> {
  const key = keyOf(creatorProfileId);
  // What this device has read the last time. Other devices know other meals.
  const known = parseRecord(await keyValueStore.get(key)) as Record<string, DiaryEntry>;
  const read = new Map(
    entries.map((entry) => [entry.diaryEntryId, onSameDay(known[entry.diaryEntryId], entry)]),
  );
  const missing = Object.values(known).filter(
    ({ diaryEntryId, loggedAt }) => !read.has(diaryEntryId) && (loggedAt ?? '') >= since,
  );
  // A platform that holds none of them was emptied or set up anew, and people still ate.
  const isEmptied = missing.length > 1 && !Object.keys(known).some((id) => read.has(id));
  const gone: string[] = [];
  // The same app on another phone of the person, or on the one before this, has logged the same meals.
  const twins = new Set(
    (await localDiaryEntry.fetchWhere([where('entry_date', '>=', toLocalYmd(new Date(since)))]))
      .filter(({ diaryEntryId }) => !read.has(diaryEntryId) && (isEmptied || !known[diaryEntryId]))
      .map(mealOf),
  );

  requireHealthOwner(creatorProfileId);
  const asked = [...read.keys(), ...missing.map(({ diaryEntryId }) => diaryEntryId)];
  await localDiaryEntry.change(asked, (stored, id, isDeleted) => {
    const [before, now] = [known[id], read.get(id)];
    if (!stored) return now && !before && !twins.has(mealOf(now)) ? now : null;
    if (isDeleted || !before || isAlike(before, now) || !isUntouched(stored, before)) return null;
    if (!now && !isEmptied) gone.push(id);
    return now ? { ...stored, ...now } : null;
  });
  for (const id of gone) await localDiaryEntry.softDelete(id);
  await keyValueStore.set(key, JSON.stringify(Object.fromEntries(read)));
}

const mealOf = ({ loggedAt, macroSnapshot }: DiaryEntry) =>
  JSON.stringify([macroSnapshot?.healthSourceName, loggedAt, macroSnapshot?.name]);

/** Whoever travels has eaten on the same day as before. */
const onSameDay = (before: DiaryEntry | undefined, now: DiaryEntry): DiaryEntry =>
  before && before.loggedAt === now.loggedAt
    ? { ...now, entryDate: before.entryDate, mealSlot: before.mealSlot }
    : now;

/** The server may have added estimates to it. */
const isUntouched = (stored: DiaryEntry, before: DiaryEntry) =>
  isAlike(stored, {
    ...stored,
    ...before,
    macroSnapshot: { ...stored.macroSnapshot, ...before.macroSnapshot },
  });
