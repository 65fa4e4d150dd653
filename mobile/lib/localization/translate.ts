import type { Locale } from './locales';
import { TRANSLATIONS } from './translations.table';

/** A text that nobody has translated yet shows in English. */
export const translate = (source: string, locale: Locale): string =>
  locale === 'en-US' ? source : (TRANSLATIONS[locale].get(source) ?? source);
