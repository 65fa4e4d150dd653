/*
 * Writes the weeks before, here and there as short texts, joins them and compares the result as
 * text again. A case thus shows which device gives the order of the days and which changed titles
 * survive, while null stands for a conflict.
 */
import { expect, test } from 'vitest';
import type { ProgramWeek } from '../WorkoutProgram.ts';
import { joinProgramWeeks } from './joinProgramWeeks.ts';

/** Each word is a week, each letter a day whose id is its small letter. A capital stands for a changed one. */
const weeksOf = (text: string): ProgramWeek[] =>
  text.split(' ').map((days, week) => ({
    workoutProgramWeekId: `week-${week}`,
    workoutProgramDays: days.split('').map((day) => ({ workoutId: day.toLowerCase(), workoutTitle: day })),
  }));
const textOf = (weeks: readonly ProgramWeek[] | null) =>
  weeks?.map((week) => week.workoutProgramDays?.map((day) => day.workoutTitle).join('')).join(' ') ?? null;

// With "ab", "Ab" and "ba" only the other device moved days, so its order is the base and the
// changed title is put into it: "bA".
test.each([
  ['other days changed', 'ab cd', 'Ab cd', 'ab cD', 'Ab cD'],
  ['only the other device changed something', 'ab cd', 'ab cd', 'aB cd', 'aB cd'],
  ['a week was added here, and a day changed there', 'ab', 'ab x', 'aB', 'aB x'],
  ['a day was changed here, and the days moved there', 'ab', 'Ab', 'ba', 'bA'],
  ['both did the same', 'ab', 'Ab', 'Ab', 'Ab'],
  ['a day was removed here that changed there', 'ab', 'b', 'Ab', null],
  ['both moved days', 'abc', 'bac', 'acb', null],
])('Two devices wrote at a program: %s', (_, before, mine, theirs, joined) => {
  expect(textOf(joinProgramWeeks(weeksOf(before), weeksOf(mine), weeksOf(theirs)))).toBe(joined);
});

test('Two devices wrote at the same day: the person has to say which counts', () => {
  const there = weeksOf('ab').map((week) => ({
    ...week,
    workoutProgramDays: (week.workoutProgramDays ?? []).map((day) => ({
      ...day,
      workoutTitle: 'Something else',
    })),
  }));
  // Day b changed only there and could be taken over, but the differing titles of day a make the
  // whole join null.
  expect(joinProgramWeeks(weeksOf('ab'), weeksOf('Ab'), there)).toBeNull();
});
