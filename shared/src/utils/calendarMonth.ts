import type { WeekStart } from './weekStartIso.ts';

export interface CalendarCell {
  /** YYYY-MM-DD. */
  dateKey: string;
  dayOfMonth: number;
  inMonth: boolean;
}

const DAY_MS = 86_400_000;

/** The weeks that a month touches, whole. */
export function calendarMonth(year: number, month: number, weekStartsOn: WeekStart): CalendarCell[] {
  const first = Date.UTC(year, month, 1);
  const before = (new Date(first).getUTCDay() - weekStartsOn + 7) % 7;
  const length = new Date(Date.UTC(year, month + 1, 0)).getUTCDate();
  return Array.from({ length: Math.ceil((before + length) / 7) * 7 }, (_, index) => {
    const date = new Date(first + (index - before) * DAY_MS);
    return {
      dateKey: date.toISOString().slice(0, 10),
      dayOfMonth: date.getUTCDate(),
      inMonth: index >= before && index < before + length,
    };
  });
}
