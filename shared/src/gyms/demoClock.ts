import { mondayFirst } from '../utils/weekday.ts';

// In the demo gyms it is always the same evening.
export const DEMO_DATE = '2026-10-21';
export const DEMO_MINUTE = 18 * 60 + 42;
export const DEMO_WEEKDAY = mondayFirst(2);
