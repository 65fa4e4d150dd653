import { useCallback } from 'react';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { secureJson } from '#/lib/stores/secureJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { type Locale, isLocale } from './locales';
import { translate } from './translate';

const chosenLanguage = createPersistedExternalStore<Locale>({
  initialValue: 'en-US',
  sanitize: (value) => (isLocale(value) ? value : 'en-US'),
  ...secureJson('cv-language'),
});

/** `t` takes an English text and gives it in the person's language; its placeholders are filled in afterwards. */
export function useLocalization() {
  const language = useExternalStore(chosenLanguage);
  const t = useCallback((source: string) => translate(source, language), [language]);
  return { t, language, setLanguage };
}

const setLanguage = (language: Locale) => void chosenLanguage.set(language);
