import { searchFoods } from '@corvanta/shared/src/api/client/searchFoods.generated';
import { createResolvers } from '@corvanta/shared/src/food/food-engine/look-ups/createResolvers';
import type { LookupRequest, LookupResolution } from '@corvanta/shared/src/food/food-engine/types';
import { getNetworkReport } from '#/platform/network/network';
import { scanFoodText } from '../food-scan/scanFood';
import { fetchBrandMenu, loadBrandIndexCacheFirst } from '../restaurants/brandIndex';
import { getFoodEngine } from './getFoodEngine';

const CATALOG_RESULTS = 10;

const describeResolvers = createResolvers({
  loadBrandIndex: loadBrandIndexCacheFirst,
  loadBrandMenu: fetchBrandMenu,
  searchCatalog: async (query) =>
    (await searchFoods({ query, pageSize: CATALOG_RESULTS })).data?.results ?? [],
  readWithAi: (text) => scanFoodText(text),
});

class FoodLookupUnreachableError extends Error {
  override readonly name = 'FoodLookupUnreachableError';
  constructor() {
    super('Offline');
  }
}

/** Looks up a food that the phone doesn't know. Fails at once when the device is offline. */
export async function lookupSpokenFoodOrThrow(
  request: LookupRequest,
  onFailure?: () => void,
): Promise<LookupResolution | undefined> {
  if (!(await isReachable())) throw new FoodLookupUnreachableError();
  return getFoodEngine().ask(request, describeResolvers, onFailure);
}

/** The same for those who show what the phone knows when there is no connection. */
export async function lookupSpokenFood(
  request: LookupRequest,
  onFailure?: () => void,
): Promise<LookupResolution | undefined> {
  try {
    return await lookupSpokenFoodOrThrow(request, onFailure);
  } catch (error) {
    if (!(error instanceof FoodLookupUnreachableError)) throw error;
    onFailure?.();
    return undefined;
  }
}

async function isReachable() {
  try {
    const { isConnected, isInternetReachable } = await getNetworkReport();
    return isConnected !== false && isInternetReachable !== false;
  } catch {
    return false;
  }
}
