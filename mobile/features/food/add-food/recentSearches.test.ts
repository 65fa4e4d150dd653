import { expect, test, vi } from 'vitest';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import {
  clearRecentSearches,
  readRecentSearches,
  recordSearchUse,
  removeRecentSearch,
} from './recentSearches';

test('keeps the last twenty searches of a person, each once and as it was typed last', async () => {
  const at = (minute: number) => new Date(2026, 0, 1, 12, minute).toISOString();
  for (let minute = 0; minute < 21; minute += 1) await recordSearchUse('ann', `food ${minute}`, at(minute));
  await recordSearchUse('ann', ' FOOD 5 ', at(30));
  await recordSearchUse('ann', 'x', at(31));
  const searches = await readRecentSearches(' ann ');
  expect(searches.slice(0, 2)).toEqual(['FOOD 5', 'food 20']);
  expect(searches).toHaveLength(20);
  expect(searches).not.toContain('food 0');

  await removeRecentSearch('ann', 'food 5');
  expect((await readRecentSearches('ann'))[0]).toBe('food 20');
  expect(await readRecentSearches('bob')).toEqual([]);
  await clearRecentSearches('ann');
  expect(await readRecentSearches('ann')).toEqual([]);
});

test('two searches at once are both kept, and nonsense is replaced', async () => {
  await keyValueStore.set('recentFoodSearches:anon', '{"version":2,"entries":[]}');
  await Promise.all([recordSearchUse(null, 'oats'), recordSearchUse(undefined, 'milk')]);
  expect((await readRecentSearches('')).toSorted()).toEqual(['milk', 'oats']);
});

test('a store that fails to answer loses nothing', async () => {
  await recordSearchUse('cara', 'rice');
  const reading = vi.spyOn(keyValueStore, 'get').mockRejectedValue(new Error('locked'));
  await recordSearchUse('cara', 'beans');
  reading.mockRestore();
  expect(await readRecentSearches('cara')).toEqual(['rice']);
});
