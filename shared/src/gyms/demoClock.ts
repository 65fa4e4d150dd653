import { addDaysYmd } from '../utils/localDay.ts';
import { mondayFirst } from '../utils/weekday.ts';

// In the demo gyms it is always the same evening.
export const DEMO_DATE = '2026-10-21';
export const DEMO_NOW = new Date(2026, 9, 21, 18, 42);
export const DEMO_MINUTE = 18 * 60 + 42;
export const DEMO_WEEKDAY = mondayFirst(2);
export const DEMO_WEEK_START = '2026-10-19';

/** A day of the demo week, counted from its Monday. */
export const demoWeekDate = (day: number) => addDaysYmd(DEMO_WEEK_START, day);
