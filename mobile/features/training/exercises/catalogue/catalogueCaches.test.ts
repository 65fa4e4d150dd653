/*
 * Checks the limit and the order of the results cache. Twelve answers are saved at once, then
 * "query 0" again with a new count, which moves it to the front. The thirteenth query therefore
 * pushes out "query 1", by then the oldest.
 */
import { expect, test } from 'vitest';
import { loadDududaruResultsCacheEntry, saveDududaruResultsCacheEntry } from './catalogueCaches';

const answer = (key: string, totalCount = 1) => ({ key, localeCode: 'en-US', items: [], totalCount });

test('the answers to the last twelve queries are kept', async () => {
  const keys = Array.from({ length: 12 }, (_, index) => `query ${index}`);
  await Promise.all(keys.map((key) => saveDududaruResultsCacheEntry(answer(key))));
  await saveDududaruResultsCacheEntry(answer('query 0', 7));
  await saveDududaruResultsCacheEntry(answer('one more'));
  expect(await loadDududaruResultsCacheEntry('query 0')).toMatchObject({ totalCount: 7 });
  expect(await loadDududaruResultsCacheEntry('query 1')).toBeNull();
  expect(await loadDududaruResultsCacheEntry('query 2')).not.toBeNull();
});
