import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { CONTENT_BASE_URL } from '#/lib/content/contentHost';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { userAgentHeader } from '#/platform/network/userAgentHeader';
import { offProductToFood } from './offProductToFood';
import type { OffProduct } from './OffProduct';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The public product database. The local server plays it, unless the build names the real one. */
const SEARCH_HOST = process.env.EXPO_PUBLIC_FOOD_FACTS_SEARCH_URL || `${CONTENT_BASE_URL}/food-facts`;
const PRODUCT_HOST = process.env.EXPO_PUBLIC_FOOD_FACTS_PRODUCT_URL || `${CONTENT_BASE_URL}/food-facts`;
const TIMEOUT_MS = 8000;
const headers = userAgentHeader(`Corvanta/1.0 (${SITE_ORIGIN})`);
const FIELDS = [
  'code',
  'product_name',
  'product_name_en',
  'brands',
  'image_front_small_url',
  'image_front_url',
  'serving_size',
  'serving_quantity',
  'nutrition_data_per',
  'nutriments',
].join();

/** Products by their names. Rejects when the database can't be reached. */
export async function searchOpenFoodFacts(query: string): Promise<FoodSnapshot[]> {
  const text = query.trim();
  if (text.length < 2) return [];
  const found = await fetchOffJson<{ hits?: OffProduct[] }>(
    `${SEARCH_HOST}/search?q=${encodeURIComponent(text)}&page_size=25&fields=${FIELDS}`,
  );
  return (found.hits ?? []).map(offProductToFood).filter((food) => food !== null);
}

/** The product with a barcode, or null when it is unknown or can't be asked for. */
export async function lookupOpenFoodFactsBarcode(code: string): Promise<FoodSnapshot | null> {
  const digits = code.trim();
  if (!digits) return null;
  try {
    const { status, product } = await fetchOffJson<{ status?: number; product?: OffProduct }>(
      `${PRODUCT_HOST}/api/v2/product/${encodeURIComponent(digits)}.json?fields=${FIELDS}`,
    );
    return status === 1 && product ? offProductToFood(product) : null;
  } catch {
    return null;
  }
}

/** Opens the connection while the camera starts, so that the first product needn't wait for it. */
export function prewarmOpenFoodFacts(): void {
  fetch(`${PRODUCT_HOST}/api/v2/product/0.json?fields=code`, { headers }).catch(reportUnexpected);
}

async function fetchOffJson<Answer>(address: string): Promise<Answer> {
  const patience = new AbortController();
  const end = setTimeout(() => patience.abort(), TIMEOUT_MS);
  try {
    const response = await fetch(address, { headers, signal: patience.signal });
    if (!response.ok) throw new Error(`Open Food Facts responded ${response.status}`);
    return (await response.json()) as Answer;
  } finally {
    clearTimeout(end);
  }
}
