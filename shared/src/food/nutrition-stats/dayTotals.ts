import type { EatenEntry } from '../nutrition/diary/DiaryEntry.ts';
import { addMacros, entryMacros, type EntryMacros, noMacros } from '../nutrition/diary/entryMacros.ts';

/** What was eaten on a day with at least one entry. */
export interface DayTotal extends EntryMacros {
  /** YYYY-MM-DD. */
  date: string;
  entryCount: number;
}

/** One total for each logged day, the first day first. */
export function rollupDays(entries: readonly EatenEntry[]): DayTotal[] {
  const days = new Map<string, DayTotal>();
  for (const entry of entries) {
    const date = entry.entryDate;
    if (!date) continue;
    let day = days.get(date);
    if (!day) days.set(date, (day = { date, ...noMacros(), entryCount: 0 }));
    addMacros(day, entryMacros(entry));
    day.entryCount += 1;
  }
  return [...days.values()].sort((a, b) => (a.date < b.date ? -1 : 1));
}

/** A logged day below this was started and forgotten. It would spoil every average. */
export const partialDayFloor = (targetKcal: number) => Math.max(400, Math.round(targetKcal * 0.25));

export const isCompleteDay = ({ kcal }: Pick<DayTotal, 'kcal'>, targetKcal: number) =>
  kcal >= partialDayFloor(targetKcal);
