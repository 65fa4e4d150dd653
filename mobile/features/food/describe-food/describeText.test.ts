import { expect, test } from 'vitest';
import { highlightSpans } from './highlightSpans';
import { isLoggableLine, looksLikeMealDescription, splitTextLogLines } from './textLog';

test.each([
  ['eggs', false],
  ['greek yogurt', false],
  ['chicken noodle soup', false],
  ['2 eggs', true],
  ['eggs, toast', true],
  ['rice and beans', true],
  ['Toast WITH butter', true],
  ['sandwich bread', false],
  ['big bowl of oatmeal', true],
])('"%s" is told like a meal: %s', (text, isMeal) => {
  expect(looksLikeMealDescription(text)).toBe(isMeal);
});

test('a line can name a food', () => {
  expect(['eggs', 'é1', 'x'.repeat(500)].filter(isLoggableLine)).toHaveLength(3);
  expect(['x'.repeat(501), ' a ', '123'].filter(isLoggableLine)).toEqual([]);
});

test('a pasted list has one line for each food', () => {
  expect(splitTextLogLines('two eggs\r\n\r\n  toast \nmilk')).toEqual(['two eggs', 'toast', 'milk']);
});

test('marks colour the text once, and the text stays whole', () => {
  const runs = highlightSpans('two big eggs', [
    { start: 0, end: 3, role: 'quantity' },
    { start: 4, end: 7, role: 'size' },
    { start: 4, end: 12, role: 'food' },
    { start: 8, end: 99, role: 'food' },
  ]);
  expect(runs.map(({ text, role }) => [text, role])).toEqual([
    ['two', 'quantity'],
    [' ', undefined],
    ['big eggs', 'food'],
  ]);
  expect(highlightSpans('', [])).toEqual([]);
});
