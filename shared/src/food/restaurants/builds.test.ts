/*
 * Runs one small made-up menu through composing, describing, changing, scoring and queueing a
 * build. The expected numbers follow from the fixture's portions and calories, so a change to the
 * menu moves many of them at once. Fixtures are shared between the tests, which works because the
 * build helpers return new arrays and leave their input alone.
 */
import { expect, test } from 'vitest';
import { bestFittingBuild } from './bestFittingBuild.ts';
import { buildQueueLineSpec, selectionFingerprint } from './buildQueueLineSpec.ts';
import type { BuilderMenu, BuildSelection } from './BuilderMenu.ts';
import { canAddPortion, isBuildValid, portionsOf, withPortions, withToggledModifier } from './changeBuild.ts';
import { composeBuild, menuIndexFor } from './composeBuild.ts';
import { defaultMealMismatch } from './defaultMealMismatch.ts';
import { describeBuild } from './describeBuild.ts';
import { fitScore, mealFitTarget } from './mealFit.ts';
import { noMacros } from '../nutrition/diary/entryMacros.ts';

/**
 * The id is the name in lower case. Chicken alone is rich in protein, which lets the fitting test
 * prefer a double portion of it.
 */
const ingredient = (name: string, kcal: number | null, portionGrams: number | null = 100) => ({
  sourceId: name.toLowerCase(),
  name,
  panel: { ...noMacros(), kcal, proteinG: name === 'Chicken' ? 30 : 2 },
  portionGrams,
});
const option = (ingredientSourceId: string, isDefault = false, available = true) => ({
  ingredientSourceId,
  isDefault,
  available,
});

/**
 * The usual build has 200 + 10 + 200 + 100 = 510 kcal and weighs 125 + 100 + 100 + 25 = 350 grams.
 * Nuts have unknown calories, and egg is a default option that isn't available and so is missing
 * from the default selections.
 */
const menu: BuilderMenu = {
  brand: { slug: 'acme', name: 'Acme', color: null, iconUrl: null },
  item: {
    sourceId: '7',
    name: 'Bowl',
    imageUrl: null,
    itemType: 'Bowl',
    baseIngredientSourceId: 'chicken',
    baseModifierSourceIds: ['double', 'aside'],
    alwaysIncludedIngredientSourceIds: ['greens'],
    optionGroups: [
      {
        sourceId: 'grain',
        name: 'Grain',
        least: 1,
        most: 1,
        options: [option('rice', true), option('quinoa')],
      },
      {
        sourceId: 'extra',
        name: 'Extras',
        most: 3,
        options: [option('cheese', true), option('corn'), option('nuts'), option('egg', true, false)],
      },
    ],
  },
  ingredients: [
    ingredient('Chicken', 200, 125),
    ingredient('Greens', 10),
    ingredient('Rice', 200),
    ingredient('Quinoa', 180),
    ingredient('Cheese', 100, 25),
    ingredient('Corn', 50),
    ingredient('Nuts', null),
    ingredient('Egg', 80),
  ],
  modifiers: [
    { sourceId: 'double', name: 'Double', factor: 2, onTheSide: false },
    { sourceId: 'aside', name: 'On the side', factor: 1, onTheSide: true },
  ],
  defaultSelections: [{ ingredientSourceId: 'rice' }, { ingredientSourceId: 'cheese' }],
  defaultMeal: { panel: { ...noMacros(), kcal: 511 } },
  revision: 3,
};
const index = menuIndexFor(menu);
/**
 * The cast promises the type checker that both groups are there.
 */
const [grain, extra] = menu.item.optionGroups as [
  BuilderMenu['item']['optionGroups'][0],
  BuilderMenu['item']['optionGroups'][0],
];
const compose = (selections: BuildSelection[]) => composeBuild(menu, index, selections);

test('a meal holds the base, what is always in it and the choices, each with its portion', () => {
  // Toggling puts the chicken last among the selections, yet the meal lists the base first.
  const changed = withToggledModifier(menu.defaultSelections, menu.item, 'double');
  const meal = compose([...changed, { ingredientSourceId: 'corn', quantity: 2.6 }]);
  expect(meal?.lines.map(({ name, factor, grams }) => [name, factor, grams])).toEqual([
    ['Chicken', 2, 250],
    ['Greens', 1, 100],
    ['Rice', 1, 100],
    ['Cheese', 1, 25],
    ['Corn', 3, 300],
  ]);
  // 400 + 10 + 200 + 100 + 150 kcal: the chicken counts twice, and 2.6 portions of corn are
  // rounded to 3.
  expect(meal).toMatchObject({ panel: { kcal: 860 }, totalGrams: 775 });
});

