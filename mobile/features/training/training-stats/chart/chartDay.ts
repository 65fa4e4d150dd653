import { formatDate } from '#/lib/localization/formatDate';
import type { Locale } from '#/lib/localization/locales';

/** A day below a chart, with its year where the chart reaches back into another one. */
export const chartDay = (date: Date, language: Locale, now = new Date()) =>
  formatDate(date, language, {
    month: 'short',
    day: 'numeric',
    ...(date.getFullYear() !== now.getFullYear() && { year: 'numeric' }),
  });
