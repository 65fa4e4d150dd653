/*
 * Pins down how amounts are worded, scaled and read, mostly as tables of input and expected
 * result. The rows sit at the edges where a unit changes, a value rounds to nothing or a name only
 * looks like another. A changed threshold or rounding step in the amount helpers shows up here
 * first.
 */
import { expect, it } from 'vitest';
import { formatUnitAmount, formatWeight, householdText } from './amountTexts.ts';
import { ingredientAmountParts, scaleIngredientForCooking } from './ingredientAmounts.ts';
import { pluralizeUnit } from './kitchenMeasure.ts';
import { readFoodLine } from './readFoodLine.ts';

// 0.04 g rounds to zero and gives an empty text, while 453.6 g just reaches the 16 ounces that
// make a pound.
it.each([
  [1250, 'metric', '1.3 kg'],
  [999.96, 'metric', '1000 g'],
  [0.04, 'metric', ''],
  [453.6, 'imperial', '1 lb'],
  [450, 'imperial', '15.9 oz'],
] as const)('weighs %s g for a %s kitchen as "%s"', (grams, system, text) => {
  expect(formatWeight(grams, system)).toBe(text);
});

// 998 ml stay below the limit for litres and only then round to 1000, hence "1000 ml". Spoons are
// foreign to no system, so 2 tbsp stay. A tenth of a cup is too little for a cup measure and moves
// on to 1.6 tbsp, shown as 1⅔.
it.each([
  [5, 'ml', 'imperial', '1 tsp'],
  [2, 'ml', 'imperial', '½ tsp'],
  [1, 'ml', 'imperial', '¼ tsp'],
  [250, 'ml', 'imperial', '1 cup'],
  [998 / 240, 'cups', 'metric', '1000 ml'],
  [2, 'cups', 'metric', '480 ml'],
  [2, 'tbsp', 'metric', '2 tbsp'],
  [0.1, 'cup', undefined, '1⅔ tbsp'],
  [0.01, 'cup', undefined, '½ tsp'],
  [0.5, 'l', 'metric', '500 ml'],
  [200, 'g', 'metric', null],
] as const)('measures %s %s for a kitchen that is %s as %s', (amount, unit, system, text) => {
  expect(householdText(amount, unit, system)).toBe(text);
});

// "large" alone says which eggs are counted and stays; in "large egg" the noun takes the plural. A
// phrase that isn't known as a unit, such as "bunch of dill", is left alone.
it.each([
  ['cup', 1, 'cup'],
  ['cup', 1.25, 'cups'],
  ['tbsp', 3, 'tbsp'],
  ['large', 3, 'large'],
  ['large egg', 3, 'large eggs'],
  ['glass', 2, 'glasses'],
  ['stock cube', 2, 'stock cubes'],
  ['bunch of dill', 2, 'bunch of dill'],
])('says "%s" of %s as "%s"', (unit, count, text) => {
  expect(pluralizeUnit(unit, count)).toBe(text);
});

it('keeps a weight as it was written, and shows what cups, pieces and bare grams weigh', () => {
  const parts = (
    displayQuantity: number | null,
    displayUnit: string | null,
    system?: 'metric' | 'imperial',
  ) => {
    const { household, weight } = ingredientAmountParts(
      { quantityGrams: 100, displayQuantity, displayUnit },
      { scale: 2, system },
    );
    return [household, weight];
  };
  // Capitals in a written unit are lowered, and a weight in its own system is scaled but not
  // converted.
  expect(parts(3.5, 'OZ')).toEqual([null, '7 oz']);
  expect(parts(3.5, 'OZ', 'metric')).toEqual([null, '198.4 g']);
  expect(parts(0.5, 'cup')).toEqual(['1 cup', '']);
  expect(parts(1, 'clove')).toEqual(['2 cloves', '200 g']);
  expect(parts(null, null)).toEqual([null, '200 g']);
  expect(formatUnitAmount(2, ' ')).toBe('2');
});

// Each expected pair holds the count, then the grams. 0.4 eggs rise to 1, so 150 g become 150 /
// 0.4 = 375 g.
it.each([
  ['Eggs', null, 1.5, 1, [2, 200]],
  ['Large eggs', 'large', 0.4, 1, [1, 375]],
  ['Egg', 'piece', 1, 2, [2, 300]],
  ['Egg whites', 'piece', 1.5, 1, [1.5, 150]],
  ['Egg noodles', null, 1.5, 1, [1.5, 150]],
  ['Eggplant', 'piece', 1.5, 1, [1.5, 150]],
  ['Egg', 'cup', 0.5, 1, [0.5, 150]],
] as const)(
  'cooks %s counted in %s, %s times %s, as %s',
  (name, displayUnit, displayQuantity, factor, cooked) => {
    const scaled = scaleIngredientForCooking(
      { name, displayUnit, displayQuantity, quantityGrams: 150 },
      factor,
    );
    // Compared loosely, because the division can leave a tiny remainder.
    expect([scaled.displayQuantity, scaled.quantityGrams]).toEqual(
      cooked.map((value) => expect.closeTo(value)),
    );
  },
);

// A decimal comma counts as a point, a unit may come without a number, and blank text gives an
// empty name rather than null.
it.each([
  ['2 l milk', 2, 'l', 'Milk'],
  ['1 1/2 cups of sugar', 1.5, 'cups', 'Sugar'],
  ['1,5kg potatoes', 1.5, 'kg', 'Potatoes'],
  ['3 red onions', 3, null, 'Red onions'],
  ['eggs', null, null, 'Eggs'],
  ['pinch of salt', null, 'pinch', 'Salt'],
  [' ', null, null, ''],
])('reads "%s" as a food with its amount', (text, quantity, unit, name) => {
  expect(readFoodLine(text)).toEqual({ quantity, unit, name });
});
