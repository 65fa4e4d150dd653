import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { DayRange, Grain } from '@corvanta/shared/src/food/nutrition-stats/calorieBars';
import { calendarDayText } from '#/components/week/MonthCalendar';
import type { Locale } from '#/lib/localization/locales';

/** "Mon, Mar 2". */
export const weekdayDay = (day: string, language: Locale) =>
  calendarDayText(day, language, { weekday: 'short', month: 'short', day: 'numeric' });

const shortDay = (day: string, language: Locale) =>
  calendarDayText(day, language, { month: 'short', day: 'numeric' });

/** A bar's time, as it is read out. */
export function periodName({ from, to }: DayRange, grain: Grain, language: Locale, t: Translate): string {
  switch (grain) {
    case 'day':
      return weekdayDay(from, language);
    case 'week':
      return t('{from} to {to}', { from: shortDay(from, language), to: shortDay(to, language) });
    case 'month':
      return calendarDayText(from, language, { month: 'long', year: 'numeric' });
  }
}

const MANY_MONTHS = 18;

/** What stands below a bar. Over years, only their beginnings are named. */
export function barLabel(
  { from }: DayRange,
  grain: Grain,
  language: Locale,
  barCount: number,
): string | null {
  if (grain !== 'month') return shortDay(from, language);
  if (barCount <= MANY_MONTHS) return calendarDayText(from, language, { month: 'short' });
  return from.slice(5, 7) === '01' ? from.slice(0, 4) : null;
}
