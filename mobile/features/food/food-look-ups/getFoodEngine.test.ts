import { expect, test } from 'vitest';
import { FOOD_PACK } from './foodPack.generated';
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
  const own = [
    { customFoodId: 'a', name: 'Greek yogurt', per100g: { kcal: 222 } },
    { customFoodId: 'b', name: 'Mumbo bar', servingSizeG: 40, per100g: { kcal: 450 } },
  ];
  takeOwnFoods(own);
  expect([kcalOf('100 g greek yogurt'), kcalOf('two mumbo bars')]).toEqual([222, 360]);
  takeOwnFoods([]);
  expect(kcalOf('100 g greek yogurt')).toBe(usual);
});
