import { expect, test } from 'vitest';
import { thinBarLabels } from './thinBarLabels';

const keptOf = (count: number, isLabelled = (_index: number) => true) =>
  thinBarLabels(Array.from({ length: count }, (_, index) => (isLabelled(index) ? `${index}` : null)))
    .filter((label) => label !== null)
    .map(Number);

test('labels keep their distance, and the first gives way to one close behind it', () => {
  expect(keptOf(7)).toEqual([0, 1, 2, 3, 4, 5, 6]);
  expect(keptOf(30)).toEqual([1, 5, 9, 13, 17, 21, 25, 29]);
  expect(keptOf(60, (index) => index === 0 || index === 10)).toEqual([0, 10]);
});
