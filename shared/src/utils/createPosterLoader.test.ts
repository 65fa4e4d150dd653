import { expect, test } from 'vitest';
import { createPosterLoader } from './createPosterLoader.ts';

test('two are loaded at a time, the others in turn, and each only once', async () => {
  const started: string[] = [];
  const finish = new Map<string, (value: string | null) => void>();
  const loader = createPosterLoader<string>(
    (key) => {
      started.push(key);
      return new Promise((resolve) => finish.set(key, resolve));
    },
    { limit: 9, concurrency: 2 },
  );
  const all = ['a', 'b', 'c', 'd', 'a'].map(loader.load);
  expect(started).toEqual(['a', 'b']);
  for (const key of ['b', 'a', 'c', 'd']) {
    finish.get(key)?.(key.toUpperCase());
    await new Promise(setImmediate);
  }
  expect(started).toEqual(['a', 'b', 'c', 'd']);
  expect(await Promise.all(all)).toEqual(['A', 'B', 'C', 'D', 'A']);
});

test('what was used last is kept; a failure is not', async () => {
  let loads = 0;
  const loader = createPosterLoader<string>(
    async (key) => {
      loads += 1;
      if (key === 'broken') throw new Error('no picture');
      return key;
    },
    { limit: 3, concurrency: 1 },
  );
  for (const key of ['a', 'b', 'c', 'a', 'd']) await loader.load(key);
  expect(['a', 'b', 'c', 'd'].map(loader.peek)).toEqual(['a', undefined, 'c', 'd']);
  expect(await loader.load('broken')).toBeNull();
  expect(await loader.load('broken')).toBeNull();
  expect(loads).toBe(6);
});
