import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { entryMacros } from '@corvanta/shared/src/food/nutrition/diary/entryMacros';
import type { PhotoScan } from '#/features/food/meal-tray/photoScans';

/** A meal of the day, eaten or not. */
export interface DayMeal {
  mealSlot: MealSlotEnum;
  /** In the order in which they were eaten. */
  entries: readonly DiaryEntry[];
  /** Photos that are still being read into this meal. */
  scans: readonly PhotoScan[];
  /** The same meal on the day before, which people often eat again. */
  dayBefore: readonly DiaryEntry[];
}

interface FoodRow {
  type: 'food';
  entry: DiaryEntry;
  /** When it was eaten, in local hours; -1 when nobody knows. */
  hour: number;
  /** Carries the mark of its hour. */
  isFirstOfHour: boolean;
}

export type DiaryRow = {
  /** The same as long as the row lives. */
  id: string;
  mealSlot: MealSlotEnum;
} &
  /** A heading carries the mark of its first food. */
  (
    | { type: 'heading'; kcal: number; hour: number }
    | FoodRow
    | { type: 'scan'; scan: PhotoScan }
    | { type: 'empty'; dayBefore: readonly DiaryEntry[] }
  );

/** The rows of a day: each meal's heading and foods, or one row for a meal without any. */
export const buildDiaryRows = (meals: readonly DayMeal[]): DiaryRow[] => meals.flatMap(rowsOfMeal);

function rowsOfMeal({ mealSlot, entries, scans, dayBefore }: DayMeal): DiaryRow[] {
  if (entries.length + scans.length === 0) {
    return [{ id: `e:${mealSlot}`, mealSlot, type: 'empty', dayBefore }];
  }
  const kcal = Math.round(entries.reduce((sum, entry) => sum + entryMacros(entry).kcal, 0));
  const hours = entries.map(hourOf);
  const heading = { id: `m:${mealSlot}`, mealSlot, type: 'heading', kcal, hour: hours[0] ?? -1 } as const;
  return [
    heading,
    ...entries.map((entry, index): DiaryRow => {
      const hour = hours[index] ?? -1;
      const isFirstOfHour = index > 0 && hour !== -1 && hour !== hours[index - 1];
      return { id: `f:${entry.diaryEntryId}`, mealSlot, type: 'food', entry, hour, isFirstOfHour };
    }),
    ...scans.map((scan): DiaryRow => ({ id: `s:${scan.id}`, mealSlot, type: 'scan', scan })),
  ];
}

function hourOf({ loggedAt }: DiaryEntry): number {
  const eaten = new Date(loggedAt ?? Number.NaN);
  return Number.isNaN(eaten.getTime()) ? -1 : eaten.getHours();
}

/** The meal in which a row lies now: that of the row above it, or below it at the very top. */
export function mealAfterDrop(rows: readonly DiaryRow[], key: string, order: readonly string[]) {
  const index = order.indexOf(key);
  const neighbour = order[index - 1] ?? order[index + 1] ?? key;
  return rows.find(({ id }) => id === neighbour)?.mealSlot;
}
