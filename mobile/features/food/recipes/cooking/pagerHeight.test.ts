import { expect, test } from 'vitest';
import { pagerHeight } from './pagerHeight';

test.each([
  ['halfway between two pages', 150, 300, [120, 200], 160],
  ['on a low page', 0, 300, [60], 92],
  ['beyond the last page', 900, 300, [120, 200], 200],
  ['before anything is measured', 0, 300, [], 92],
  ['without a width', 10, 0, [200], 92],
])('%s', (_place, scrollX, width, heights, expected) =>
  expect(pagerHeight(scrollX, width, heights)).toBe(expected),
);
