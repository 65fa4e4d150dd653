import type { MealSlotEnum } from '../../../api/valueSets/mealSlotEnum.generated.ts';
import { groupBy } from '../../../utils/groupBy.ts';
import type { DiaryEntry } from './DiaryEntry.ts';
import { addMacros, entryMacros, type EntryMacros, noMacros } from './entryMacros.ts';
import { MEAL_SLOTS } from '../mealSlots.ts';

export interface DiaryMeal {
  mealSlot: MealSlotEnum;
  /** In the order in which they were eaten. */
  entries: DiaryEntry[];
  totals: EntryMacros;
}

export interface DiaryDayView {
  totals: EntryMacros;
  /** Only the meals that were eaten, in the day's order. */
  slots: DiaryMeal[];
}

const ORDER: readonly string[] = MEAL_SLOTS.map(({ key }) => key);
const placeOf = (mealSlot: string) => (ORDER.includes(mealSlot) ? ORDER.indexOf(mealSlot) : ORDER.length);
const timeOf = ({ loggedAt }: DiaryEntry) => Date.parse(loggedAt ?? '') || 0;

/** The entries of one day as the diary shows them. */
export function buildDiaryDay(entries: readonly DiaryEntry[]): DiaryDayView {
  const inTurn = entries.toSorted((a, b) => timeOf(a) - timeOf(b));
  const slots = [...groupBy(inTurn, ({ mealSlot }) => mealSlot)]
    .map(([mealSlot, eaten]) => ({ mealSlot, entries: eaten, totals: sumOf(eaten.map(entryMacros)) }))
    .toSorted((a, b) => placeOf(a.mealSlot) - placeOf(b.mealSlot));
  return { totals: sumOf(slots.map(({ totals }) => totals)), slots };
}

function sumOf(parts: readonly EntryMacros[]): EntryMacros {
  const sum = noMacros();
  for (const part of parts) addMacros(sum, part);
  return sum;
}
