/*
 * Tests the hand-written recipes as much as the code that reads them. It checks that energy and
 * macros agree, that there is enough choice for each meal and diet, and that food names are
 * understood by the content rules and the search. A new or changed recipe can therefore fail here
 * without any change to the code.
 */
import { big9AllergenEnum } from '@corvanta/shared/src/api/valueSets/big9AllergenEnum.generated';
import { recipeMealSlotsEnum } from '@corvanta/shared/src/api/valueSets/recipeMealSlotsEnum.generated';
import { expect, test } from 'vitest';
import { contentsOf } from '@corvanta/shared/src/food/diets/foodContents';
import { refusedIn } from '@corvanta/shared/src/food/diets/refusedIn';
import { sameFoodKey } from '@corvanta/shared/src/food/meals/foodNameKey';
import { suits } from '../meal-plans/eaters.ts';
import { filterRecipes } from './filterRecipes.ts';
import { getRecipeLibrary } from './recipeLibrary.ts';

/**
 * Built while the tests are collected, so a table entry that can't be read stops the whole file
 * before a test runs.
 */
const library = getRecipeLibrary();

test.each(library.map((recipe) => [recipe.name, recipe] as const))('%s is a meal', (_name, recipe) => {
  const { kcal, proteinG, carbG, fatG, fiberG } = recipe.perServingNutrition ?? {};
  expect(kcal).toBeGreaterThan(80);
  expect(kcal).toBeLessThan(950);
  // Energy and macros are measured apart. A wrong weight or food shows where they part.
  const fromMacros = 4 * (proteinG ?? 0) + 4 * (carbG ?? 0) + 9 * (fatG ?? 0);
  // With 20 g of protein, 40 g of carbohydrates, 10 g of fat and 5 g of fiber, the macros give 330
  // kcal and the margin is 69.6, so 399 kcal passes and 400 fails. Fiber widens the margin because
  // it yields less energy than other carbohydrates.
  expect(Math.abs((kcal ?? 0) - fromMacros)).toBeLessThan(20 + 0.12 * fromMacros + 2 * (fiberG ?? 0));

  // Every ingredient has to be named in a step. The reverse, a step that names something unlisted,
  // already throws when the library is built.
  const used = new Set(recipe.instructions?.flatMap(({ ingredientNames = [] }) => ingredientNames));
  expect(recipe.ingredients?.filter(({ name }) => !used.has(name))).toEqual([]);
});

test('there is something for every meal, whatever people eat and avoid', () => {
  // The diets come from the recipes themselves, so the count below makes sure that the loop has
  // something to check.
  const diets = new Set(library.flatMap(({ rolledDietFlags }) => rolledDietFlags ?? []));
  expect(diets.size).toBeGreaterThanOrEqual(10);
  for (const meal of Object.values(recipeMealSlotsEnum)) {
    const forMeal = library.filter(({ mealSlots }) => mealSlots?.includes(meal));
    for (const diet of diets) {
      const fitting = forMeal.filter(({ rolledDietFlags }) => rolledDietFlags?.includes(diet));
      expect(fitting.length, `${diet} ${meal}`).toBeGreaterThanOrEqual(4);
    }
    // Four vegan dishes and four low-carb ones don't mean that any is both, so pairs are counted
    // on their own.
    for (const diet of ['Vegetarian', 'Vegan']) {
      for (const amounts of ['Low-carb', 'High-protein']) {
        const eater = { diets: [diet, amounts], avoidAllergens: [], avoidFoods: [] };
        const fitting = forMeal.filter((recipe) => suits(recipe, eater));
        expect(fitting.length, `${diet} ${amounts} ${meal}`).toBeGreaterThanOrEqual(4);
      }
    }
    for (const allergen of Object.values(big9AllergenEnum)) {
      const safe = forMeal.filter(({ rolledAllergens }) => !rolledAllergens?.includes(allergen));
      expect(safe.length, `${meal} without ${allergen}`).toBeGreaterThanOrEqual(12);
    }
  }
});

test('foods that are sold dry and in cans say which is meant, and are one with what recipes called them before', () => {
  const names = library.flatMap(({ ingredients = [] }) => ingredients.map(({ name }) => name));
  const sold = /\b(beans|chickpeas|lentils|noodles|pasta|rice|quinoa|bulgur|couscous)\b/i;
  // Leaves out names that have such a word but mean another food, like rice vinegar.
  const meant = names.filter((name) => sold.test(name) && !/green beans|cauliflower|vinegar/i.test(name));
  // An empty list would pass all that follows.
  expect(meant.length).toBeGreaterThan(30);
  expect(meant.filter((name) => !/^Canned |, dry$/.test(name))).toEqual([]);
  for (const name of meant) {
    // "White rice, dry" was "White rice", and "Canned chickpeas" was "chickpeas".
    const before = name.replace(/^Canned |, dry$/g, '');
    expect(sameFoodKey(name)).toBe(sameFoodKey(before));
    const eater = { diets: [], avoidAllergens: [], avoidFoods: [before] };
    // Somebody who avoids the old name must be refused the new one. Without a refusal the list
    // holds just the name, and the failure shows which.
    expect([name, ...refusedIn({ name: '', madeOf: [name] }, eater)]).not.toEqual([name]);
  }
});

// The contents must match exactly, apart from their order. Several names hide a word that
// misleads, such as the butter and the nut in "Butternut squash".
test.each([
  ['Peanut butter', ['PEANUTS', 'LEGUME']],
  ['Coconut milk', []],
  ['Almond milk', ['TREE_NUTS']],
  ['Soy protein powder', ['SOY', 'LEGUME']],
  ['Buttermilk', ['MILK']],
  ['Butternut squash', []],
  ['Eggplant', []],
  ['Egg noodles', ['EGGS', 'WHEAT', 'GLUTEN', 'GRAIN']],
  ['Rice noodles', ['GRAIN']],
  ['Corn tortilla', ['GRAIN']],
  ['Burger bun', ['WHEAT', 'GLUTEN', 'GRAIN']],
  ['Soy sauce', ['WHEAT', 'SOY', 'GLUTEN', 'GRAIN', 'LEGUME']],
  ['Caesar dressing', ['MILK', 'EGGS', 'FISH']],
])('%s contains %j', (name, contents) =>
  expect([...contentsOf([name])].toSorted()).toEqual(contents.toSorted()),
);

// Spanish words find English recipes, also without accents, and two words may come from different
// ingredients.
test.each([
  ['eggplant', 'Eggplant and Chickpea Stew'],
  ['berenjena', 'Eggplant and Chickpea Stew'],
  ['limon camaron', 'Shrimp and Avocado Salad'],
])('"%s" finds %s', (search, name) => {
  const found = filterRecipes(
    library.map((recipe) => ({ ...recipe })),
    { search },
  );
  expect(found.map((recipe) => recipe.name)).toContain(name);
});
