import { expect, test } from 'vitest';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { readMealPlannerDefaults, writeMealPlannerDefaults } from './mealPlannerDefaults';

test.each([
  ['{"mealsPerDay":12,"eatPlaces":["home",3]}', { mealsPerDay: 8, eatPlaces: ['home'] }],
  ['{"mealsPerDay":0}', { mealsPerDay: 1, eatPlaces: [] }],
  ['{"mealsPerDay":"2.6"}', { mealsPerDay: 3, eatPlaces: [] }],
  ['{}', { mealsPerDay: 4, eatPlaces: [] }],
  ['{', null],
])('%s reads as %o', async (stored, expected) => {
  await keyValueStore.set('mealPlannerDefaults:v1:mia', stored);
  expect(await readMealPlannerDefaults(' mia ')).toEqual(expected);
});

test('who is not signed in has defaults, too', async () => {
  expect(await readMealPlannerDefaults('  ')).toBeNull();
  const defaults = { mealsPerDay: 3, eatPlaces: ['out'] };
  await writeMealPlannerDefaults(null, defaults);
  expect(await readMealPlannerDefaults('  ')).toEqual(defaults);
});
