import type { BrandIndex, BrandMenu } from '@corvanta/shared/src/food/food-engine/look-ups/BrandMenu';
import { withContentHost } from '@corvanta/shared/src/media/contentHost';
import type { BuilderMenu } from '@corvanta/shared/src/food/restaurants/BuilderMenu';
import { menuIndexFor } from '@corvanta/shared/src/food/restaurants/composeBuild';
import { defaultMealMismatch } from '@corvanta/shared/src/food/restaurants/defaultMealMismatch';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { CONTENT_BASE_URL } from '#/lib/content/contentHost';
import { fetchText } from '#/lib/content/fetchText';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const INDEX_URL = `${CONTENT_BASE_URL}/restaurants/index.json`;
const STORED = 'brandIndex:v1';
const TIMEOUT_MS = 10_000;

/** The restaurants: as stored on the device, else from the network; nothing when neither has them. */
export const loadBrandIndexCacheFirst = async (): Promise<BrandIndex | undefined> =>
  (await readCachedBrandIndex()) ?? (await revalidateBrandIndex());

export async function readCachedBrandIndex(): Promise<BrandIndex | undefined> {
  try {
    const text = await keyValueStore.get(STORED);
    return text === null ? undefined : toIndex(JSON.parse(text));
  } catch {
    return undefined;
  }
}

/** Fetches the restaurants and stores them; nothing when that fails. */
export async function revalidateBrandIndex(): Promise<BrandIndex | undefined> {
  try {
    const index = toIndex(await fetchContent(INDEX_URL));
    // A full device shows them all the same.
    if (index) await keyValueStore.set(STORED, JSON.stringify(index)).catch(reportUnexpected);
    return index;
  } catch {
    return undefined;
  }
}

/** A restaurant's dishes. Rejects when they can't be fetched. */
export async function fetchBrandMenu(menuUrl: string): Promise<BrandMenu> {
  const menu = await fetchContent(menuUrl);
  if (!isRecord(menu) || !Array.isArray(menu.items)) throw new Error('The menu has no dishes.');
  return menu as unknown as BrandMenu;
}

/** How a dish is put together. Rejects when that can't be fetched. */
export async function fetchBuilderMenu(builderUrl: string): Promise<BuilderMenu> {
  const menu = await fetchContent(builderUrl);
  if (!isRecord(menu) || !isRecord(menu.item) || !Array.isArray(menu.ingredients)) {
    throw new Error('This is no dish that could be put together.');
  }
  const dish = menu as unknown as BuilderMenu;
  const mismatch = defaultMealMismatch(dish, menuIndexFor(dish));
  if (mismatch) console.warn(`[Restaurants] ${mismatch}`);
  return dish;
}

const toIndex = (value: unknown): BrandIndex | undefined =>
  isRecord(value) && Array.isArray(value.brands) ? (value as unknown as BrandIndex) : undefined;

const fetchContent = async (url: string): Promise<unknown> =>
  JSON.parse(withContentHost(await fetchText(url, TIMEOUT_MS), CONTENT_BASE_URL));
