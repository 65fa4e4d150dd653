import type { BrandIndex } from '@corvanta/shared/src/food/food-engine/look-ups/BrandMenu';
import { useEffect } from 'react';
import useSWR from 'swr';
import { fetchPicturesAhead } from '#/platform/images/fetchPicturesAhead';
import { loadBrandIndexCacheFirst, readCachedBrandIndex, revalidateBrandIndex } from './brandIndex';

const BRAND_INDEX_SWR_KEY = 'brand-index';
const FRESH_MS = 60_000;

/** The restaurants with their signs. They show at once from the device, and newer ones replace them. */
export function useBrandIndex() {
  const query = useSWR(BRAND_INDEX_SWR_KEY, loadBrandIndexCacheFirst, {
    revalidateOnFocus: false,
    dedupingInterval: FRESH_MS,
    shouldRetryOnError: false,
    keepPreviousData: true,
  });
  const { data, mutate } = query;

  useEffect(() => {
    let isShown = true;
    void revalidateBrandIndex().then((index) => {
      if (index && isShown) void mutate(index, { revalidate: false });
    });
    return () => {
      isShown = false;
    };
  }, [mutate]);

  useEffect(() => prefetchSigns(data), [data]);
  return query;
}

/** Has the restaurants and their signs at hand before a screen shows them. */
export async function warmBrandIndex(): Promise<void> {
  const cached = await readCachedBrandIndex();
  const fresh = revalidateBrandIndex();
  prefetchSigns(cached ?? (await fresh));
}

function prefetchSigns(index: BrandIndex | undefined) {
  const icons = index?.brands.flatMap(({ iconUrl }) => iconUrl ?? []) ?? [];
  void fetchPicturesAhead(icons);
}
