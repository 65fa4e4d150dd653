import type { Pagination } from '@corvanta/shared/src/api/client';
import { useEffect, useRef } from 'react';
import { unstable_serialize } from 'swr';
import useSWRInfinite, { type SWRInfiniteConfiguration } from 'swr/infinite';

interface PageOfList {
  pagination?: Pagination | undefined;
}

/** The lists that the server has been asked for since the app's start. */
const askedFor = new Set<string>();

/** A long list of the server's, as far as somebody has scrolled. What the device has kept of it is shown at once. */
export function usePages<Page extends PageOfList, Key extends readonly [unknown, ...unknown[]]>(
  /** Pages count from 1. Nothing is asked while there is no key. */
  keyOf: (page: number) => Key | null,
  read: (key: Key) => Promise<Page>,
  options?: SWRInfiniteConfiguration<Page>,
) {
  const list = unstable_serialize(keyOf(1));
  const pages = useSWRInfinite<Page>(
    (index, before: Page | null) => (before && !before.pagination?.hasNext ? null : keyOf(index + 1)),
    async (key: Key) => {
      const page = await read(key);
      askedFor.add(list);
      return page;
    },
    options,
  );
  const { mutate } = pages;
  const shownList = pages.data !== undefined && !pages.isLoading ? list : '';
  const pageCount = useRef(0);
  useEffect(() => {
    pageCount.current = pages.data?.length ?? 0;
  });
  // Pages of an earlier start count as fresh, and of a list that is opened again only the first page does not. So
  // nothing else would ask for newer ones. Without signal they stay.
  useEffect(() => {
    if (!shownList || (askedFor.has(shownList) && pageCount.current < 2)) return;
    askedFor.add(shownList);
    void mutate();
  }, [mutate, shownList]);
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
