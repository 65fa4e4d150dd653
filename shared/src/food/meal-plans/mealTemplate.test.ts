import { expect, test } from 'vitest';
import { distribute } from './distribute.ts';
import {
  gramsFromSplit,
  macroSplitOf,
  matchingPresetKey,
  normalizeSplit,
  setSplitPart,
  splitAdvice,
} from './macroSplit.ts';
import { mealBudgets } from './mealBudgets.ts';
import type { MealTemplateRow } from './MealPlanDocument.ts';
import {
  addCustomMeal,
  enabledMeals,
  normalizeShares,
  removeTemplateMeal,
  setMealEnabled,
  setMealShare,
  templateOf,
} from './mealTemplate.ts';
import { templateForMeals } from './templateForMeals.ts';

const rowsOf = (...shares: number[]): MealTemplateRow[] =>
  shares.map((sharePct, place) => ({
    id: `${place}`,
    slot: 'SNACK',
    name: null,
    sharePct,
    enabled: true,
    locked: false,
    time: null,
  }));
const sharesOf = (rows: readonly MealTemplateRow[]) => enabledMeals(rows).map(({ sharePct }) => sharePct);
const locked = (rows: MealTemplateRow[], place: number) =>
  rows.map((row, index) => (index === place ? { ...row, locked: true } : row));

test.each([
  [[1, 1, 1], 100, [34, 33, 33]],
  [[2, 1], 10, [7, 3]],
  [[0, 0], 5, [3, 2]],
  [[-1, 1], 5, [0, 5]],
  [[], 5, []],
])('%j share %i as %j', (weights, total, parts) => expect(distribute(weights, total)).toEqual(parts));

test.each([
  ['too much', normalizeShares(rowsOf(50, 30, 30)), [46, 27, 27]],
  ['nothing', normalizeShares(rowsOf(0, 0, 0)), [34, 33, 33]],
  ['one raised', setMealShare(rowsOf(40, 30, 30), '0', 50), [50, 25, 25]],
  ['one raised beside a locked one', setMealShare(locked(rowsOf(40, 30, 30), 1), '0', 80), [70, 30, 0]],
  ['a new meal', addCustomMeal(rowsOf(34, 33, 33)), [25, 25, 25, 25]],
  ['a meal less', removeTemplateMeal(rowsOf(50, 25, 25), '0'), [50, 50]],
  ['a meal switched off', setMealEnabled(rowsOf(50, 25, 25), '0', false), [50, 50]],
  [
    'a meal switched on beside a locked one',
    setMealEnabled(
      locked(rowsOf(50, 50, 20), 0).map((row) => ({ ...row, enabled: row.id !== '2' })),
      '2',
      true,
    ),
    [50, 30, 20],
  ],
  ['the last meal switched off', setMealEnabled(rowsOf(100), '0', false), [100]],
  ['the last meal', removeTemplateMeal(rowsOf(100), '0'), [100]],
])('shares after %s', (_case, rows, shares) => expect(sharesOf(rows)).toEqual(shares));

test('a meal that is switched on again has its name and its share', () => {
  const rows = rowsOf(50, 25, 25).map((row) => ({ ...row, name: row.id }));
  const again = setMealEnabled(setMealEnabled(rows, '0', false), '0', true);
  expect(again[0]).toMatchObject({ name: '0', enabled: true });
  expect(sharesOf(again)).toEqual([50, 25, 25]);
});

test('plans from before there were templates get one from their slots', () => {
  const rows = templateOf({ slots: ['BREAKFAST', 'SNACK', 'LUNCH', 'SNACK', 'DINNER', 'SNACK'] });
  expect(rows.map(({ name }) => name)).toEqual([
    null,
    'Morning snack',
    null,
    'Afternoon snack',
    null,
    'Evening snack',
  ]);
  expect(sharesOf(rows)).toEqual([17, 17, 17, 17, 16, 16]);
  expect(templateOf({ slots: ['LUNCH'], mealsPerDay: 2 }).map(({ slot, name }) => [slot, name])).toEqual([
    ['LUNCH', null],
    ['SNACK', null],
  ]);
});

test.each([
  [1, [], ['DINNER 100']],
  [2, [], ['LUNCH 45', 'DINNER 55']],
  [4, [], ['BREAKFAST 25', 'LUNCH 30', 'DINNER 35', 'SNACK 10']],
  [4, ['SNACK'] as const, ['BREAKFAST 28', 'LUNCH 33', 'DINNER 39']],
  [5, [], ['BREAKFAST 25', 'SNACK 10', 'LUNCH 30', 'SNACK 10', 'DINNER 25']],
])('a new plan of %i meals a day without %j has %j', (count, skipped, meals) => {
  const rows = templateForMeals(count, skipped);
  expect(rows.map(({ slot, sharePct }) => `${slot} ${sharePct}`)).toEqual(meals);
  expect(templateForMeals(8)).toHaveLength(8);
});

test('budgets of all meals add up to the day', () => {
  const targets = {
    kcal: 2000,
    proteinG: 150,
    carbG: 0,
    fatG: 0,
    fiberG: null,
    nutritionTargetId: 't',
    capturedAt: null,
  };
  expect(
    mealBudgets(rowsOf(34, 33, 33), targets).map((meal) => [meal.targets.kcal, meal.targets.proteinG]),
  ).toEqual([
    [680, 51],
    [660, 50],
    [660, 49],
  ]);
  expect(mealBudgets(rowsOf(100), null)[0]?.targets).toMatchObject({ kcal: 0, fiberG: null });
});

test('the macro split', () => {
  const split = (proteinPct: number, carbPct: number, fatPct: number) => ({ proteinPct, carbPct, fatPct });
  expect(normalizeSplit(split(20, 30, 10))).toEqual(split(33, 50, 17));
  expect(normalizeSplit({})).toEqual(split(30, 40, 30));
  expect(setSplitPart(split(30, 40, 30), 'proteinPct', 40)).toEqual(split(40, 34, 26));
  expect(setSplitPart(split(0, 0, 100), 'carbPct', 10)).toEqual(split(0, 10, 90));
  expect(gramsFromSplit(2000, split(30, 40, 30))).toEqual({ proteinG: 150, carbG: 200, fatG: 67 });
  expect(macroSplitOf({ proteinG: 150, carbG: 200, fatG: 67 })).toEqual(split(30, 40, 30));
  expect(splitAdvice(split(30, 60, 10))?.values).toEqual({ percent: 10, least: 15 });
  expect(splitAdvice(split(8, 62, 30))?.values).toEqual({ percent: 8 });
  expect(matchingPresetKey(split(25, 5, 70))).toBe('keto');
});
