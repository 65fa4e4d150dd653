import type { FoodSnapshot } from '@corvanta/shared/src/nutrition/FoodSnapshot';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';

let server: RunningServer;
let mia: ReturnType<typeof signedIn>;

beforeAll(async () => {
  server = await start();
  mia = signedIn(server, 'mia');
});
afterAll(() => server.close());

async function search(query: string, pageSize = 10) {
  const path = `/foods/search?query=${encodeURIComponent(query)}&pageSize=${pageSize}`;
  const { data } = await callApi<{ results: FoodSnapshot[] }>(server, 'GET', path, mia);
  return data.results;
}

test.each([
  ['banana', 'Banana'],
  ['ban', 'Banana'],
  ['eggs', 'Egg'],
  ['chicken', 'Chicken breast'],
  ['grilled chicken', 'Chicken breast'],
  ['milk', 'Whole milk'],
  ['blue chees', 'Blue cheese'],
  ['toast', 'Toast'],
  ['latte', undefined],
  ['oj', 'Orange juice'],
  ['cheeseburger', 'Cheeseburger'],
  ['rice', 'White rice'],
  ['piña colada', 'Piña colada'],
  ['peach yellow', 'Peach'],
  ['zzyzx', undefined],
])('what people type finds what they mean first: %s', async (query, name) => {
  expect((await search(query))[0]?.name).toBe(name);
});

test('a food comes with its serving and what is known of it, and no more than asked for', async () => {
  const [banana, ...others] = await search('banana', 3);
  expect(banana).toMatchObject({
    foodItemId: 'food-09040',
    servingSizeG: 118,
    servingLabel: '1 medium',
    kcalPer100g: 89,
    kcalPerServing: 105,
    proteinPer100g: 1.09,
    brand: null,
  });
  expect(others).toHaveLength(2);
});
