/*
 * Checks that resizing scales nutrients and weight by the same share, whether an entry has a
 * serving count or only grams, and leaves entries without an amount alone.
 */
import { expect, test } from 'vitest';
import type { DiaryEntry } from './DiaryEntry.ts';
import { resizeEntry } from './resizeEntry.ts';

const toast: DiaryEntry = {
  diaryEntryId: 'a',
  entryDate: '2026-03-02',
  mealSlot: 'BREAKFAST',
  quantityGrams: 56,
  servingQuantity: 2,
  servingUnit: 'slice',
  macroSnapshot: { name: 'Toast', kcal: 140, fiberG: 2.5, sodiumMg: 200, healthMissingNutrients: ['sugarG'] },
};

test('half as much food has half of everything, and keeps its name', () => {
  // From 2 slices to 1 the share is 0.5. The name and the list of missing nutrients aren't
  // numbers, so they pass through.
  expect(resizeEntry(toast, 1)).toEqual({
    ...toast,
    quantityGrams: 28,
    servingQuantity: 1,
    macroSnapshot: { ...toast.macroSnapshot, kcal: 70, fiberG: 1.25, sodiumMg: 100 },
  });
});

test('an entry that only knows its weight is resized by it, and typed calories stay', () => {
  const { servingQuantity: _quantity, servingUnit: _unit, ...weighed } = toast;
  // Without a serving the quantity means grams: 112 / 56 doubles 140 kcal to 280.
  expect(resizeEntry(weighed, 112)).toMatchObject({ quantityGrams: 112, macroSnapshot: { kcal: 280 } });
  const typed = { ...weighed, quantityGrams: 0 };
  // `toBe` demands the very same object, not an equal copy.
  expect(resizeEntry(typed, 3)).toBe(typed);
});
