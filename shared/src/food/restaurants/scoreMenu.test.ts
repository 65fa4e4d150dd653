/*
 * Checks which dishes a person is offered, and what a dish is refused for. Small factories make
 * dishes, ingredients and options, and `score` sends one dish at a time through `scoreMenu` with a
 * fixed target. A plain dish is judged as a whole, while the wrap finds its builder in the map and
 * may leave parts out.
 */
import { expect, test } from 'vitest';
import type { Eater } from '../diets/refusedIn.ts';
import type { MenuItem } from '../food-engine/look-ups/BrandMenu.ts';
import type { BuilderMenu } from './BuilderMenu.ts';
import { noMacros } from '../nutrition/diary/entryMacros.ts';
import { scoreMenu } from './scoreMenu.ts';

/**
 * Without `contains` the key is left out, which means that nobody knows what is in the dish. An
 * empty list stays, and says that the contents are known.
 */
const dish = (name: string, contains: MenuItem['contains'], madeOf: string[] = []): MenuItem => ({
  sourceId: name,
  name,
  imageUrl: null,
  defaultPanel: { kcal: 600 },
  basePanel: null,
  defaultGrams: 300,
  madeOf,
  ...(contains && { contains }),
});
const part = (name: string, contains: MenuItem['contains'] = []) => ({
  sourceId: name,
  name,
  contains,
  panel: { ...noMacros(), kcal: 200 },
  portionGrams: 100,
});
const choice = (ingredientSourceId: string, isDefault = false) => ({
  ingredientSourceId,
  isDefault,
  available: true,
});
const wrap: MenuItem = { ...dish('Wrap', ['WHEAT', 'MILK', 'POULTRY']), builderUrl: 'wrap' };
/**
 * The hull takes exactly one option, so the tortilla can only give way to the leaf. The cheese may
 * go without a replacement, but the chicken is the base and stands in no option group.
 */
const builder: BuilderMenu = {
  brand: { slug: 'acme', name: 'Acme', color: null, iconUrl: null },
  item: {
    sourceId: 'Wrap',
    name: 'Wrap',
    imageUrl: null,
    baseIngredientSourceId: 'chicken',
    baseModifierSourceIds: [],
    alwaysIncludedIngredientSourceIds: [],
    optionGroups: [
      {
        sourceId: 'hull',
        name: 'Hull',
        least: 1,
        most: 1,
        options: [choice('tortilla', true), choice('leaf')],
      },
      { sourceId: 'extras', name: 'Extras', options: [choice('cheese', true)] },
    ],
  },
  ingredients: [
    part('chicken', ['POULTRY']),
    part('tortilla', ['WHEAT']),
    part('leaf'),
    part('cheese', ['MILK']),
  ],
  modifiers: [],
  defaultSelections: [{ ingredientSourceId: 'tortilla' }, { ingredientSourceId: 'cheese' }],
  revision: 1,
};

/**
 * The target is always set and the dishes have calories, so a missing score speaks of the eater.
 */
const score = (item: MenuItem, eater: Eater | null) => {
  const fit = { target: { kcal: 600, protein: 0, carb: 0, fat: 0 }, goal: 'MAINTAIN', eater } as const;
  const [scored] = scoreMenu([item], new Map([['wrap', builder]]), fit);
  return {
    ...scored,
    refused: scored?.refused.map(({ source }) => source),
    hasScore: scored?.score !== null,
  };
};

// Each dish here tells its contents, so the score hangs on `refused` alone. Dairy that is both
// avoided and an allergen is named once.
test.each<[string, MenuItem, Eater | null, string[]]>([
  ['nobody known', dish('Pizza', ['MILK', 'WHEAT']), null, []],
  ['an allergy', dish('Pizza', ['MILK', 'WHEAT']), { avoidAllergens: ['MILK'] }, ['Dairy']],
  [
    'a food and its allergen',
    dish('Pizza', ['MILK']),
    { avoidFoods: ['Dairy'], avoidAllergens: ['MILK'] },
    ['Dairy'],
  ],
  ['a diet, however it is spelt', dish('Stew', ['RED_MEAT', 'POULTRY']), { diets: ['VEGETARIAN'] }, ['Meat']],
  ['a diet of amounts', dish('Stew', ['RED_MEAT']), { diets: ['Balanced', 'Keto'] }, []],
  [
    'a food among the ingredients',
    dish('Risotto', [], ['rice', 'fried mushroom']),
    { avoidFoods: ['Mushrooms'] },
    ['Mushrooms'],
  ],
  ['a food in another script', dish('Risotto', []), { avoidFoods: ['грибы', ' '] }, []],
  ['another word that holds the food', dish('Peanut bar', []), { avoidFoods: ['pea'] }, []],
])('a dish fits only who eats it: %s', (_case, item, eater, refused) =>
  expect(score(item, eater)).toMatchObject({ refused, hasScore: refused.length === 0 }),
);

test('a dish that tells nothing of its contents fits only who eats everything', () => {
  const unknown = dish('Surprise', undefined);
  // Nothing can be named as refused, yet an allergy needs to know the contents, so the score stays
  // null.
  expect(score(unknown, { avoidAllergens: ['PEANUTS'] })).toMatchObject({ refused: [], hasScore: false });
  expect(score(unknown, { diets: ['Balanced'] }).hasScore).toBe(true);
});

test('a dish that people put together is offered without what they avoid, if it can do without it', () => {
  expect(score(wrap, { avoidAllergens: ['MILK', 'WHEAT'] })).toMatchObject({
    refused: [],
    build: [{ ingredientSourceId: 'leaf' }],
    summary: 'leaf · No tortilla · No cheese',
  });
  // No build is free of chicken, so the wrap is judged whole, by its own `contains`. That is why
  // dairy is named too, though the cheese could be left out.
  expect(score(wrap, { diets: ['Vegan'] })).toMatchObject({ refused: ['Dairy', 'Meat'], hasScore: false });
});