// Quantities are rounded and kept between 1 and 20; a missing one counts as 1.
test.each([
  [0, 1],
  [-3, 1],
  [undefined, 1],
  [25, 20],
  [2.6, 3],
])('a quantity of %s counts as %s', (quantity, portions) => {
  const selection = { ingredientSourceId: 'corn', ...(quantity !== undefined && { quantity }) };
  // Chosen parts come after the base and what is always included, so the corn is the last line.
  expect(compose([selection])?.lines.at(-1)?.quantity).toBe(portions);
});

test('what is unknown of one part is unknown of the meal, and what is not offered makes none', () => {
  // Only the nutrient that is missing becomes null; fat is known and stays a number.
  expect(compose([{ ingredientSourceId: 'nuts' }])?.panel).toMatchObject({ kcal: null, fatG: 0 });
  // Three ways to get no meal: an option that isn't available, an ingredient that no group offers,
  // and a modifier that the menu doesn't know.
  expect(compose([{ ingredientSourceId: 'egg' }])).toBeNull();
  expect(compose([{ ingredientSourceId: 'lobster' }])).toBeNull();
  expect(compose([{ ingredientSourceId: 'rice', modifierSourceIds: ['flambéed'] }])).toBeNull();
});

test('a build is told by how it differs from the usual one', () => {
  const describe = (selections: BuildSelection[]) => describeBuild(menu, index, selections);
  expect(describe(menu.defaultSelections)).toBeNull();
  expect(describe([{ ingredientSourceId: 'rice' }])).toBe('No Cheese');
  // Five differences: three changed parts, then the rice and cheese that are gone. Three are told
  // and two are counted.
  expect(
    describe([
      { ingredientSourceId: 'chicken', modifierSourceIds: ['double', 'aside'] },
      { ingredientSourceId: 'quinoa' },
      { ingredientSourceId: 'corn', quantity: 2 },
    ]),
  ).toBe('Double On the side Chicken · Quinoa · Corn ×2 +2 more');
});

test('the same build is one line of the tray in whatever order it was chosen, and another build another', () => {
  const [a, b] = [
    { ingredientSourceId: 'rice' },
    { ingredientSourceId: 'chicken', modifierSourceIds: ['x', 'y'] },
  ];
  // Neither the order of the parts, nor that of the modifiers, nor a quantity of 1 written out
  // makes another build.
  expect(selectionFingerprint([a, b])).toBe(
    selectionFingerprint([
      { ...b, modifierSourceIds: ['y', 'x'] },
      { ...a, quantity: 1 },
    ]),
  );
  expect(selectionFingerprint([a])).not.toBe(selectionFingerprint([{ ...a, quantity: 2 }]));
  // Pins the hash itself, so that another way of computing it shows up here.
  expect(selectionFingerprint([{ ingredientSourceId: 'ab' }])).toBe((97 * 31 + 98).toString(36));

  const meal = compose(menu.defaultSelections);
  if (!meal) throw new Error('The usual build makes a meal.');
  const spec = buildQueueLineSpec(menu, meal, menu.defaultSelections);
  // 510 kcal in 350 grams make 145.71 per 100 grams. Rice and cheese are the two choices.
  expect(spec).toMatchObject({
    name: 'Acme · Bowl',
    servingGrams: 350,
    servingLabel: '1 bowl · 2 choices',
    loggedVia: 'BRAND_BUILDER',
    food: { kcalPer100g: 145.71, kcalPerServing: 510 },
  });
  // A name that already holds the brand, in whatever case, doesn't get it in front again. Without
  // a weight the serving counts as 100 grams, so both calorie figures are 510.
  const own = { ...menu, item: { ...menu.item, name: 'The ACME bowl' } };
  const weightless = buildQueueLineSpec(own, { ...meal, totalGrams: null }, []);
  expect(weightless).toMatchObject({ name: 'The ACME bowl', servingGrams: 100, food: { kcalPer100g: 510 } });
});

