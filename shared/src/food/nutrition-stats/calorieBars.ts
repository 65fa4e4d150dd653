import { addDaysYmd } from '../../utils/localDay.ts';
import { type WeekStart, weekStartIso } from '../../utils/weekStartIso.ts';
import { type DayTotal, isCompleteDay } from './dayTotals.ts';

export type Grain = 'day' | 'week' | 'month';

/** Days, both included. */
export interface DayRange {
  from: string;
  to: string;
}

export interface CalorieBar extends DayRange {
  /** The average of the whole days, or of what there is. Null when nothing was logged. */
  kcal: number | null;
  loggedDays: number;
  countedDays: number;
}

export function* daysOf({ from, to }: DayRange): Generator<string> {
  for (let day = from; day <= to; day = addDaysYmd(day, 1)) yield day;
}

/** The range as bars of a day, a week or a month. The first and the last may be cut short by it. */
export function calorieBars(
  days: readonly DayTotal[],
  range: DayRange,
  targetKcal: number,
  grain: Grain,
  weekStart: WeekStart = 0,
): CalorieBar[] {
  const totals = new Map(days.map((day) => [day.date, day]));
  const bars: { key: string; from: string; to: string; logged: DayTotal[] }[] = [];
  for (const date of daysOf(range)) {
    const key = keyOf(date, grain, weekStart);
    let bar = bars.at(-1);
    if (bar?.key !== key) bars.push((bar = { key, from: date, to: date, logged: [] }));
    bar.to = date;
    const total = totals.get(date);
    if (total) bar.logged.push(total);
  }
  return bars.map(({ from, to, logged }) => {
    const counted = logged.filter((day) => isCompleteDay(day, targetKcal));
    const shown = counted.length > 0 ? counted : logged;
    const kcal = shown.length > 0 ? shown.reduce((sum, day) => sum + day.kcal, 0) / shown.length : null;
    return { from, to, kcal, loggedDays: logged.length, countedDays: counted.length };
  });
}

function keyOf(date: string, grain: Grain, weekStart: WeekStart): string {
  switch (grain) {
    case 'day':
      return date;
    case 'week':
      return weekStartIso(date, weekStart);
    case 'month':
      return date.slice(0, 7);
  }
}

export interface CalendarDay {
  date: string;
  kcal: number | null;
  /** Of the target. */
  ratio: number | null;
}

/** Each day of the range, logged or not. */
export function calendarCells(days: readonly DayTotal[], range: DayRange, targetKcal: number): CalendarDay[] {
  const totals = new Map(days.map(({ date, kcal }) => [date, kcal]));
  return Array.from(daysOf(range), (date) => {
    const kcal = totals.get(date) ?? null;
    return { date, kcal, ratio: kcal !== null && targetKcal > 0 ? kcal / targetKcal : null };
  });
}
