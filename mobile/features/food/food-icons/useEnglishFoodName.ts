import { useEffect } from 'react';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

type Translate = (name: string) => string;

const AS_IT_IS: Translate = (name) => name;
const spanish = createExternalStore({ initialValue: { toEnglish: AS_IT_IS } });

/** Icons are found by English names. Whoever speaks Spanish gets its words for foods with the first icon. */
export function useEnglishFoodName(name: string): string {
  const isSpanish = useExternalStore(chosenLanguage) === 'es-MX';
  const { toEnglish } = useExternalStore(spanish);
  useEffect(() => {
    if (isSpanish) void loadSpanish();
  }, [isSpanish]);
  return isSpanish ? toEnglish(name) : name;
}

let loading: Promise<void> | undefined;

const loadSpanish = () =>
  (loading ??= import('@corvanta/shared/src/food/food-icons/toEnglishFood')
    .then(({ toEnglishFood }) => void spanish.set({ toEnglish: toEnglishFood }))
    .catch(() => {
      loading = undefined;
    }));
