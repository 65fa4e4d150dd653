/*
 * Checks the points for steps, the stops between two counts and the next bonus, then a whole day's
 * sum together with lifting.
 */
import { expect, test } from 'vitest';
import { earnedXp } from './earnedXp.ts';
import { nextStepBonus, STEP_XP_DAILY_MAX, stepStops, stepXp } from './stepXp.ts';

// 499.9 is floored to 499, just short of the bonus.
test.each([
  [-5, 0],
  [99, 0],
  [499.9, 4],
  [500, 10],
  [12_345, STEP_XP_DAILY_MAX],
])('%f steps earn %i points', (steps, xp) => expect(stepXp(steps)).toBe(xp));

test('the stops of a walk bring what its steps earn', () => {
  expect(stepStops(450, 1000)).toEqual([
    { steps: 500, bonus: true, xp: 6 },
    ...[600, 700, 800, 900].map((steps) => ({ steps, bonus: false, xp: 1 })),
    { steps: 1000, bonus: true, xp: 6 },
  ]);
  expect(stepStops(9999, 12_000)).toEqual([{ steps: 10_000, bonus: true, xp: 6 }]);
  expect(stepStops(100, 100)).toEqual([]);
  // Both ways give 77 + 15 * 5 = 152 points.
  expect(stepStops(0, 7777).reduce((sum, { xp }) => sum + xp, 0)).toBe(stepXp(7777));
});

test('the next extra points wait further on, until a day earns no more', () => {
  expect(nextStepBonus(500)).toEqual({ at: 1000, stepsAway: 500 });
  expect(nextStepBonus(9999)).toEqual({ at: 10_000, stepsAway: 1 });
  expect(nextStepBonus(10_000)).toBeNull();
});

test('lifting earns only so much in a day, and anew on the next', () => {
  const lifts = ['2026-03-09', '2026-03-09', '2026-03-10'].map((day) => ({ day, volumeKg: 10_000 }));
  // The first day's lifts earn 220 and then the 30 left; the second day starts afresh with 220.
  expect(earnedXp([500, 100], lifts)).toBe(10 + 1 + 250 + 220);
});
