import { expect, test } from 'vitest';
import { type PieArc, resolvePieSlice } from './pieGeometry';
import { pieSlices } from './pieSlices';

const QUARTERS: PieArc[] = [
  { index: 7, start: 0, end: 0 },
  { index: 0, start: 0, end: 25 },
  { index: 1, start: 25, end: 50 },
  { index: 2, start: 50, end: 75 },
];

test.each([
  ['the centre', 100, 100, 0],
  ['noon', 100, 0, 0],
  ['three', 200, 100, 1],
  ['six', 100, 200, 2],
  ['nine, where nothing is', 0, 100, null],
  ['beyond the rim', 201, 100, null],
])('a finger at %s', (_place, x, y, expected) => expect(resolvePieSlice(x, y, QUARTERS)).toBe(expected));

test('calories come from macros, and a macro from the ingredients', () => {
  const toIngredient = (name: string, proteinG: number) => ({ name, quantityGrams: 1, macros: { proteinG } });
  const recipe = {
    servings: 2,
    perServingNutrition: { kcal: 170, proteinG: 20, carbG: 0, fatG: 10 },
    ingredients: [toIngredient('Rice', 0), toIngredient('Beans', 10), toIngredient('Eggs', 26)],
  };
  const shares = (mode: 'kcal' | 'protein') =>
    pieSlices(recipe, mode).map(({ name, grams, share }) => [name, grams, Math.round(share * 100)]);
  expect(shares('kcal')).toEqual([
    ['protein', 20, 47],
    ['carbs', 0, 0],
    ['fat', 10, 53],
  ]);
  expect(shares('protein')).toEqual([
    ['Eggs', 13, 65],
    ['Beans', 5, 25],
    [null, 2, 10],
  ]);
});
