import { expect, test } from 'vitest';
import { truthfulMarks } from './recipeContents.ts';

const MARKS = ['Vegan', 'Dairy-free', 'Nut-free', 'Keto', 'Family favourite'];

test.each<[string, Partial<Parameters<typeof truthfulMarks>[0]>, string[]]>([
  ['cheddar', { ingredients: [{ name: 'Cheddar' }] }, ['Nut-free', 'Keto', 'Family favourite']],
  ['a food that only the server knows', { allergens: ['MILK'] }, ['Nut-free', 'Keto', 'Family favourite']],
  [
    'peanuts',
    { ingredients: [{ name: 'Roasted peanuts' }] },
    ['Vegan', 'Dairy-free', 'Keto', 'Family favourite'],
  ],
  ['nothing that is known', { ingredients: [{ name: 'Xyzzy' }], dietFlags: [] }, MARKS],
  ['much sugar', { dietFlags: ['Vegan'] }, ['Vegan', 'Dairy-free', 'Nut-free', 'Family favourite']],
])('of a dish with %s, marks that are not true are left out', (_dish, contents, shown) => {
  const dish = { dietTags: MARKS, ingredients: [], allergens: null, dietFlags: null, ...contents };
  expect(truthfulMarks(dish)).toEqual(shown);
});
