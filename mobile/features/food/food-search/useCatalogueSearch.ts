import { matchesLiveText } from '@corvanta/shared/src/food/food-search/matchRecentFoods';
import type { FoundFood } from '@corvanta/shared/src/food/nutrition/FoundFood';
import { useMemo } from 'react';
import { useSearchFoods } from '#/lib/api/hooks/useSearchFoods.generated';
import { AS_IT_CAME } from '#/lib/query/asItCame';

interface Answer<T> {
  data: T[] | undefined;
  isLoading: boolean;
  error: unknown;
}

/** The foods for this text. Until they are there, those of the text before that still fit, so that the list doesn't blink. */
export function useFitting<T extends FoundFood>(query: string, { data, isLoading, error }: Answer<T>): T[] {
  const isOfTextBefore = isLoading || error !== undefined;
  return useMemo(
    () => (data ?? []).filter((food) => !isOfTextBefore || matchesLiveText(query, food)),
    [data, isOfTextBefore, query],
  );
}

/** What the server's catalogue has for this text. */
export function useCatalogueSearch(query: string, pageSize: number, shouldFetch: boolean) {
  const { data, isLoading, error } = useSearchFoods({ query, pageSize }, { shouldFetch, query: AS_IT_CAME });
  const foods = useFitting(query, { data: data?.data?.results, isLoading, error });
  return { foods, isLoading, hasFailed: error !== undefined };
}
