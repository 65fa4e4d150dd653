import { expect, test } from 'vitest';
import { handleAt, indexAtX, moveHandle, xOfIndex } from './rangeStrip';

const scale = { width: 422, last: 400 };
const stretch = { start: 100, end: 200 };

test('a touch takes the nearer handle, and the end from right between them', () => {
  expect([xOfIndex(0, scale), xOfIndex(400, scale)]).toEqual([11, 411]);
  expect([160.9, 161, 400].map((x) => handleAt(x, stretch, scale))).toEqual(['start', 'end', 'end']);
  expect(indexAtX(161, scale)).toBe(150);
});

test('handles stay on the strip and never pass each other', () => {
  expect(moveHandle(stretch, 'start', 300, 400)).toEqual({ start: 199, end: 200 });
  expect(moveHandle(stretch, 'end', 20, 400)).toEqual({ start: 100, end: 101 });
  expect(moveHandle(stretch, 'start', -5, 400).start).toBe(0);
  expect(moveHandle(stretch, 'end', 500, 400).end).toBe(400);
});
