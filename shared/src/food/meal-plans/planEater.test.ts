/*
 * Checks two answers about the same one-day plan with a single food or recipe in it: the names
 * that unknownInPlan lists, and whether hasUnknownFood finds anything unsure. The helpers send
 * their data through the real snapshot functions and addItem, so the cases also depend on those.
 */
import { expect, test } from 'vitest';
import { toFoodSnapshot } from '../nutrition/toFoodSnapshot.ts';
import { createMealPlan } from './createMealPlan.ts';
import { addItem } from './editItems.ts';
import { hasUnknownFood, unknownInPlan } from './planEater.ts';
import { snapshotFood, snapshotRecipe } from './planSnapshots.ts';

const rest = { title: null, macros: null, notes: null, quantity: 1 } as const;
const plan = createMealPlan({ mealPlanId: 'week', dayCount: 1 });
const mealId = plan.days[0]?.meals[0]?.id ?? '';

const withFood = (food: Parameters<typeof toFoodSnapshot>[0]) => {
  const snapshot = snapshotFood(toFoodSnapshot(food));
  const item = { ...rest, kind: 'FOOD', snapshotKey: snapshot.key, unit: 'SERVING' } as const;
  return addItem(plan, mealId, item, { food: snapshot });
};
/**
 * The case's fields are spread last and can replace the name or the macros. The allergens must be
 * given: without them the snapshot holds null, and unknownInPlan would list "Omelet" instead of
 * looking at the ingredients.
 */
const withRecipe = (ingredient: object) => {
  const recipe = snapshotRecipe({
    recipeId: 'r',
    name: 'Omelet',
    rolledAllergens: ['EGGS'],
    ingredients: [{ name: 'Crunchy thing', quantityGrams: 30, macros: { kcal: 9 }, ...ingredient }],
  });
  return addItem(plan, mealId, { ...rest, kind: 'RECIPE', snapshotKey: recipe.key, unit: null }, { recipe });
};

// The two answers may differ: "Butter" tells what it is, so no name is listed, but its brand still
// makes the plan unsure.
test.each([
  ['a banana', withFood({ name: 'Banana', foodItemId: 'food-banana' }), [], false],
  ['a drink that may be anything', withFood({ name: 'Energy drink', foodItemId: 'food-energy' }), [], true],
  ['a brand’s butter', withFood({ name: 'Butter', brand: 'Farm', offFoodId: '1' }), [], true],
  ['a package', withFood({ name: 'Crunchy thing', offFoodId: '1' }), ['Crunchy thing'], true],
  ['a recipe with a package', withRecipe({ offFoodId: '1' }), ['Crunchy thing'], true],
  ['a recipe with a brand’s cookies', withRecipe({ name: 'Cookies', offFoodId: '1' }), [], true],
  ['a recipe with what nobody knows', withRecipe({ macros: null }), ['Crunchy thing'], true],
  ['a recipe of known foods', withRecipe({ foodItemId: 'food-thing' }), [], false],
])('of a plan with %s nobody knows %j', (_what, planned, unknown, isUnsure) => {
  expect(unknownInPlan(planned)).toEqual(unknown);
  expect(hasUnknownFood(planned)).toBe(isUnsure);
});
