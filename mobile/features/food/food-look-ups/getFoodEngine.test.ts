import { expect, test } from 'vitest';
import { FOOD_PACK } from './foodPack';
import { foodEngineRevision, getFoodEngine, installFoodPack, takeOwnFoods } from './getFoodEngine';

test('only a newer pack that can be read replaces the one in use', () => {
  const builtIn = getFoodEngine();
  const newer = { ...FOOD_PACK, revision: FOOD_PACK.revision + 1 };
  const nameless = { ...newer, nodes: [...FOOD_PACK.nodes, { i: 'ghost', n: '' }] };
  for (const pack of [FOOD_PACK, { ...newer, v: 2 }, nameless]) expect(installFoodPack(pack)).toBe(false);
  expect(getFoodEngine()).toBe(builtIn);

  expect(installFoodPack(newer)).toBe(true);
  expect(foodEngineRevision()).toBe(newer.revision);
  expect(installFoodPack(newer)).toBe(false);
});

test('a food that somebody has put right or typed in has their numbers', () => {
  const kcalOf = (text: string) => getFoodEngine().interpret(text).items[0]?.nutrients.kcal;
  const usual = kcalOf('100 g greek yogurt');
  const withChicken = kcalOf('a chicken burrito');
  const own = [
    { customFoodId: 'a', name: 'Greek yogurt', per100g: { kcal: 222 } },
    { customFoodId: 'b', name: 'Mumbo bar', servingSizeG: 40, per100g: { kcal: 450 } },
    {
      customFoodId: 'c',
      name: 'White bread',
      servingSizeG: 40,
      servingLabel: '1 slice',
      per100g: { kcal: 300 },
    },
    {
      customFoodId: 'd',
      name: 'Rice, cooked',
      servingSizeG: 100,
      servingLabel: '100 g',
      per100g: { kcal: 200 },
    },
    {
      customFoodId: 'e',
      name: 'Burrito',
      servingSizeG: 300,
      servingLabel: '1 piece',
      per100g: { kcal: 100 },
    },
    {
      customFoodId: 'f',
      name: 'Oat cookies',
      brand: 'Mumbo',
      servingSizeG: 30,
      servingLabel: '2 cookies',
      per100g: { kcal: 500 },
    },
  ];
  takeOwnFoods(own);
  const now = {
    '100 g greek yogurt': 222,
    'two mumbo bars': 360,
    'two slices of bread': 240,
    'a cup of rice': 316,
    'two burritos': 600,
    'a chicken burrito': withChicken,
    'four mumbo oat cookies': 300,
  };
  expect(Object.fromEntries(Object.keys(now).map((text) => [text, kcalOf(text)]))).toEqual(now);
  takeOwnFoods([]);
  expect(kcalOf('100 g greek yogurt')).toBe(usual);
});
