/*
 * Checks what people see of a program: the progress grid, the window of weeks around the current
 * one, the dated schedule, the lifts that need a training max, and links, copies and resources.
 * The grid and schedule tests share one small program and move a cursor through it, which counts
 * the days that lie behind, rest days included. Results are folded into short texts, so that one
 * comparison covers order, status and totals together.
 */
import { expect, test } from 'vitest';
import type { Workout } from '../workout/Workout.ts';
import { buildProgramProgressGrid, getCollapsedProgressWeeks } from './programProgressGrid.ts';
import { buildPublicProgramUrl, readableResources, resolveProgramDetailData } from './programRecords.ts';
import { buildProgramSchedule, isRestScheduleEntry } from './programSchedule.ts';
import { trainingMaxLifts } from './trainingMaxLifts.ts';

const workout = (workoutId: string): Workout => ({
  workoutId,
  workoutTitle: workoutId,
  programDayType: 'Workout',
});
const rest: Workout = { programDayType: 'Rest' };
/**
 * Counted through both weeks, a is day 1, the rest day 2, b day 3, c day 4 and d day 5. Four of
 * the five are workouts, hence the totals of 4 below.
 */
const weeks = [
  { weekNumber: 1, workoutProgramDays: [workout('a'), rest, workout('b')] },
  { weekNumber: 2, workoutProgramDays: [workout('c'), workout('d')] },
];

/**
 * Gives the first letter of each day's status, then workouts done, percent and current week. The
 * letter c stands both for days done and for the day after the cursor: with cursor 3 and only a
 * done, day 4 shows c as well.
 */
const statesOf = (cursor: number, completedIds?: string[]) => {
  const grid = buildProgramProgressGrid(weeks, cursor, completedIds);
  const states = grid.weeks.flatMap(({ days }) => days.map(({ status }) => status[0] ?? '')).join('');
  return `${states} ${grid.completedWorkouts}/${grid.totalWorkouts} ${grid.percent} w${grid.currentWeekNumber}`;
};

// With cursor 3 and only a done, b turns into s and 1 of 4 gives 25. A workout done ahead of the
// cursor raises the count but keeps its u. A cursor past the last day stays in week 2.
test.each([
  ['the ids tell what was skipped', 3, ['a'], 'ccscu 1/4 25 w2'],
  ['what was done ahead counts', 1, ['a', 'd'], 'ccuuu 2/4 50 w1'],
  ['without ids all that lies behind was done', 3, undefined, 'ccccu 2/4 50 w2'],
  ['past the end', 9, ['a', 'b', 'c'], 'ccccs 3/4 75 w2'],
])('%s', (_case, cursor, completedIds, told) => expect(statesOf(cursor, completedIds)).toBe(told));

// Four weeks show, one before the current and two after it, as 5 to 8 for week 6. At either end
// the window shifts inwards instead of shrinking.
test.each([
  [1, [1, 2, 3, 4]],
  [6, [5, 6, 7, 8]],
  [10, [7, 8, 9, 10]],
])('the weeks around week %i', (currentWeekNumber, shown) => {
  const ten = Array.from({ length: 10 }, (_, index) => ({ weekNumber: index + 1, days: [] }));
  const some = getCollapsedProgressWeeks({ weeks: ten, currentWeekNumber }, 4);
  expect(some.map(({ weekNumber }) => weekNumber)).toEqual(shown);
});

// The break covers 1 and 2 April, so b moves to the 3rd, the day training resumes, and the later
// days follow it. The finished day shows the program's title a, not the logged "Old".
test('days ahead go on after today and after a break', () => {
  const schedule = buildProgramSchedule({
    weeks,
    cursor: 1,
    today: '2026-03-30',
    timeOff: { periods: [{ timeOffId: 'x', startDate: '2026-04-01', resumeOn: '2026-04-03' }] },
    finished: [{ dateKey: '2026-03-30', workoutId: 'a', title: 'Old' }],
  });
  expect(schedule.map(({ dateKey, title, status }) => `${dateKey} ${title || 'rest'} ${status}`)).toEqual([
    '2026-03-30 a completed',
    '2026-03-31 rest upcoming',
    '2026-04-03 b upcoming',
    '2026-04-04 c upcoming',
    '2026-04-05 d upcoming',
  ]);
  expect(schedule.map(isRestScheduleEntry)).toEqual([false, true, false, false, false]);
});

// The cursor has already passed the rest day, yet that day keeps its date: a was done on the 30th,
// so b waits until 1 April. Once that date is over, b is due today.
test.each([
  ['2026-03-30', '2026-04-01'],
  ['2026-03-31', '2026-04-01'],
  ['2026-04-02', '2026-04-02'],
])('on %s the workout after a day of rest is due on %s', (today, due) => {
  const finished = [{ dateKey: '2026-03-30', workoutId: 'a', title: 'a' }];
  const schedule = buildProgramSchedule({ weeks, cursor: 2, today, finished });
  expect(schedule.find(({ title }) => title === 'b')?.dateKey).toBe(due);
});

test('each lift that needs a training max is asked for once', () => {
  const entry = (exerciseCode: string, rule: string, selectedExerciseCode?: string) => ({
    exerciseCode,
    additionalData: { selectedExerciseCode, prescription: { rule } },
  });
  const day = (...workoutData: ReturnType<typeof entry>[]): Workout => ({ workoutData });
  const program = {
    programWeeks: [
      { workoutProgramDays: [day(entry('SQUAT', 'percentTrainingMax'), entry('ROW', 'linear'))] },
      {
        workoutProgramDays: [
          day(entry('SQUAT', 'percentTrainingMax'), entry('LIST', 'percentTrainingMax', 'BENCH')),
        ],
      },
    ],
  };
  expect(trainingMaxLifts(program).map(({ exerciseCode }) => exerciseCode)).toEqual(['SQUAT', 'BENCH']);
});

test('links, copies and resources', () => {
  const program = { workoutProgramId: 'id', programSlug: 'five by five', updatedAt: '2026-01-02T00:00:00Z' };
  const link = (more: object) => buildPublicProgramUrl({ ...program, ...more }, 'https://x.example');
  expect(link({ creatorProfile: { userName: 'a b' } })).toBe('https://x.example/p/a%20b/five%20by%20five');
  expect(link({ programSlug: ' ' })).toBe('https://x.example/p/id');
  expect(link({ programSlug: null, workoutProgramId: '' })).toBeNull();

  // An unreadable date loses to a readable one, whichever argument holds it. A copy with another
  // program id never replaces the first argument, even if only the other has a readable date.
  const older = { ...program, updatedAt: 'soon' };
  expect(resolveProgramDetailData(older, program)).toBe(program);
  expect(resolveProgramDetailData(program, older)).toBe(program);
  expect(resolveProgramDetailData(older, { ...program, workoutProgramId: 'other' })).toBe(older);

  const page = { resourceType: 'ExternalLink', access: 'Free', url: 'https://a.example' };
  const resources = readableResources([
    { ...page, programResourceId: 'second', displayOrder: 2 },
    { ...page, programResourceId: 'first' },
    { ...page, programResourceId: 'paid', access: 'Premium' },
    { ...page, programResourceId: 'empty', url: '' },
  ]);
  expect(resources.map(({ programResourceId }) => programResourceId)).toEqual(['first', 'second']);
});
