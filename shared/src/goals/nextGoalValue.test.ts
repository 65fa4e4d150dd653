import { expect, test } from 'vitest';
import { shownGoalAmount, storedGoalAmount } from './goalAmount.ts';
import { nextGoalValue, toGoalMode } from './nextGoalValue.ts';

test.each([
  ['I meditated', 'COUNTDOWN_TIMER', 600, undefined, 600],
  ['I meditated for 10 minutes', 'COUNTDOWN_TIMER', 600, 10, 600],
  ['I read 20 pages', 'GOAL_COUNT', 30, 20, 25],
  ['I slept 4 stars', 'STAR_RATING', null, 8, 8],
  ['I flossed', 'CHECKBOX', null, undefined, 1],
] as const)('“%s” makes of 5 on a %s with target %s: %s, %s', (_said, type, target, value, next) => {
  expect(nextGoalValue({ type, target }, toGoalMode(undefined, type), 5, value)).toBe(next);
});

test('half a litre stays half a litre, and half a kilometre is 500 metres', () => {
  const litres = { unit: 'L' };
  expect(shownGoalAmount(litres, storedGoalAmount(litres, 2.5))).toBe(2.5);
  const way = { unit: 'km', trackingConfig: { metric: 'DISTANCE_METERS' as const } };
  expect(storedGoalAmount(way, 0.5)).toBe(500);
});
