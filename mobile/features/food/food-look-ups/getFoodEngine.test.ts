import { expect, test } from 'vitest';
import { FOOD_PACK } from './foodPack.generated';
import { foodEngineRevision, getFoodEngine, installFoodPack } from './getFoodEngine';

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
