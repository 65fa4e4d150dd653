/*
 * Checks how recent builds are kept for each user: their order, the limits, what counts as the
 * same build, and what happens when the stored text is broken or can't be read. The device is
 * wiped before each test, so none sees the builds of another.
 */
import type { FoodLineSpec } from '@corvanta/shared/src/food/nutrition/MealLine';
import { beforeEach, expect, test, vi } from 'vitest';
import { wipeDevice } from '#/platform/storage/device';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { readRecentBuilds, readRecentBuildsForBrand, recordRecentBuild } from './recentBuilds';

beforeEach(wipeDevice);

/**
 * The joined ingredients serve as the dish's name, which lets the tests tell builds apart by
 * reading names alone.
 */
const build = (brandSlug: string, ...ingredients: string[]) => ({
  brandSlug,
  brandName: brandSlug,
  brandColor: null,
  brandIconUrl: null,
  itemSourceId: '1',
  itemName: ingredients.join(),
  itemImageUrl: null,
  summary: null,
  builderUrl: 'https://content/1.json',
  revision: 1,
  selections: ingredients.map((ingredientSourceId) => ({ ingredientSourceId })),
  kcal: 500,
  spec: { lineKey: ingredients.join() } as FoodLineSpec,
});
const names = async () => (await readRecentBuilds('mia')).map(({ itemName }) => itemName);

test('the newest builds are kept, of each restaurant only a few, and the same build once', async () => {
  for (const dish of ['a', 'b', 'c', 'd', 'e']) await recordRecentBuild('mia', build('acme', dish));
  expect(await names()).toEqual(['e', 'd', 'c', 'b']);
  await recordRecentBuild('mia', build('acme', 'x', 'y'));
  // The same ingredients in another order are the same build: the newer replaces the older, so
  // only "b" has to go for the limit of four.
  await recordRecentBuild('mia', build('acme', 'y', 'x'));
  expect(await names()).toEqual(['y,x', 'e', 'd', 'c']);

  for (const brand of ['b1', 'b2', 'b3']) {
    for (const dish of ['1', '2', '3']) await recordRecentBuild('mia', build(brand, dish));
  }
  // Nine new builds and the four of acme make 13, so the oldest of acme falls out and three
  // remain.
  expect(await names()).toHaveLength(12);
  expect(await readRecentBuildsForBrand('mia', 'acme')).toHaveLength(3);
  expect(await readRecentBuilds('leo')).toEqual([]);
});

test('a list that makes no sense is replaced, and one that cannot be read stays', async () => {
  await keyValueStore.set('brandBuilds:anon', '{"half');
  // A blank user id shares the list of a missing one, which the reads with null rely on.
  await recordRecentBuild(' ', build('acme', 'a'));
  expect(await readRecentBuilds(null)).toHaveLength(1);

  const failing = vi.spyOn(keyValueStore, 'get').mockRejectedValue(new Error('locked'));
  expect(await readRecentBuilds(null)).toEqual([]);
  await expect(recordRecentBuild(null, build('acme', 'b'))).rejects.toThrow('locked');
  failing.mockRestore();
  expect((await readRecentBuilds(null)).map(({ itemName }) => itemName)).toEqual(['a']);
});
