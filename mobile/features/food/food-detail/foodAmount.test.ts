import { OZ_G } from '@corvanta/shared/src/food/nutrition/foodLineSpec';
import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { expect, test } from 'vitest';
import {
  type FoodAmount,
  gramsOfAmount,
  inUnit,
  isServingChosen,
  lastAmount,
  startAmount,
  stepAmount,
  toSelection,
  toTrayLine,
} from './foodAmount';

const bread = toFoodSnapshot({ foodItemId: 'b', name: 'Bread', servingSizeG: 56, servingLabel: '2 slices' });
const water = toFoodSnapshot({ name: 'Water' });
const told = (amount: FoodAmount | null) =>
  amount && `${amount.text} ${amount.unit === 'serving' ? amount.servingLabel : amount.unit}`;

test('a food begins at its own serving, counted by the piece', () => {
  const start = startAmount(bread);
  expect(told(start)).toBe('2 1 slice');
  expect(gramsOfAmount(start)).toBe(56);
  expect(isServingChosen(start, { label: '2 slices', grams: 56 })).toBe(true);
  expect(told(startAmount(water))).toBe('100 g');
});

test.each([
  [{ grams: 84, quantity: 3, unit: 'serving', servingLabel: '1 slice' }, '3 1 slice', 84],
  [{ grams: 112, quantity: 2, unit: 'serving', servingLabel: '2 slices' }, '4 1 slice', 112],
  [{ grams: 84, quantity: 0, unit: 'serving', servingLabel: 'half a loaf' }, '1 half a loaf', 84],
  [{ grams: 150, quantity: 150, unit: 'g', servingLabel: null }, '150 g', 150],
  [{ grams: 2 * OZ_G, quantity: null, unit: 'oz', servingLabel: null }, '2 oz', 2 * OZ_G],
  [{ grams: 0, quantity: 1, unit: 'serving', servingLabel: null }, null, null],
])('the last use %o opens as %s', (last, text, grams) => {
  const amount = lastAmount(bread, last);
  expect(told(amount)).toBe(text);
  expect(amount && gramsOfAmount(amount)).toBe(grams);
});

test('another unit keeps the weight, and steps lead to round quantities', () => {
  const grams = inUnit(startAmount(bread), 'g');
  expect([told(grams), told(inUnit(grams, 'oz'))]).toEqual(['56 g', '2 oz']);
  expect([told(stepAmount(grams, 1)), told(stepAmount(grams, -1))]).toEqual(['60 g', '50 g']);
  const half = { ...startAmount(bread), text: '0,5' };
  expect([told(stepAmount(half, -1)), told(stepAmount(half, 1))]).toEqual(['0.5 1 slice', '1 1 slice']);
});

test('a weight is one portion in the tray, servings are counted', () => {
  const line = (amount: FoodAmount) => toTrayLine(toSelection(bread, amount));
  expect(line(inUnit(startAmount(bread), 'g'))).toMatchObject({
    spec: { unit: 'g', servingGrams: 56, servingLabel: '56 g' },
    count: 1,
  });
  expect(line(startAmount(bread))).toMatchObject({
    spec: { unit: 'serving', servingGrams: 28, servingLabel: '1 slice' },
    count: 2,
  });
});
