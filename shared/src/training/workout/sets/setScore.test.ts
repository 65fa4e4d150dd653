import { expect, test } from 'vitest';
import { calculateSetScore, getBestCompletedSet, getBestSet } from './setScore.ts';
import { setOf } from '../testing/setOf.ts';

test.each([
  [{ WEIGHT: 100, REPS: 5, REST: 90, RPE: 8, HEART_RATE: 140 }, 500],
  [{ REPS: '8-10' }, 8],
  [{ WEIGHT: '12.5kg', REPS: 'many' }, 12.5],
  [{ RESISTANCE_BAND: 2, REPS: 10 }, 40],
  [{ ASSISTED_RESISTANCE_BAND: 6, REPS: 10 }, 0],
  [{ BODYWEIGHT_MINUS_ASSISTANCE: 20, REPS: 6 }, 6],
  [{ BODYWEIGHT_PLUS_WEIGHT: 12.5, REPS: 6 }, 75],
  [{ BODYWEIGHT_PLUS_WEIGHT: 0, REPS: 6 }, 6],
  [{ WEIGHT: 0, REPS: 5 }, 0],
  [{ WEIGHT: null, REPS: null }, 0],
  [{ REST: 90 }, 0],
])('a set of %j scores %d', (values, score) => {
  expect(calculateSetScore(setOf(values))).toBe(score);
});

test('the best set is the first of the highest, completed sets before open ones', () => {
  const open = setOf({ WEIGHT: 200, REPS: 5 }, {}, { setCompleted: false });
  const first = setOf({ WEIGHT: 100, REPS: 4 }, {}, { setCompleted: true });
  const equal = setOf({ WEIGHT: 50, REPS: 8 });
  expect(getBestSet([first, equal])).toBe(first);
  expect(getBestCompletedSet([open, equal, first])).toBe(equal);
  expect(getBestCompletedSet([open])).toBe(open);
  expect(getBestSet([])).toBeNull();
  expect(getBestCompletedSet(undefined)).toBeNull();
});
