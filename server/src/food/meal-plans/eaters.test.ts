import { expect, test } from 'vitest';
import { suits } from './eaters.ts';

const NEVER_PEANUTS = { diets: [], avoidAllergens: [], avoidFoods: ['Peanuts'] };
const OF_EVERYTHING = { ...NEVER_PEANUTS, avoidFoods: [] };
const KNOWN = { kcal: 100 };

test.each([
  ['Tomatoes', { macros: KNOWN }, true],
  ['Peanutbutter cookies', { macros: KNOWN }, false],
  ['Zzyzx', { macros: null }, false],
  ['Crunchy thing', { macros: KNOWN, offFoodId: '4006040197218' }, false],
  ['Crunchy thing', { macros: KNOWN, customFoodId: 'own' }, false],
  ['Plain spaghetti', { macros: KNOWN, offFoodId: '4006040197218' }, true],
])('a dish with "%s" %j is for somebody who never eats peanuts: %s', (name, food, isFit) => {
  const recipe = { name: 'Omelet', ingredients: [{ name, quantityGrams: 100, ...food }] };
  expect(suits(recipe, NEVER_PEANUTS)).toBe(isFit);
  expect(suits(recipe, OF_EVERYTHING)).toBe(true);
});

test('diets that were worked out before more was known of foods count no longer', () => {
  const quiche = {
    name: 'Quiche',
    ingredients: [{ name: 'Pie crust', quantityGrams: 200, macros: KNOWN }],
    rolledDietFlags: ['Gluten-free', 'Vegetarian'],
  };
  const isFor = (diet: string) => suits(quiche, { ...OF_EVERYTHING, diets: [diet] });
  expect([isFor('Gluten-free'), isFor('Vegetarian')]).toEqual([false, true]);
});
