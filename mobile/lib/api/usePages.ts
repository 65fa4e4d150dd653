import type { Pagination } from '@corvanta/shared/src/api/client';
import useSWRInfinite, { type SWRInfiniteConfiguration } from 'swr/infinite';
import type { QueryKey } from './apiQuery';

interface PageOfList {
  pagination?: Pagination | undefined;
}

/** A long list of the server's, as far as somebody has scrolled. */
export function usePages<Page extends PageOfList, Key extends QueryKey>(
  /** Pages count from 1. */
  keyOf: (page: number) => Key,
  read: (key: Key) => Promise<Page>,
  options?: SWRInfiniteConfiguration<Page>,
) {
  const pages = useSWRInfinite<Page>(
    (index, before: Page | null) => (before && !before.pagination?.hasNext ? null : keyOf(index + 1)),
    read,
    options,
  );
  return {
    /** Take from it only what is needed: whoever reads a value is drawn anew when it changes. */
    pages,
    /** Lists call it again and again near their end. A page that is under way is enough. */
    loadMore: () => {
      const { data, size, setSize } = pages;
      if (data?.length === size && data.at(-1)?.pagination?.hasNext) void setSize(size + 1);
    },
  };
}
