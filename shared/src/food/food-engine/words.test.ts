import { expect, test } from 'vitest';
import { stepDown } from './stepDown.ts';
import { spokenFoodText } from './spokenFoodText.ts';
import { damerau } from '../../text/damerau.ts';
import { phraseKey } from '../../text/phraseKey.ts';
import { stem } from '../../text/stem.ts';
import { tokenize } from '../../text/tokenize.ts';

test.each([
  ['berries', 'berri'],
  ['berry', 'berri'],
  ['cookie', 'cooki'],
  ['cookies', 'cooki'],
  ['peaches', 'peach'],
  ['tomatoes', 'tomato'],
  ['boxes', 'box'],
  ['fries', 'fri'],
  ['hummus', 'hummus'],
  ['is', 'is'],
  ['2s', '2s'],
])('%s counts as %s', (word, expected) => {
  expect(stem(word)).toBe(expected);
});

test.each([
  ['milk', 'mlik', 1, 1],
  ['milk', 'milkshake', 2, Infinity],
  ['abc', '', 3, Infinity],
  ['chicken', 'chikcen', 2, 1],
  ['bread', 'beard', 1, Infinity],
  ['', 'ab', 2, 2],
])('from "%s" to "%s" with %i slips at most it is %d', (a, b, max, expected) => {
  expect(damerau(a, b, max)).toBe(expected);
});

test.each([
  ['1 1/2 cups', [1, 0.5]],
  ['½ cup', [0.5]],
  ['1,5 l', [1.5]],
  ['1,000 g', [1000]],
  ['2-3 eggs', [2.5]],
  ['200g', [200]],
  ['2% milk', []],
])('"%s" has the numbers %j', (text, numbers) => {
  expect(tokenize(text).flatMap(({ value }) => value ?? [])).toEqual(numbers);
});

test('words are placed in the text as written, and phrases are equal whatever their accents and signs', () => {
  const text = 'Zwei Crème-brûlées!';
  expect(tokenize(text).map(({ start, end }) => text.slice(start, end))).toEqual([
    'Zwei',
    'Crème',
    '-',
    'brûlées',
    '!',
  ]);
  expect(phraseKey('Mac & Cheese')).toBe(phraseKey("mac and  cheeses'"));
});

test.each([
  ['g', 100, 90],
  ['g', 30, 25],
  ['g', 5, 5],
  ['fl-oz', 4, 2],
  ['cup', 1, 0.75],
  ['cup', 0.25, 0.25],
  ['tbsp', 0.5, 0.25],
  ['piece', 3, 2],
  ['piece', 1, 0.5],
  ['piece', 0.25, 0.25],
] as const)('less than %s %d is %d', (unit, amount, less) => {
  expect(stepDown(unit, amount)).toBe(less);
});

test.each([
  ['Please add two eggs to my breakfast.', 'add', 'two eggs'],
  ['log a coffee, thanks', 'add', 'a coffee'],
  ['make it a large one', 'change', 'make it a large one'],
  [' ... ', 'add', ''],
] as const)('of "%s" the food is "%s"', (heard, mode, food) => {
  expect(spokenFoodText(heard, mode)).toBe(food);
});
