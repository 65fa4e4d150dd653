import { useLayoutEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';

interface ListPage {
  page: number;
  /** How many there are now. Undefined until the page is there. */
  pages: number | undefined;
  /** Drops what is known of the page, so that it is read anew once it exists again. */
  forget: () => unknown;
  onPage: (page: number) => void;
}

/** Goes back to the last page that exists when the rows of the shown one have gone. */
export function useExistingPage({ page, pages = page, ...handlers }: ListPage) {
  const last = Math.max(1, pages);
  const latest = useLatest(handlers);
  useLayoutEffect(() => {
    if (page <= last) return;
    latest.current.forget();
    latest.current.onPage(last);
  }, [last, latest, page]);
}
