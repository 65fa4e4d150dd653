import { expect, test } from 'vitest';
import { joinResultPage, keepUnchanged, NO_RESULTS } from './resultList';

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

test('an exercise that has not changed stays the same object from list to list', () => {
  const at = (updatedAt: string) => ({ exerciseCode: 'A', updatedAt });
  const first = { ...NO_RESULTS, items: [at('2026-01-01')] };
  const again = keepUnchanged({ ...NO_RESULTS, items: [...page('B'), at('2026-01-01')] }, first);
  expect(again.items[1]).toBe(first.items[0]);
  expect(keepUnchanged({ ...NO_RESULTS, items: [at('2026-01-02')] }, first).items).toEqual([
    at('2026-01-02'),
  ]);
});
