import { getRecipeFeed } from '@corvanta/shared/src/api/client/getRecipeFeed.generated';
import { getRecipeFeedQueryKey } from '#/lib/api/hooks/useGetRecipeFeed.generated';
import { usePages } from '#/lib/api/usePages';

export interface RecipeWishes {
  search?: string;
  mealSlot?: string;
  diet?: string;
}

const PAGE_SIZE = 30;

/** The recipes that are open to everybody, as many as were scrolled to. */
export function useRecipeFeed(wishes: RecipeWishes) {
  const {
    pages: { data, error, mutate },
    loadMore,
  } = usePages(
    (page) => getRecipeFeedQueryKey({ ...wishes, page, pageSize: PAGE_SIZE }),
    ([, query]) => getRecipeFeed(query),
    { revalidateFirstPage: false, revalidateOnFocus: false },
  );
  return {
    recipes: data?.flatMap((page) => page.data ?? []),
    hasFailed: error !== undefined && data === undefined,
    refresh: () => mutate(),
    loadMore,
  };
}
