/*
 * Checks what a recipe's contents do to its marks and to the people who avoid them. One table runs
 * marks through `truthfulMarks`, the other runs single ingredients through `refusedInRecipe`, with
 * names that must be refused beside similar ones that must not.
 */
import { expect, test } from 'vitest';
import { refusedInRecipe, truthfulMarks } from './recipeContents.ts';
import type { Eater } from './refusedIn.ts';

/**
 * "Keto" is decided by the server's diets when there are some, the others by the contents. "Family
 * favourite" is no diet and has to survive every case.
 */
const MARKS = ['Vegan', 'Dairy-free', 'Nut-free', 'Keto', 'Family favourite'];

// With "Vegan" as the only fitting diet, "Keto" goes; with an empty list nothing is known about
// amounts, so it stays.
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
  // The case is spread last, so it replaces only the defaults that it names.
  const dish = { dietTags: MARKS, ingredients: [], allergens: null, dietFlags: null, ...contents };
  expect(truthfulMarks(dish)).toEqual(shown);
});

test.each<[eater: Eater, within: string[], without: string[]]>([
  [
    { avoidFoods: ['Peanuts'] },
    ['PB&J sandwich', 'Peanutbutter cookies', 'Maní tostado', 'Trail mix'],
    ['Pea soup', 'Pecans'],
  ],
  [
    { avoidFoods: ['Gluten'] },
    ['Pie crust', 'French rolls', 'Popovers', 'Gingersnaps', 'Turkey sub', 'Brownies'],
    ['Gluten-free pie crust', 'Corn tostadas', 'Rolled grouper'],
  ],
  [
    { avoidFoods: ['Celiac disease'] },
    [
      'Corn flakes',
      'Turkey gravy',
      'Lasagne',
      'Mac and cheese',
      'Chow mein',
      'Meatballs',
      'Porridge',
      'Pale ale',
    ],
    [
      'Gluten-free gravy',
      'Ginger ale',
      'Rice bran oil',
      'Rice cereal',
      'Ground beef, crumbles',
      'Chili flakes',
    ],
  ],
  [{ avoidFoods: ['Dairy'] }, ['Iced mocha', 'Half-and-half', 'Cheesecakes'], ['Mochi', 'Cocoa powder']],
  [{ avoidFoods: ['Pork'] }, ['Kielbasa', 'Bologna', 'Frankfurters'], ['Turkey kielbasa', 'Beef brisket']],
  [
    { diets: ['Vegetarian'] },
    ['Hot dogs', 'Bratwurst', 'Hamburgers', 'Ground elk'],
    ['Goat cheese', 'Veggie hot dogs'],
  ],
  [
    { avoidAllergens: ['FISH'] },
    ['Whitefish', 'Orange roughy', 'Smoked sablefish', 'Northern pike'],
    ['Crayfish', 'Chicken'],
  ],
  [
    { avoidAllergens: ['EGGS'] },
    ['Breakfast burrito', 'Cream puffs', 'Meringues'],
    ['Bean burrito', 'Eggplants'],
  ],
])('for %j an ingredient is refused by its usual names, and no other is', (eater, within, without) => {
  // The allergens are null and the dish's name tells no food, so a refusal can only come from the
  // ingredient.
  const isRefused = (name: string) =>
    refusedInRecipe({ name: 'Friday', ingredients: [{ name }], allergens: null }, eater).length > 0;
  // Comparing the wrong names with an empty list makes a failure show all of them at once.
  expect(within.filter((name) => !isRefused(name))).toEqual([]);
  expect(without.filter(isRefused)).toEqual([]);
});