test('our sum may differ from what the restaurant says by one kilocalorie', () => {
  // 510 against 511 is within the tolerance; 512 is two off and gets reported.
  expect(defaultMealMismatch(menu, index)).toBeNull();
  const other = { ...menu, defaultMeal: { panel: { ...noMacros(), kcal: 512 } } };
  expect(defaultMealMismatch(other, index)).toBe(
    'brand build self-check: acme/7 local 510 kcal vs published 512 kcal (r3)',
  );
});

test('a group takes as much as belongs to it, and the base forgets a change that is undone', () => {
  // The grain group takes one portion at most, so quinoa pushes the rice out. Taking it away again
  // leaves less than the one portion the group needs.
  const quinoa = withPortions(menu.defaultSelections, grain, 'quinoa', 1);
  expect(portionsOf(quinoa, 'rice')).toBe(0);
  expect(isBuildValid(menu.item, quinoa)).toBe(true);
  expect(isBuildValid(menu.item, withPortions(quinoa, grain, 'quinoa', 0))).toBe(false);
  const full = withPortions(quinoa, extra, 'corn', 2);
  // One cheese and two corn fill the extras. The grain group still says yes, because a new grain
  // replaces the old one.
  expect([canAddPortion(extra, full), canAddPortion(grain, full)]).toEqual([false, true]);
  const toggled = withToggledModifier(quinoa, menu.item, 'aside');
  expect(withToggledModifier(toggled, menu.item, 'aside')).toEqual(quinoa);
});

const daily = { kcal: 2000, protein: 150, carb: 200, fat: 70 };
const nothing = { kcal: 0, proteinG: 0, carbG: 0, fatG: 0 };

// With 1100 of 2000 kcal eaten, 900 are left: 700 for dinner and 200 for the snack. A first meal
// at dinner is capped at half the day, 1000, and a day already over its target leaves 0. CUSTOM
// gets what a snack would.
test.each([
  ['BREAKFAST', [], 0, 500],
  ['DINNER', ['BREAKFAST', 'LUNCH'], 1100, 700],
  ['DINNER', [], 0, 1000],
  ['DINNER', ['BREAKFAST', 'LUNCH', 'SNACK'], 2100, 0],
  ['SNACK', ['BREAKFAST', 'LUNCH'], 1100, 200],
  ['CUSTOM', ['BREAKFAST', 'LUNCH'], 1100, 200],
] as const)('%s after %j and %i kcal may have %i kcal', (slot, loggedSlots, kcal, left) =>
  expect(mealFitTarget({ daily, consumed: { ...nothing, kcal }, loggedSlots, slot }).kcal).toBe(left),
);

test('who wants to lose weight is bothered by too much, and who wants to gain by too little', () => {
  const target = { kcal: 600, protein: 40, carb: 60, fat: 20 };
  // Protein, carbs and fat are right on target, so the calories alone make the difference.
  const meal = (kcal: number | null) => ({ kcal, proteinG: 40, carbG: 60, fatG: 20 });
  const score = (kcal: number, goal: 'LOSE' | 'GAIN') => fitScore(meal(kcal), target, goal) ?? 0;
  expect(fitScore(meal(600), target, 'MAINTAIN')).toBe(100);
  expect(fitScore(meal(null), target, 'LOSE')).toBeNull();
  // Both miss by 150 of 600 kcal. For LOSE that gives 96 points below the target and 85 above it;
  // for GAIN 87 below and 93 above.
  expect(score(450, 'LOSE')).toBeGreaterThan(score(750, 'LOSE'));
  expect(score(750, 'GAIN')).toBeGreaterThan(score(450, 'GAIN'));
});

test('a dish is offered as it fits best, with a few changes that can be ordered', () => {
  // The usual build has 510 kcal and 36 g of protein, for 74 points. Doubling the chicken makes
  // 710 kcal and 66 g, for 100.
  const target = { kcal: 720, protein: 65, carb: 0, fat: 0 };
  const best = bestFittingBuild(menu, target, 'MAINTAIN');
  expect(best?.build).toContainEqual({ ingredientSourceId: 'chicken', modifierSourceIds: ['double'] });
  // An empty build lacks its grain and is invalid, so a null result fails here too.
  expect(isBuildValid(menu.item, best?.build ?? [])).toBe(true);
  expect(best?.score).toBeGreaterThan(90);
});
