import { expect, test } from 'vitest';
import { trainTogether } from './testing/trainTogether.ts';

test.each([1, 2, 3, 4, 5, 6, 7, 8, 9, 10])('seed %i', async (seed) => {
  await expect(trainTogether(seed)).resolves.toBeUndefined();
});
