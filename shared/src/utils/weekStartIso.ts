import { addDaysYmd, parseYmd } from './localDay.ts';

/** The first day of a week: Sunday or Monday, as `Date.getDay` counts them. */
export type WeekStart = 0 | 1;

/** The day on which the week of the given day begins. */
export const weekStartIso = (day: string, weekStart: WeekStart) =>
  addDaysYmd(day, -((parseYmd(day).getDay() - weekStart + 7) % 7));

/** For gyms, coaches and statistics, whose weeks begin on Monday whatever the person's own do. */
export const mondayOf = (day: string) => weekStartIso(day, 1);

/** The seven days of the week that holds the given day. */
export function weekDatesOf(day: string, weekStart: WeekStart): string[] {
  const first = weekStartIso(day, weekStart);
  return Array.from({ length: 7 }, (_, index) => addDaysYmd(first, index));
}
