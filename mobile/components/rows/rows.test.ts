import { describe, expect, it } from 'vitest';
import { toStatRows } from './statRows';
import { type SwipeLimits, endOfSwipe, isSwipeArmed, limitSwipe, swipeProgress } from './swipeRowRules';

describe('toStatRows', () => {
  it.each([
    [7, 'grid', [3, 3, 1]],
    [4, 'grid', [2, 2]],
    [5, 'grid', [3, 2]],
    [4, 'strip', [3, 1]],
    [0, 'strip', []],
  ] as const)('cuts %d in a %s', (count, layout, lengths) => {
    const rows = toStatRows(Array.from({ length: count }), 3, layout);
    expect(rows.map((row) => row.length)).toEqual(lengths);
  });
});

describe('a swipe row', () => {
  const limits: SwipeLimits = {
    left: true,
    right: false,
    leftThreshold: 100,
    rightThreshold: 100,
    revealWidth: 80,
  };

  it('never moves to a side without an action', () => {
    expect(limitSwipe(60, limits)).toBe(0);
    expect(limitSwipe(-60, limits)).toBe(-60);
    expect(isSwipeArmed(120, limits)).toBe(false);
  });

  it.each([
    [-100, 'swipeLeft'],
    [-99, 'reveal'],
    [-28, 'reveal'],
    [-27, 'close'],
    [0, 'close'],
  ])('let go at %d ends in %s', (x, end) => {
    expect(endOfSwipe(x, limits)).toBe(end);
  });

  it('is fully under way at its threshold', () => {
    expect([swipeProgress(-50, limits), swipeProgress(-150, limits)]).toEqual([0.5, 1]);
  });
});
