/*
 * Sums diary entries by their day in one pass, then builds a row for each requested day, in the
 * order given. Entries of other days are summed but appear in no row.
 */
import { parseYmd } from '../../../utils/localDay.ts';
import { type SundayFirst, sundayFirstOf } from '../../../utils/weekday.ts';
import type { DiaryEntry } from './DiaryEntry.ts';
import { addMacros, entryMacros, type EntryMacros, noMacros } from './entryMacros.ts';

export interface DiaryWeekDay {
  date: string;
  dow: SundayFirst;
  /** A whole number. */
  kcal: number;
  /** Null where nothing was logged. */
  totals: EntryMacros | null;
  isToday: boolean;
  isSelected: boolean;
}

/** What was eaten on each of the days. */
export function diaryWeek(
  days: readonly string[],
  entries: readonly DiaryEntry[],
  { today, selected }: { today: string; selected: string },
): DiaryWeekDay[] {
  const eaten = new Map<string, EntryMacros>();
  for (const entry of entries) {
    const totals = eaten.get(entry.entryDate) ?? noMacros();
    // Stored before anything is added: `addMacros` changes this same object, so the map sees the
    // new sums.
    eaten.set(entry.entryDate, totals);
    addMacros(totals, entryMacros(entry));
  }
  return days.map((date) => {
    // Null tells a day without entries from one whose entries add up to 0; `kcal` is 0 for both.
    const totals = eaten.get(date) ?? null;
    return {
      date,
      dow: sundayFirstOf(parseYmd(date)),
      kcal: Math.round(totals?.kcal ?? 0),
      totals,
      isToday: date === today,
      isSelected: date === selected,
    };
  });
}
