import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { secureJson } from '#/lib/stores/secureJson';
import { type Locale, isLocale } from './locales';
import { translateInto } from './translate';

export const chosenLanguage = createPersistedExternalStore<Locale>({
  initialValue: 'en-US',
  sanitize: (value) => (isLocale(value) ? value : 'en-US'),
  ...secureJson('cv-language'),
});

/**
 * `t` for texts outside the screens, such as reminders. Call `getT` each time, because people change their language.
 */
export const getT = (): Translate => translateInto(chosenLanguage.getSnapshot());
