import { expect, test } from 'vitest';
import { readAmount } from './readAmount.ts';

test.each([
  ['10,000', 10_000],
  ['1,234,567', 1_234_567],
  ['1,234.5', 1234.5],
  ['1.234,5', 1234.5],
  ['10 000', 10_000],
  ['82,5', 82.5],
  ['2,50', 2.5],
  ['0,125', 0.125],
  ['10,0000', 10],
  ['10.000', 10],
  [' 2.125 km', 2.125],
  ['.5', 0.5],
  ['12,', 12],
  ['2 500', 2500],
  ['2 5', 2],
  ['-3', null],
  ['1.2.3', null],
  ['some', null],
  ['', null],
])('"%s" is %s', (typed, amount) => {
  expect(readAmount(typed)).toBe(amount);
});

test.each([
  ['10.000', 10_000],
  ['1.234.567', 1_234_567],
  ['10,000', 10_000],
  ['0.125', 0.125],
  ['8.5', 8.5],
])('where only whole numbers make sense "%s" is %s', (typed, amount) => {
  expect(readAmount(typed, { isWhole: true })).toBe(amount);
});
