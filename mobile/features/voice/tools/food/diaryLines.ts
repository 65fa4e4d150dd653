import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { PlannedLine } from '@corvanta/shared/src/voice/food/stagePlans';
import { localDiaryEntry } from '#/db/nutrition/nutritionTables';
import { where } from '#/db/record/clauses';
import { deleteDiaryEntry } from '#/features/food/diary/deleteDiaryEntry';
import { trayMeal } from '#/features/food/meal-tray/trayMeal';
import { writeQueuedLines } from '#/features/food/meal-tray/writeQueuedLines';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';
import { createUuidV4 } from '#/lib/ids/recordIds';

/** The meal of the diary that spoken foods go into. */
export interface FoodTarget {
  userId: string;
  /** YYYY-MM-DD. */
  date: string;
  mealSlot: MealSlotEnum;
}

/** A line, and the diary's entry that holds it. */
export interface DiaryLine extends PlannedLine {
  diaryEntryId: string;
}

export const toDiaryLine = (line: PlannedLine): DiaryLine => ({ ...line, diaryEntryId: createUuidV4() });

/** Writes all of them or none. An entry that is there already is changed. */
export async function writeDiaryLines(lines: readonly DiaryLine[], { userId, date, mealSlot }: FoodTarget) {
  const meal = trayMeal({ mealSlot, date }, new Date());
  await writeQueuedLines(
    userId,
    lines.map(({ spec, delta, diaryEntryId }, at) => ({
      line: { ...spec, id: diaryEntryId, quantity: delta },
      // The diary lists a meal's foods by their time.
      target: { diaryEntryId, mealSlot: meal.mealSlot, date: new Date(meal.date.getTime() + at) },
    })),
  );
  requestDeferredDatabaseSync();
}

/** What the diary has of these lines now. Whatever somebody changes by hand changes this, too. */
export async function fingerprintLines(lines: readonly DiaryLine[], date: string): Promise<string> {
  const entries = await localDiaryEntry.fetchWhere([where('entry_date', '=', date)]);
  return JSON.stringify(
    lines.map(({ diaryEntryId }) => {
      const entry = entries.find((one) => one.diaryEntryId === diaryEntryId);
      return entry && [entry.mealSlot, entry.quantityGrams, entry.macroSnapshot];
    }),
  );
}

export async function deleteDiaryLines(lines: readonly DiaryLine[]): Promise<boolean> {
  for (const line of lines) await deleteDiaryEntry(line);
  return lines.length > 0;
}
