import { expect, it } from 'vitest';
import { arcPath } from './arcPath';
import { formatTweenedNumber } from './formatTweenedNumber';

it.each([
  [1234567.891, 2, ',', '1,234,567.89'],
  [1234567.891, 2, '', '1234567.89'],
  [1234567.891, 0, ',', '1,234,568'],
  [-1234, 0, ',', '-1,234'],
  [-0.4, 0, ',', '0'],
  [999, 0, ',', '999'],
])('writes %d with %d decimals and %j as %s', (value, decimals, separator, text) => {
  expect(formatTweenedNumber(value, decimals, separator)).toBe(text);
});

it('draws arcs clockwise from twelve', () => {
  expect(arcPath(12, 10, 0, 90)).toBe('M 12 2 A 10 10 0 0 1 22 12');
  expect(arcPath(12, 10, 0, 180)).toContain('A 10 10 0 0 1');
  expect(arcPath(12, 10, 0, 180.5)).toContain('A 10 10 0 1 1');
});
