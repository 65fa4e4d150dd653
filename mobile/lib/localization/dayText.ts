import { type Locale, toDeviceLocale } from './locales';

/** A day with its weekday, such as "Tue, Dec 22". */
export const dayText = (day: Date, language: Locale) =>
  day.toLocaleDateString(toDeviceLocale(language), { weekday: 'short', day: 'numeric', month: 'short' });
