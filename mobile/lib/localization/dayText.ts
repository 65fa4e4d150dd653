import { formatDate } from './formatDate';
import type { Locale } from './locales';

/** A day with its weekday, such as "Tue, Dec 22". */
export const dayText = (day: Date, language: Locale) =>
  formatDate(day, language, { weekday: 'short', day: 'numeric', month: 'short' });
