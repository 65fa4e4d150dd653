import { expect, test } from 'vitest';
import { joinResultPage, NO_RESULTS } from './resultList';

const page = (...codes: (string | undefined)[]) =>
  codes.map((exerciseCode) => (exerciseCode ? { exerciseCode } : {}));

test('later pages add what the list lacks, and everything without a code', () => {
  const first = joinResultPage(NO_RESULTS, 1, {
    items: page('A', 'B', undefined),
    pagination: { totalCount: 9, currentPage: 1, totalPages: 3 },
  });
  expect(first).toMatchObject({ totalCount: 9, hasNext: true, pageIndex: 1 });

  const second = joinResultPage(first, 2, {
    items: page('B', 'C', 'C', undefined),
    pagination: { hasNext: false },
  });
  expect(second.items).toEqual(page('A', 'B', undefined, 'C', undefined));
  expect(second).toMatchObject({ hasNext: false, pageIndex: 2 });
  expect(joinResultPage(second, 1, {})).toEqual({ ...NO_RESULTS, pageIndex: 1 });
});
