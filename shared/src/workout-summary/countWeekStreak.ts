import { addDaysYmd, parseYmd, toLocalYmd } from '../utils/localDay.ts';

/** The Sunday that begins a day's week. */
export const sundayOf = (day: string) => addDaysYmd(day, -parseYmd(day).getDay());

/** How many weeks in a row had a workout, up to and with that of the day. */
export function countWeekStreak(endTimesMs: readonly number[], day: string): number {
  const trained = new Set(endTimesMs.map((ms) => sundayOf(toLocalYmd(new Date(ms)))));
  let weeks = 0;
  while (trained.has(addDaysYmd(sundayOf(day), -7 * weeks))) weeks += 1;
  return weeks;
}
