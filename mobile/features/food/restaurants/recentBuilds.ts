import type { DishContents } from '@corvanta/shared/src/food/diets/refusedIn';
import type { FoodLineSpec } from '@corvanta/shared/src/food/nutrition/MealLine';
import type { BuildSelection } from '@corvanta/shared/src/food/restaurants/BuilderMenu';
import { selectionFingerprint } from '@corvanta/shared/src/food/restaurants/buildQueueLineSpec';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createTurns } from '#/lib/turns/createTurns';
import { keyValueStore } from '#/platform/storage/keyValueStore';

/** A dish as somebody put it together lately. */
export interface RecentBuild {
  key: string;
  /** ISO 8601 text. */
  lastUsedTime: string;
  brandSlug: string;
  brandName: string;
  brandColor: string | null;
  brandIconUrl: string | null;
  itemSourceId: string;
  itemName: string;
  itemImageUrl: string | null;
  /** How it differs from the dish of the menu. */
  summary: string | null;
  builderUrl: string;
  revision: number;
  selections: BuildSelection[];
  kcal: number | null;
  /** What is in it. Missing in builds from before it was kept. */
  contents?: DishContents;
  spec: FoodLineSpec;
}

const MOST = 12;
const MOST_OF_A_BRAND = 4;

// One at a time, or of two builds in a row only the second is kept.
const inTurn = createTurns();

const keyOf = (userId: string | null | undefined) => `brandBuilds:${userId?.trim() || 'anon'}`;

/** The newest first. */
export async function readRecentBuilds(userId: string | null | undefined): Promise<RecentBuild[]> {
  try {
    return parseBuilds(await keyValueStore.get(keyOf(userId)));
  } catch {
    return [];
  }
}

export const readRecentBuildsForBrand = async (userId: string | null | undefined, brandSlug: string) =>
  (await readRecentBuilds(userId)).filter((build) => build.brandSlug === brandSlug);

/** Rejects, and changes nothing, while the store can't be read: the new build would replace all that are there. */
export const recordRecentBuild = (
  userId: string | null | undefined,
  build: Omit<RecentBuild, 'key' | 'lastUsedTime'>,
  time = new Date().toISOString(),
): Promise<void> =>
  inTurn(async () => {
    const stored = parseBuilds(await keyValueStore.get(keyOf(userId)));
    const key = [build.brandSlug, build.itemSourceId, selectionFingerprint(build.selections)].join(':');
    const all = [{ ...build, key, lastUsedTime: time }, ...stored.filter((one) => one.key !== key)];
    const ofBrand = new Map<string, number>();
    const kept = all.filter(({ brandSlug }) => {
      const count = (ofBrand.get(brandSlug) ?? 0) + 1;
      ofBrand.set(brandSlug, count);
      return count <= MOST_OF_A_BRAND;
    });
    await keyValueStore.set(keyOf(userId), JSON.stringify(kept.slice(0, MOST)));
  });

/** What makes no sense counts as nothing. */
function parseBuilds(text: string | null): RecentBuild[] {
  if (text === null) return [];
  try {
    const stored: unknown = JSON.parse(text);
    return Array.isArray(stored) ? stored.filter(isBuild) : [];
  } catch {
    return [];
  }
}

const isBuild = (value: unknown): value is RecentBuild =>
  isRecord(value) &&
  typeof value.builderUrl === 'string' &&
  Array.isArray(value.selections) &&
  isRecord(value.spec) &&
  typeof value.spec.lineKey === 'string';
