/*
 * Tests how pages of results are joined and how known exercises keep their identity between lists.
 */
import { expect, test } from 'vitest';
import { joinResultPage, keepKnown, NO_RESULTS } from './resultList';

/**
 * An undefined code makes an exercise without one.
 */
const page = (...codes: (string | undefined)[]) =>
  codes.map((exerciseCode) => (exerciseCode ? { exerciseCode } : {}));

test('later pages add what the list lacks, and everything without a code', () => {
  const first = joinResultPage(NO_RESULTS, 1, {
    items: page('A', 'B', undefined),
    pagination: { totalCount: 9, currentPage: 1, totalPages: 3 },
  });
  // The answer doesn't say hasNext, so it follows from page 1 of 3.
  expect(first).toMatchObject({ totalCount: 9, hasNext: true, pageIndex: 1 });

  const second = joinResultPage(first, 2, {
    items: page('B', 'C', 'C', undefined),
    pagination: { hasNext: false },
  });
  // B is known and the second C repeats within the page; both go. Items without a code can't be
  // compared, so both stay.
  expect(second.items).toEqual(page('A', 'B', undefined, 'C', undefined));
  expect(second).toMatchObject({ hasNext: false, pageIndex: 2 });
  expect(joinResultPage(second, 1, {})).toEqual({ ...NO_RESULTS, pageIndex: 1 });
});

test('an exercise stays the same object from list to list', () => {
  const before = { ...NO_RESULTS, items: page('A', undefined) };
  const { items } = keepKnown({ ...NO_RESULTS, items: page('B', 'A', undefined) }, before);
  expect(items).toEqual(page('B', 'A', undefined));
  expect(items[1]).toBe(before.items[0]);
  // Without a code there is nothing to match it by.
  expect(items[2]).not.toBe(before.items[1]);
});
