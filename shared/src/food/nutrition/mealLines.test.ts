import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { defaultFoodLineSpec, lineStartCount } from './defaultFoodLineSpec.ts';
import { foodLineSpec, OZ_G } from './foodLineSpec.ts';
import { itemKcal, lineText } from './lineAmounts.ts';
import type { FoodLineSpec } from './MealLine.ts';
import { servingText } from './servingText.ts';
import { toFoodSnapshot } from './toFoodSnapshot.ts';

test.each([
  [150, 'g', null, '150 g'],
  [5.3333, 'oz', null, '5.33 oz'],
  [1, 'serving', null, '1 serving'],
  [0.5, 'serving', '', '0.5 servings'],
  [1, 'serving', '2 slices (56 g)', '2 slices (56 g)'],
  [2, 'serving', '2 slices', '4 slices'],
  [3, 'serving', '1 box', '3 boxes'],
  [2, 'serving', 'half a pizza', '2 × half a pizza'],
  [2, 'cup', null, '2 cups'],
  [0.5, 'cup', null, '0.5 cup'],
  [3, 'tbsp', null, '3 tbsp'],
  [2, 'large egg', null, '2 large eggs'],
])('%s of %s with the label %s reads as %s', (quantity, unit, label, text) => {
  expect(inEnglish(servingText(quantity, unit, label))).toBe(text);
});

const bread = toFoodSnapshot({
  foodItemId: 'b',
  name: 'bread',
  kcalPer100g: 250,
  servingSizeG: 28,
  servingLabel: '1 slice',
});
const told = (spec: FoodLineSpec) => {
  const line = { ...spec, id: '', quantity: lineStartCount(spec) };
  return `${inEnglish(lineText(line))}, ${Math.round(itemKcal(line))} kcal`;
};

test('a food comes into the tray as it was eaten last', () => {
  const last = (unit: string, quantity: number | null, grams: number, servingLabel: string | null = null) =>
    told(defaultFoodLineSpec(bread, { grams, quantity, unit, servingLabel }, 'RECENT'));
  expect(told(defaultFoodLineSpec(bread, null, 'SEARCH'))).toBe('1 slice, 70 kcal');
  expect(last('serving', 2, 56, '1 slice')).toBe('2 slices, 140 kcal');
  expect(last('serving', null, 56)).toBe('1 slice, 140 kcal');
  expect(last('g', 150, 150)).toBe('150 g, 375 kcal');
  expect(last('oz', 2, 2 * OZ_G)).toBe('2 oz, 142 kcal');
});

test('grams are counted by the gram or by the portion', () => {
  expect(told({ ...foodLineSpec(bread, 'g', 1), startCount: 150 })).toBe('150 g, 375 kcal');
  expect(told({ ...foodLineSpec(bread, 'g', 150), startCount: 2 })).toBe('300 g, 750 kcal');
});
