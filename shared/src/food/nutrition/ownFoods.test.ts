import { expect, test } from 'vitest';
import { entryNow, lineNow, toOwnFoods, withOwnFoods } from './ownFoods.ts';
import { foodLineSpec } from './foodLineSpec.ts';
import { itemKcal } from './lineAmounts.ts';
import { toFoodSnapshot } from './toFoodSnapshot.ts';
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

test('what waits in the meal tray is corrected, too', () => {
  const food = toFoodSnapshot({ foodItemId: '17', name: 'Oat bar', kcalPer100g: 400 });
  const line = { ...foodLineSpec(food, 'serving', 45, '1 bar'), id: 'line', quantity: 2 };
  const now = lineNow(line, toOwnFoods([heavier]));
  expect(now).toMatchObject({ id: 'line', quantity: 2, servingGrams: 50, lineKey: 'custom:bar|serving|50' });
  expect(itemKcal(now)).toBe(800);
  expect(lineNow(line, new Map())).toBe(line);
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
