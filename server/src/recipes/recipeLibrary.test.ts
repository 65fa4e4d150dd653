import { expect, test } from 'vitest';
import { getRecipeLibrary } from './recipeLibrary.ts';

const library = getRecipeLibrary();

test.each(library.map((recipe) => [recipe.name, recipe] as const))('%s is a meal', (_name, recipe) => {
  const { kcal, proteinG, carbG, fatG, fiberG } = recipe.perServingNutrition ?? {};
  expect(kcal).toBeGreaterThan(80);
  expect(kcal).toBeLessThan(950);
  // Energy and macros are measured apart. A wrong weight or food shows where they part.
  const fromMacros = 4 * (proteinG ?? 0) + 4 * (carbG ?? 0) + 9 * (fatG ?? 0);
  expect(Math.abs((kcal ?? 0) - fromMacros)).toBeLessThan(20 + 0.12 * fromMacros + 2 * (fiberG ?? 0));

  const used = new Set(recipe.instructions?.flatMap(({ ingredientNames = [] }) => ingredientNames));
  expect(recipe.ingredients?.filter(({ name }) => !used.has(name))).toEqual([]);
});
