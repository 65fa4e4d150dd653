/*
 * Checks that volume earns whole points within what the day has left.
 */
import { expect, test } from 'vitest';
import { liftXp, liftXpForWorkout } from './liftXp.ts';

// In the fourth row, 240 and 110 earlier points exceed 250, so nothing remains.
test.each<[volumeKg: number, earlier: number[], xp: number]>([
  [500, [], 11],
  [10_000, [], 220],
  // 240 points were earned before.
  [10_000, [10_887], 10],
  [10_000, [10_887, 5000], 0],
  [-5, [], 0],
])('%f kg after %j earn %i points', (volumeKg, earlier, xp) => {
  expect(liftXpForWorkout(volumeKg, earlier)).toBe(xp);
});

test('a hundred pounds to the gram are a point', () => {
  expect(liftXp(45.3593)).toBe(1);
});
