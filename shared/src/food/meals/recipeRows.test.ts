import { expect, it } from 'vitest';
import { toFoodSnapshot } from '../nutrition/toFoodSnapshot.ts';
import {
  buildServingOptions,
  ingredientsToUpsert,
  initialServingState,
  pickedIngredientRow,
  toIngredientRow,
} from './recipeRows.ts';

const BREAD = toFoodSnapshot({
  foodItemId: 'bread',
  name: 'Bread',
  servingLabel: '2 slices',
  servingSizeG: 56,
});
const pick = (unit: 'serving' | 'g', quantity: number, servingLabel: string | null) =>
  pickedIngredientRow({ food: BREAD, grams: 84, quantity, unit, servingLabel }, 'k');

it('keeps a picked food with its amount as people say it', () => {
  const row = pick('serving', 3, '1 slice');
  expect(ingredientsToUpsert([row])).toEqual([
    {
      name: 'Bread',
      quantityGrams: 84,
      displayQuantity: 3,
      displayUnit: 'slice',
      foodItemId: 'bread',
      offFoodId: null,
      customFoodId: null,
    },
  ]);
  expect(pick('g', 84, null)).toMatchObject({ displayQuantity: 84, displayUnit: 'g' });
  expect(pick('serving', 2, 'tin')).toMatchObject({ displayQuantity: 2, displayUnit: 'serving' });
});

it('counts an amount in its own unit, in that of the serving, or in grams', () => {
  const row = { ...pick('g', 84, null), displayQuantity: 2, displayUnit: 'cup' };
  expect(initialServingState(row)).toEqual({ quantity: 2, unit: 'cup', gramsPerUnit: 42 });
  expect(buildServingOptions(row)).toEqual([
    { unit: 'cup', gramsPerUnit: 42 },
    { unit: 'slice', gramsPerUnit: 28 },
    { unit: 'g', gramsPerUnit: 1 },
  ]);
  const bare = toIngredientRow({ customFoodId: 'c' }, 'k');
  expect(bare).toEqual({ key: 'k', name: 'Ingredient', quantityGrams: 0, customFoodId: 'c' });
  expect(buildServingOptions(bare)).toEqual([{ unit: 'g', gramsPerUnit: 1 }]);
});
