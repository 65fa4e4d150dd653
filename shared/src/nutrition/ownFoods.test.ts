import { expect, test } from 'vitest';
import { entryNow, toOwnFoods, withOwnFoods } from './ownFoods.ts';
import type { DiaryEntry } from './diary/DiaryEntry.ts';
import { recentFoodsOf } from './diary/recentFoodsOf.ts';

/** A bar of 45 g with 180 kcal, as it was eaten. */
const eaten = (fields: Partial<DiaryEntry>): DiaryEntry => ({
  diaryEntryId: 'entry',
  entryDate: '2026-03-01',
  mealSlot: 'SNACK',
  quantityGrams: 90,
  servingQuantity: 2,
  servingUnit: 'bar',
  macroSnapshot: { name: 'Oat bar', kcal: 360, fiberG: 4 },
  loggedAt: '2026-03-01T10:00:00Z',
  ...fields,
});

const own = { customFoodId: 'bar', name: 'Oat bar', corrects: 'food:17' };
const corrected = { ...own, servingSizeG: 45, servingLabel: '1 bar', per100g: { kcal: 888.89 } };
const heavier = { ...own, servingSizeG: 50, servingLabel: '1 bar', per100g: { kcal: 800 } };

test.each([
  ['a food of one’s own', { customFoodId: 'bar' }, corrected, 90],
  ['the catalogue’s food that was put right', { foodItemId: '17' }, corrected, 90],
  ['a serving that weighs more now', { customFoodId: 'bar' }, heavier, 100],
])('%s is eaten again with the values that it has now', (_name, ids, food, grams) => {
  const foods = toOwnFoods([food]);
  const entry = eaten(ids);
  const [recent] = withOwnFoods(recentFoodsOf([entry]), foods);
  expect(recent).toMatchObject({
    key: 'custom:bar',
    food: { kcalPer100g: food.per100g.kcal },
    lastServing: { grams, quantity: 2 },
  });
  const copy = entryNow(entry, foods);
  expect(copy).toMatchObject({ customFoodId: 'bar', quantityGrams: grams, servingQuantity: 2 });
  expect(copy.macroSnapshot?.kcal).toBeCloseTo(800, 0);
});

test('a food that was eaten under both names is offered once', () => {
  const entries = [
    eaten({ foodItemId: '17' }),
    eaten({ customFoodId: 'bar', loggedAt: '2026-03-02T10:00:00Z' }),
  ];
  const recents = withOwnFoods(recentFoodsOf(entries), toOwnFoods([corrected]));
  expect(recents).toMatchObject([{ key: 'custom:bar', useCount: 2 }]);
});

test('what is right already, and what is nobody’s own, stays as it was eaten', () => {
  const right = eaten({ customFoodId: 'bar', macroSnapshot: { name: 'Oat bar', kcal: 800, fiberG: 4 } });
  const other = eaten({ foodItemId: '18' });
  const foods = toOwnFoods([corrected]);
  expect(entryNow(right, foods)).toBe(right);
  expect(entryNow(other, foods)).toBe(other);
});
