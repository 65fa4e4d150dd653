import { parseYmd } from './localDay.ts';

/**
 * Reminders, the diary and its week strip count weekdays from Sunday; run plans, gyms and statistics from Monday.
 * Both are numbers from 0 to 6, and only these types keep them apart.
 */
export type SundayFirst = number & { readonly weekStart: 'Sunday' };
export type MondayFirst = number & { readonly weekStart: 'Monday' };

/** A number past either end of the week comes round: 7 is 0 again, -1 is 6. */
const wrap = (index: number) => ((index % 7) + 7) % 7;

export const sundayFirst = (index: number) => wrap(index) as SundayFirst;
export const mondayFirst = (index: number) => wrap(index) as MondayFirst;

export const toMondayFirst = (day: SundayFirst) => mondayFirst(day - 1);
export const toSundayFirst = (day: MondayFirst) => sundayFirst(day + 1);

export const sundayFirstOf = (date: Date) => sundayFirst(date.getDay());
export const mondayFirstOf = (date: Date) => toMondayFirst(sundayFirstOf(date));

export const weekdayOf = (day: string): MondayFirst => mondayFirstOf(parseYmd(day));

/** For days from outside: the device's store, the server, what a screen was given. */
export const isSundayFirst = (value: unknown): value is SundayFirst =>
  Number.isInteger(value) && value === wrap(value as number);
