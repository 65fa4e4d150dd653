import useSWR from 'swr';
import { useLocalization } from '#/lib/localization/useLocalization';

const loadSpanish = () =>
  import('@corvanta/shared/src/localization/spanish/recipeTexts.table').then(
    ({ RECIPE_TEXTS }) => RECIPE_TEXTS,
    () => ({}), // without a connection the English ones are there
  );

/** Says what the shipped recipes tell in the person's language, and what people have written as it is. */
export function useRecipeTexts(): (text: string) => string {
  const { language } = useLocalization();
  const isSpanish = language === 'es-MX';
  const { data } = useSWR<Readonly<Record<string, string>>>(isSpanish ? 'recipe-texts' : null, loadSpanish, {
    revalidateOnFocus: false,
    revalidateOnReconnect: false,
  });
  return (text) => data?.[text] ?? text;
}
