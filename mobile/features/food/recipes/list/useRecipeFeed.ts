import { getRecipeFeed } from '@corvanta/shared/src/api/client/getRecipeFeed.generated';
import useSWRInfinite from 'swr/infinite';
import { getRecipeFeedQueryKey } from '#/lib/api/hooks/useGetRecipeFeed.generated';

export interface RecipeWishes {
  search?: string;
  mealSlot?: string;
  diet?: string;
}

const PAGE_SIZE = 30;

/** The recipes that are open to everybody, as many as were scrolled to. */
export function useRecipeFeed(wishes: RecipeWishes) {
  const { data, error, size, setSize, mutate } = useSWRInfinite(
    (index, before: Awaited<ReturnType<typeof getRecipeFeed>> | null) =>
      before && !before.pagination?.hasNext
        ? null
        : getRecipeFeedQueryKey({ ...wishes, page: index + 1, pageSize: PAGE_SIZE }),
    ([, query]) => getRecipeFeed(query),
    { revalidateFirstPage: false, revalidateOnFocus: false },
  );
  const isWhole = data?.length === size;
  return {
    recipes: data?.flatMap((page) => page.data ?? []),
    hasFailed: error !== undefined && data === undefined,
    refresh: () => mutate(),
    loadMore: () => {
      if (isWhole && data.at(-1)?.pagination?.hasNext) void setSize(size + 1);
    },
  };
}
