import { type Locale, toDeviceLocale } from './locales';

const formats = new Map<string, Intl.DateTimeFormat>();

/**
 * A date in words, for what is drawn many times: the system takes much longer to prepare a format than to use it, and
 * prepares one for each `toLocaleDateString`.
 */
export function formatDate(date: Date, language: Locale, options: Intl.DateTimeFormatOptions): string {
  // People travel while the app runs.
  const key = [language, date.getTimezoneOffset(), ...Object.entries(options).flat()].join();
  const format = formats.get(key) ?? new Intl.DateTimeFormat(toDeviceLocale(language), options);
  formats.set(key, format);
  const text = format.format(date);
  // "mié 23 de dic" is what Mexican systems make of it, and nobody else.
  return language === 'es-MX' && options.month === 'short' ? text.replaceAll(' de ', ' ') : text;
}
