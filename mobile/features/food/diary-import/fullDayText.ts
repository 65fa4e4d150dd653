import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { type Locale, toDeviceLocale } from '#/lib/localization/locales';

/** A day of any year, such as "Mar 9, 2024". */
export const fullDayText = (day: string, language: Locale) =>
  parseYmd(day).toLocaleDateString(toDeviceLocale(language), {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
  });
