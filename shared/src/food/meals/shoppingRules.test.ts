import { expect, it } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { asShoppingList } from './asShoppingList.ts';
import { sameFoodKey } from './foodNameKey.ts';
import { AISLE_WORDS, SAME_FOODS } from './foodNames.table.ts';
import { formatShoppingPlanWindow } from './formatShoppingPlanWindow.ts';
import { guessAisle } from './guessAisle.ts';
import { pickDefaultList, pickEverydayList, pickShoppingList } from './pickShoppingList.ts';
import { consolidateShoppingLines, findShoppingLine, mergeShoppingItems } from './shoppingLines.ts';
import type { ShoppingLine } from './ShoppingList.ts';
import { subtractMassPantryFromShoppingItems } from './subtractPantry.ts';

const line = (name: string, quantity: number, unit: string | null = 'g', checked = false): ShoppingLine => ({
  itemId: `${name}${quantity}`,
  name,
  quantity,
  unit,
  aisle: 'OTHER',
  checked,
});

const newId = () => 'new';
const texts = (lines: readonly ShoppingLine[]) =>
  lines.map(({ name, quantity, unit, checked }) => `${quantity} ${unit} ${name}${checked ? ' ✓' : ''}`);

it('adds up what is on the list already, and puts the rest below', () => {
  const lines = [line('Tomato', 3, 'g', true), line('Eggs', 2, null)];
  const merged = mergeShoppingItems(
    lines,
    [
      { name: 'tomatoes, diced', quantity: 2, unit: ' G ' },
      { name: '  ', quantity: 4 },
      { name: ' Milk ', quantity: 0, isStaple: true },
      { name: 'milk', quantity: -3, aisle: 'OTHER' },
      { name: 'Eggs', quantity: 60, unit: 'g' },
    ],
    newId,
  );
  expect(texts(merged)).toEqual(['5 g Tomato', '2 null Eggs', '2 null Milk', '60 g Eggs']);
  expect(merged[0]).toMatchObject({ itemId: 'Tomato3', aisle: 'OTHER' });
  expect(merged[2]).toMatchObject({ itemId: 'new', aisle: 'DAIRY', isStaple: true });
  expect(findShoppingLine({ items: merged }, 'TOMATOES', 'g')).toBe(merged[0]);
  expect(findShoppingLine(null, 'Tomato', 'g')).toBeUndefined();
});

it('folds lines of one food and unit, bought only when both are', () => {
  const lines = [
    line('Rice', 100, 'g', true),
    line('Milk', 1, 'l', true),
    line('rice', 0.255, 'g'),
    line('milk', 1, 'L', true),
  ];
  expect(texts(consolidateShoppingLines(lines))).toEqual(['100.26 g Rice', '2 l Milk ✓']);
});

it('spends the pantry from the top of the list, by weight alone', () => {
  const pantry = [
    { name: 'Rice', quantity: 500, unit: 'g' },
    { name: 'Eggs', quantity: 12, unit: null },
    { name: 'Flour', quantity: 1, unit: 'lb' },
  ];
  const lines = [
    line('Rice', 300),
    line('rice ', 400),
    line('Eggs', 6, 'piece'),
    line('Plain flour', 0.5, 'kg'),
    line('Salt', 5),
  ];
  const { items, ...counts } = subtractMassPantryFromShoppingItems(lines, pantry);
  expect(counts).toEqual({
    changed: true,
    adjustedLineCount: 3,
    fullyCoveredLineCount: 1,
    unresolvedMatchedLineCount: 1,
  });
  expect(items.map(({ name, quantity }) => [name, quantity])).toEqual([
    ['rice ', 200],
    ['Eggs', 6],
    ['Plain flour', expect.closeTo(0.0464, 4)],
    ['Salt', 5],
  ]);
  const covered = subtractMassPantryFromShoppingItems(
    [line('Rice', 300.004)],
    [{ ...pantry[0], name: 'rice', quantity: 300 }],
  );
  expect(covered.items).toEqual([]);
});

it("prefers an everyday list to a plan's, and the newest of them", () => {
  const plan = { shoppingListId: 'plan', planWindowFrom: '2026-03-02', updatedAt: '2026-03-01T00:00:00Z' };
  const old = { shoppingListId: 'old', updatedAt: '2025-01-01T00:00:00Z' };
  const tied = { ...old, shoppingListId: 'tied' };
  const broken = { shoppingListId: 'broken', updatedAt: 'soon' };
  expect(pickDefaultList([plan, broken, old, tied])).toBe(old);
  expect(pickDefaultList([plan])).toBe(plan);
  expect(pickDefaultList([])).toBeNull();
  expect(pickEverydayList([plan, { ...old, title: 'A plan without dates' }])).toBeNull();
  expect(pickShoppingList([plan, old], 'plan')).toBe(plan);
  expect(pickShoppingList([plan, old], 'gone')).toBeNull();
});

it.each([
  ['2026-03-02', '2026-03-08', 'Mar 2–8'],
  ['2026-03-30', '2026-04-05', 'Mar 30–Apr 5'],
  ['2026-12-28', '2027-01-03', 'Dec 28, 2026–Jan 3, 2027'],
  ['2026-02-29', '2026-03-01', '2026-02-29–2026-03-01'],
  ['2026-03-02', '2026-03-02', 'Mar 2'],
])('names the days from %s to %s "%s"', (from, to, text) => {
  expect(inEnglish(formatShoppingPlanWindow(from, to))).toBe(text);
});

it.each([
  ['Peanut butter', 'PANTRY'],
  ['Chicken stock', 'PANTRY'],
  ['Chicken breast, diced', 'MEAT_FISH'],
  ['Frozen peas', 'FROZEN'],
  ['2 ripe tomatoes (large)', 'PRODUCE'],
  ['Oat milk', 'BEVERAGES'],
  ['Greek yoghurt', 'DAIRY'],
  ['Gizmo', 'OTHER'],
])('looks for %s in the aisle %s', (name, aisle) => {
  expect(guessAisle(name)).toBe(aisle);
});

it('knows a food by all its names, each of which means one food', () => {
  expect(sameFoodKey('Scallions')).toBe(sameFoodKey('spring onions (chopped)'));
  expect(sameFoodKey('Fresh')).not.toBe('');
  const names = SAME_FOODS.trim()
    .split(/[,\n]/)
    .map((name) => name.trim());
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
  const words = Object.values(AISLE_WORDS).flatMap((list) => list.split(',').map((word) => word.trim()));
  expect(words.filter((word, place) => words.indexOf(word) !== place)).toEqual([]);
});

it('reads a list field by field, so that an odd value costs only itself', () => {
  const items = [
    { itemId: 'a', name: 'Milk', quantity: 'two', aisle: 'ATTIC', extra: 1 },
    { name: ' ' },
    null,
    'x',
  ];
  expect(asShoppingList({ shoppingListId: 'l', title: 'List', items })).toEqual({
    shoppingListId: 'l',
    title: 'List',
    items: [{ itemId: 'a', name: 'Milk', quantity: 1, unit: null, aisle: 'DAIRY', checked: false, extra: 1 }],
  });
  expect(asShoppingList({ items })).toBeNull();
  expect(asShoppingList(null)).toBeNull();
});
