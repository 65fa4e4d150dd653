import { parseYmd } from '../utils/localDay.ts';
import { type SundayFirst, sundayFirstOf } from '../utils/weekday.ts';
import type { DiaryEntry } from './DiaryEntry.ts';
import { entryMacros } from './entryMacros.ts';

export interface DiaryWeekDay {
  date: string;
  dow: SundayFirst;
  /** A whole number. */
  kcal: number;
  isToday: boolean;
  isSelected: boolean;
}

/** What was eaten on each of the days. */
export function diaryWeek(
  days: readonly string[],
  entries: readonly DiaryEntry[],
  { today, selected }: { today: string; selected: string },
): DiaryWeekDay[] {
  const eaten = new Map<string, number>();
  for (const entry of entries) {
    eaten.set(entry.entryDate, (eaten.get(entry.entryDate) ?? 0) + entryMacros(entry).kcal);
  }
  return days.map((date) => ({
    date,
    dow: sundayFirstOf(parseYmd(date)),
    kcal: Math.round(eaten.get(date) ?? 0),
    isToday: date === today,
    isSelected: date === selected,
  }));
}
