import { describe, expect, it } from 'vitest';
import { claimsSwipe, followFinger, isDismissal } from './swipeRules';

describe('a swipe on a sheet', () => {
  it('is claimed only when it clearly goes down', () => {
    expect([claimsSwipe(0, 8), claimsSwipe(20, 25), claimsSwipe(0, -40), claimsSwipe(4, 9)]).toEqual([
      false,
      false,
      false,
      true,
    ]);
  });

  it('moves the panel down fully and up by a fifth', () => {
    expect([followFinger(50), followFinger(-50)]).toEqual([50, -10]);
  });

  it.each([
    [100, 0.1, false],
    [130, 0, true],
    [20, 0.6, true],
  ])('of %d points at %d points per millisecond dismisses: %s', (distance, speed, dismisses) => {
    expect(isDismissal(distance, speed, 120)).toBe(dismisses);
  });
});
