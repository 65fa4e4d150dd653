/*
 * Draws training days as letters and checks the streak that readDayStreak finds in them. The
 * helper turns a drawing into dates that start on a Monday, which matters because the allowance of
 * rest days is renewed on Mondays.
 */
import { expect, test } from 'vitest';
import { readDayStreak } from './readDayStreak.ts';

/** Whole weeks from Monday, 2 March 2026: "x" was trained, "." was not. The last letter is today. */
function readWeeks(weeks: string) {
  // Spaces only set the weeks apart for the reader and stand for no day.
  const letters = weeks.replaceAll(' ', '').split('');
  const days = letters.map((_, index) => new Date(Date.UTC(2026, 2, 2 + index)).toISOString().slice(0, 10));
  const trained = days.filter((_, index) => letters[index] === 'x');
  // In any order, and a day with two workouts twice.
  return readDayStreak([...trained.toReversed(), ...trained], days.at(-1) ?? '');
}

// In "x.x..." Tuesday and Thursday use up both days of rest, so Friday ends the streak and the
// allowance is full again. Saturday is today and costs nothing.
test.each([
  ['.', 0, 2, 'nobody has trained yet'],
  ['x', 1, 2, 'a first day'],
  ['xxx', 3, 2, 'each day adds one'],
  ['xx.', 2, 2, 'today is open until it is over'],
  ['x.x.x', 3, 0, 'two days of rest hold it and add nothing'],
  ['x.x..', 2, 0, 'today may still save it'],
  ['x.x...', 0, 2, 'a third day of rest ends it'],
  ['x.x...x', 1, 2, 'the next begins anew, with days of rest of its own'],
  ['xxxxx.. ..x', 6, 0, 'Monday gives two more'],
  ['xxxxx.. ...x', 1, 2, 'but not for the days since Friday'],
  ['...x..x x', 3, 2, 'whoever begins on a Thursday has not missed Monday to Wednesday'],
  ['x...x.x x', 3, 2, 'counted back from its end, the streak that Thursday ended would come back'],
])('%s makes %i days with %i days of rest: %s', (weeks, days, restDaysLeft) => {
  expect(readWeeks(weeks)).toMatchObject({ days, restDaysLeft });
});

test('names the days that were held, and whether the streak is held now', () => {
  // Held days stay listed after their streak has ended. Thursday was the last of them and today is
  // Sunday, so nothing is held now.
  expect(readWeeks('x.x....')).toMatchObject({ frozenDays: ['2026-03-03', '2026-03-05'], isFrozen: false });
  expect(readWeeks('x..')).toMatchObject({ isFrozen: true, trainedToday: false });
  expect(readWeeks('x.x')).toMatchObject({ isFrozen: false, trainedToday: true });
  expect(readWeeks('x.')).toMatchObject({ isFrozen: false, trainedToday: false });
});

test('leaves out what lies after today, and survives a clock that once stood in 1970', () => {
  // The count walks day by day from the earliest date, here over some twenty thousand days, and
  // the lone day in 1970 must not add to today's streak.
  expect(readDayStreak(['1970-01-01', '2026-03-09', '2026-03-10'], '2026-03-09').days).toBe(1);
});
