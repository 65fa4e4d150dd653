import { addDaysYmd, toLocalYmd } from '../../utils/localDay.ts';
import { type WeekStart, weekStartIso } from '../../utils/weekStartIso.ts';

/** How many weeks in a row had a workout, up to and with that of the day. */
export function countWeekStreak(endTimesMs: readonly number[], day: string, weekStart: WeekStart): number {
  const trained = new Set(endTimesMs.map((ms) => weekStartIso(toLocalYmd(new Date(ms)), weekStart)));
  const current = weekStartIso(day, weekStart);
  let weeks = 0;
  while (trained.has(addDaysYmd(current, -7 * weeks))) weeks += 1;
  return weeks;
}
