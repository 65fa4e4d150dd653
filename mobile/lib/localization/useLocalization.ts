import { useExternalStore } from '#/lib/stores/useExternalStore';
import { chosenLanguage, setLanguage } from './chosenLanguage';
import { translateInto } from './translate';

/** `t` gives an English text in the person's language: `t('Remove {exercise}?', { exercise })`. */
export function useLocalization() {
  const language = useExternalStore(chosenLanguage);
  return { t: translateInto(language), language, setLanguage };
}
