import { expect, test } from 'vitest';
import { offLabelBasisScale } from './offLabelBasisScale';
import { offProductToFood } from './offProductToFood';

const label = {
  code: '081100000015',
  product_name: 'Crackers',
  serving_quantity: '30 g',
  nutriments: {
    'energy-kcal_100g': 120,
    proteins_100g: 3,
    carbohydrates_100g: 22,
    fat_100g: '2.5',
    fiber_100g: 1,
    sodium_100g: 0.2,
  },
};
const with100g = (values: Record<string, unknown>) => ({ nutriments: { ...label.nutriments, ...values } });

test.each([
  ['a label whose serving stands for 100 g', {}, 100 / 30],
  ['a code from elsewhere', { code: '4001000000010' }, 1],
  ['a product said to be counted by serving', { nutrition_data_per: 'serving' }, 1],
  ['a serving near 100 g', { serving_quantity: 97 }, 1],
  ['too few values to tell', with100g({ fiber_100g: 0, fat_100g: undefined }), 1],
  ['a value that no label prints', with100g({ proteins_100g: 3.3 }), 1],
  ['more energy than fat has', with100g({ 'energy-kcal_100g': 280 }), 1],
])('%s', (_case, change, scale) => {
  expect(offLabelBasisScale({ ...label, ...change })).toBe(scale);
});

test('a corrected product keeps what its label says as its serving', () => {
  expect(offProductToFood(label)).toMatchObject({
    offFoodId: '081100000015',
    servingSizeG: 30,
    kcalPer100g: expect.closeTo(400),
    kcalPerServing: 120,
    sodiumMgPer100g: expect.closeTo(666.67),
    sugarPer100g: null,
  });
});

test('kilojoules do where calories are missing, and a product without either is no food', () => {
  const inKilojoules = { code: '1', product_name: ' Mix ', nutriments: { 'energy-kj_100g': 418.4 } };
  expect(offProductToFood(inKilojoules)).toMatchObject({ name: 'Mix', kcalPer100g: expect.closeTo(100) });
  expect(offProductToFood({ ...inKilojoules, nutriments: { fat_100g: 3 } })).toBeNull();
});
