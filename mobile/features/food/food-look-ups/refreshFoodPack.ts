import type { OntologyPack } from '@corvanta/shared/src/food/food-engine/pack';
import { withContentHost } from '@corvanta/shared/src/media/contentHost';
import type { CustomFood } from '@corvanta/shared/src/food/nutrition/CustomFood';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { localCustomFood } from '#/db/nutrition/nutritionTables';
import { CONTENT_BASE_URL } from '#/lib/content/contentHost';
import { fetchText } from '#/lib/content/fetchText';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { foodEngineRevision, installFoodPack, takeOwnFoods } from './getFoodEngine';

const FOOD_PACK_LATEST_URL = `${CONTENT_BASE_URL}/foodfacts/ontology/latest.json`;
const STORED_PACK = 'foodEngine:pack:v1';
const CHECKED_AT = 'foodEngine:checkedAt:v1';

const CHECK_EVERY_MS = 12 * 60 * 60 * 1000;
const POINTER_TIMEOUT_MS = 15_000;
const PACK_TIMEOUT_MS = 30_000;

let loading: Promise<void> | undefined;

/**
 * Takes on the food knowledge that was downloaded last and the person's own foods, once in each run of the app. Whatever
 * reads foods waits for it first, since it knows what the app's own knowledge doesn't.
 */
export const loadCachedFoodPack = (): Promise<void> => (loading ??= load());

async function load() {
  try {
    const text = await keyValueStore.get(STORED_PACK);
    if (text !== null) installFoodPack(JSON.parse(text) as OntologyPack);
  } catch {
    // The app's own knowledge does.
  }
  await new Promise<void>((resolve) => {
    const take = (foods: readonly CustomFood[]) => {
      takeOwnFoods(foods);
      resolve();
    };
    localCustomFood.observeAll().subscribe(take, () => resolve());
  });
}

/** Looks for newer food knowledge, at most twice a day unless forced. True when there was some and it is in use. */
export async function refreshFoodPack({ force = false } = {}): Promise<boolean> {
  try {
    if (!force && (await wasCheckedLately())) return false;
    const latest = await fetchText(FOOD_PACK_LATEST_URL, POINTER_TIMEOUT_MS, { 'cache-control': 'no-cache' });
    const pointer = readJson(withContentHost(latest, CONTENT_BASE_URL));
    await keyValueStore.set(CHECKED_AT, String(Date.now()));
    const { format, revision, url } = pointer;
    if (format !== 'cvf-ontology-latest' || typeof url !== 'string') return false;
    if (typeof revision !== 'number' || revision <= foodEngineRevision()) return false;

    const text = await fetchText(url, PACK_TIMEOUT_MS);
    const pack = readJson(text);
    if (pack.format !== 'cvf-ontology' || pack.revision !== revision) return false;
    if (!installFoodPack(pack as unknown as OntologyPack)) return false;
    await keyValueStore.set(STORED_PACK, text);
    return true;
  } catch {
    return false;
  }
}

async function wasCheckedLately() {
  const since = Date.now() - Number((await keyValueStore.get(CHECKED_AT)) ?? 0);
  // A clock that ran ahead must not stop the checks for years.
  return since >= 0 && since < CHECK_EVERY_MS;
}

function readJson(text: string): Record<string, unknown> {
  const value: unknown = JSON.parse(text);
  return isRecord(value) ? value : {};
}
