import { addDaysYmd, daysBetween } from '../../utils/localDay.ts';
import type { DayTotal } from './dayTotals.ts';

export interface LoggingStreaks {
  current: number;
  longest: number;
  longestEnd: string | null;
  totalDaysLogged: number;
  /** The share of the days since the first one that are logged. */
  coverage: number;
}

/** Days in a row with something logged. Today may still come, and meals that are planned for later don't count yet. */
export function loggingStreaks(all: readonly Pick<DayTotal, 'date'>[], today: string): LoggingStreaks {
  const days = all.filter(({ date }) => date <= today);
  const [first, last] = [days[0], days.at(-1)];
  if (!first || !last) {
    return { current: 0, longest: 0, longestEnd: null, totalDaysLogged: 0, coverage: 0 };
  }
  /** The length of the streak that ends on a day. */
  const lengths = new Map<string, number>();
  let longest = { length: 0, end: first.date };
  for (const { date } of days) {
    const length = (lengths.get(addDaysYmd(date, -1)) ?? 0) + 1;
    lengths.set(date, length);
    if (length > longest.length) longest = { length, end: date };
  }
  const span = daysBetween(first.date, last.date) + 1;
  return {
    current: lengths.get(today) ?? lengths.get(addDaysYmd(today, -1)) ?? 0,
    longest: longest.length,
    longestEnd: longest.end,
    totalDaysLogged: days.length,
    coverage: span > 0 ? days.length / span : 0,
  };
}
