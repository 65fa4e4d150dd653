import { addDaysYmd, parseYmd } from './localDay.ts';

/** The first day of a week: Sunday or Monday, as `Date.getDay` counts them. */
export type WeekStart = 0 | 1;

/** The day on which the week of the given day begins. */
export const weekStartIso = (day: string, weekStart: WeekStart) =>
  addDaysYmd(day, -((parseYmd(day).getDay() - weekStart + 7) % 7));
