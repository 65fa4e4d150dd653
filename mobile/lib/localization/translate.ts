import { type Translate, createTranslate } from '@corvanta/shared/src/localization/phrase';
import type { Locale } from './locales';
import { TRANSLATIONS } from './translations.table';

/** A `t` for each language. A text that nobody has translated yet shows in English. */
const TRANSLATE: Record<Locale, Translate> = {
  'en-US': createTranslate((source) => source),
  'es-MX': createTranslate((source, hint) => findIn('es-MX', source, hint)),
  'en-C137': createTranslate((source, hint) => findIn('en-C137', source, hint)),
};

export const translateInto = (locale: Locale): Translate => TRANSLATE[locale];

function findIn(locale: Exclude<Locale, 'en-US'>, source: string, hint: string | undefined): string {
  const texts = TRANSLATIONS[locale];
  return (hint && texts.get(`${source} (${hint})`)) || texts.get(source) || source;
}
