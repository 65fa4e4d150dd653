import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { type Locale, isLocale } from './locales';
import { loadTranslations, translateInto } from './translate';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The first format of a date takes 20 ms in browsers, and phones know no rules of plurals. */
const DeviceFormat = Intl.PluralRules ?? Intl.DateTimeFormat;

/** Until somebody chooses, the app speaks as the device does, if it can. */
const deviceLanguage: Locale = /^es\b/.test(new DeviceFormat().resolvedOptions().locale) ? 'es-MX' : 'en-US';

const language = createPersistedExternalStore<Locale>({
  initialValue: deviceLanguage,
  sanitize: (value) => (isLocale(value) ? value : deviceLanguage),
  ...deviceJson('cv-language'),
});

export const chosenLanguage = { getSnapshot: language.getSnapshot, subscribe: language.subscribe };

/** The last choice counts, however long its texts take. Rejects when they can't be fetched, and nothing changes. */
export async function setLanguage(locale: Locale): Promise<void> {
  wanted = locale;
  await loadTranslations(locale);
  if (wanted === locale) language.set(locale);
}
let wanted: Locale | undefined;

/** The first screen waits for this. Without a connection to fetch them, the app speaks English. */
export const loadChosenLanguage = () => loadTranslations(language.getSnapshot()).catch(reportUnexpected);

/**
 * `t` for texts outside the screens, such as reminders. Call `getT` each time, because people change their language.
 */
export const getT = (): Translate => translateInto(language.getSnapshot());
