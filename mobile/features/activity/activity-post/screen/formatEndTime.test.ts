import { expect, test } from 'vitest';
import { formatEndTime } from './formatEndTime';

const at = (day: number, hour: number) => new Date(2026, 2, day, hour, 5).toISOString();

test.each([
  [at(6, 7), at(6, 8), /^8:05/],
  [at(5, 23), at(6, 1), /^Fri, Mar 6 · 1:05/],
  ['never', at(6, 1), /^Fri, Mar 6 · 1:05/],
  [at(6, 7), 'never', /^$/],
])('what began at %s and ended at %s says when', (start, end, text) => {
  expect(formatEndTime(start, end, 'en-US')).toMatch(text);
});
