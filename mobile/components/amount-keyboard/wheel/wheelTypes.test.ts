/*
 * Checks marksThatFit for a regular wheel: "187.5" takes about 82, so a width of 190 leaves about
 * 79, too little for the regular 84 but enough for the compact 46.
 */
import { expect, test } from 'vitest';
import { marksThatFit } from './wheelTypes';

const rows = [
  { key: '85', label: '85' },
  { key: '187.5', label: '187.5', marks: ['Plan'] },
];

test.each([
  ['a wide window', 240, 'regular'],
  ['a phone', 190, 'compact'],
  ['a small phone', 143, null],
  ['before the first layout', 0, 'regular'],
] as const)('on %s the number has room, then as many marks as fit', (_where, width, expected) => {
  expect(marksThatFit(rows, { width, unitWidth: 29, size: 'regular' })).toBe(expected);
});
