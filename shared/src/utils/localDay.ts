import { twoDigits } from './twoDigits.ts';

const DAY_MS = 86_400_000;

/** The calendar day where the phone is, such as "2026-03-09". Comparing these texts compares the days. */
export const toLocalYmd = (date: Date = new Date()): string =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');

/** The local midnight that begins a day. Takes an instant's text too, of which only the day counts. */
export function parseYmd(day: string): Date {
  const [year = Number.NaN, month = 1, date = 1] = day.slice(0, 10).split('-').map(Number);
  return new Date(year, month - 1, date);
}

export const todayIso = () => toLocalYmd();

export const isYmd = (value: unknown): value is string =>
  typeof value === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(value) && toLocalYmd(parseYmd(value)) === value;

/** Counts on the calendar, so that a day of 23 or 25 hours is one day. */
export function addDaysYmd(day: string, days: number): string {
  const date = parseYmd(day);
  date.setDate(date.getDate() + days);
  return toLocalYmd(date);
}

/** Whole days from the first to the second: positive when the second is later. */
export const daysBetween = (from: string, to: string) =>
  Math.round((parseYmd(to).getTime() - parseYmd(from).getTime()) / DAY_MS);
