import { expect, it, vi } from 'vitest';

vi.mock('react-native-reanimated', () => ({}));
vi.mock('#/hooks/useReducedMotion', () => ({}));
const { ringDistance, swipedPlace, within } = await import('./demoClock');

it('a swipe from the last workspace leads to the first one', () => {
  const nearest = (clock: number) => {
    const place = swipedPlace(clock, 3, 4);
    return [0, 1, 2, 3].toSorted(
      (one, other) => ringDistance(place, one, 4) - ringDistance(place, other, 4),
    )[0];
  };
  expect([0, 0.3, 0.6, 1].map(nearest)).toEqual([3, 3, 0, 0]);
  expect([within(0.3, 0.3, 0.5), within(0.4, 0.3, 0.5), within(0.9, 0.3, 0.5)]).toEqual([
    0,
    expect.closeTo(0.5),
    1,
  ]);
});
