/*
 * Checks that stored wishes are read field by field, and that the day seed changes with the date
 * and not with the hour.
 */
import { expect, test } from 'vitest';
import { getViradDaySeed } from './planDay.ts';
import { readWishes, USUAL_WISHES } from './workoutWishes.ts';

test('one bad wish costs that wish alone', () => {
  expect(
    readWishes({
      durationMinutes: 30,
      gymChoice: 'moon',
      warmup: 'yes',
      goal: 'strength',
      grouping: 'circuits',
    }),
  ).toEqual({
    ...USUAL_WISHES,
    durationMinutes: 30,
    goal: 'strength',
    grouping: 'circuits',
  });
  expect(readWishes('?')).toEqual(USUAL_WISHES);
});

test('a day keeps its seed until midnight', () => {
  // Months count from 0 in this constructor, so 2 is March, and the hours are local time.
  const seedAt = (hour: number, day = 5) => getViradDaySeed(new Date(2026, 2, day, hour));
  expect(seedAt(0)).toBe(seedAt(23));
  expect(seedAt(0, 6)).not.toBe(seedAt(23));
});
