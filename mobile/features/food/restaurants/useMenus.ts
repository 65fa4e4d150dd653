import type { MenuItem } from '@corvanta/shared/src/food/food-engine/look-ups/BrandMenu';
import type { BuilderMenu } from '@corvanta/shared/src/food/restaurants/BuilderMenu';
import useSWR, { useSWRConfig } from 'swr';
import { fetchBrandMenu, fetchBuilderMenu } from './brandIndex';

/** Such keys are kept on the device: restaurants have thick walls. */
const keyOf = (url: string) => [{ url }];

/** A restaurant's dishes. */
export const useBrandMenu = (menuUrl: string) => useSWR(keyOf(menuUrl), () => fetchBrandMenu(menuUrl));

/** How one dish is put together. */
export const useBuilderMenu = (builderUrl: string) =>
  useSWR(keyOf(builderUrl), () => fetchBuilderMenu(builderUrl));

const NONE: ReadonlyMap<string, BuilderMenu> = new Map();

/** The same of all dishes that people put together, by their addresses. What can't be fetched is missing. */
export function useBuilderMenus(items: readonly MenuItem[]): ReadonlyMap<string, BuilderMenu> {
  const { mutate } = useSWRConfig();
  const urls = items.flatMap(({ builderUrl }) => builderUrl ?? []);
  const load = async (builderUrl: string) => {
    try {
      const menu = await fetchBuilderMenu(builderUrl);
      // The dish opens without a wait.
      await mutate(keyOf(builderUrl), menu, { revalidate: false });
      return [[builderUrl, menu] as const];
    } catch {
      return [];
    }
  };
  const { data } = useSWR(urls.length > 0 ? ['builder-menus', ...urls] : null, async () => {
    const menus = await Promise.all(urls.map(load));
    return new Map(menus.flat());
  });
  return data ?? NONE;
}
