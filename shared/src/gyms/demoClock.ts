import { mondayFirst } from '../utils/weekday.ts';

export const DEMO_MINUTE = 18 * 60 + 42;
export const DEMO_WEEKDAY = mondayFirst(2);
