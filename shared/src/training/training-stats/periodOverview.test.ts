/*
 * Checks the overview of a period, the grouping of weeks into chart bars and the reading of
 * touches on a clock dial. The logs are built at local noon, so each falls on the calendar day it
 * is given.
 */
import { expect, test } from 'vitest';
import type { Exercise } from '../exercises/Exercise.ts';
import { setOf } from '../workout/testing/setOf.ts';
import type { Workout } from '../workout/Workout.ts';
import { touchedHour } from './clockDial.ts';
import { toPeriodOverview, toWeekRuns } from './periodOverview.ts';

const TODAY = '2026-03-29';

const log = (day: string): Workout => ({
  workoutType: 'Log',
  workoutLogEndedAt: new Date(`${day}T12:00:00`).toISOString(),
  workoutData: [{ exerciseCode: 'PRESS', exerciseData: [setOf({ REPS: 8 }), setOf({ REPS: 8 })] }],
});
const press = {
  exerciseCode: 'PRESS',
  exerciseMuscles: [{ muscleCode: 'PECTORALIS_MINOR', isPrimary: true }],
} as Exercise;

test('a period counts its own days, compares with those before, and lists muscles that got nothing', () => {
  // The 28 days up to March 29 begin on March 2, so three logs are inside. March 1 falls into the
  // 28 days before, and January 1 into neither.
  const logs = ['2026-03-02', '2026-03-16', TODAY, '2026-03-01', '2026-01-01'].map(log);
  const period = toPeriodOverview(logs, new Map([['PRESS', press]]), TODAY, 28);
  expect(period.fromIso).toBe('2026-03-02');
  expect([period.stats.workoutCount, period.before?.workoutCount]).toEqual([3, 1]);
  const setsOf = (code: string) =>
    period.weeklySets.find(({ muscleGroupCode }) => muscleGroupCode === code)?.weightedSets;
  // Three logs of two sets make 6 sets over 4 weeks, hence 1.5. QUADS was not trained but has a
  // target, so it is listed with 0.
  expect([setsOf('CHEST'), setsOf('QUADS')]).toEqual([1.5, 0]);
  expect(toPeriodOverview(logs, new Map(), TODAY).fromIso).toBe('2026-01-01');
});

test('many weeks share a bar, which shows their average', () => {
  const weeks = [4, 2, 0, 0, 5].map((workouts, index) => ({ weekStartIso: String(index), workouts }));
  // Five weeks in at most three bars need two weeks per bar, which leaves the last bar with one.
  const runs = toWeekRuns(weeks, ({ workouts }) => workouts, 3);
  expect(runs.map(({ key, weeks: length, value }) => [key, length, value])).toEqual([
    ['0', 2, 3],
    ['2', 2, null],
    ['4', 1, 5],
  ]);
});

test.each([
  [96, 76, 'middle'],
  [100, 40, 0],
  [150, 96, 6],
  [92, 40, 23],
  [4, 4, null],
])('a touch at %i, %i means %s', (x, y, hour) => expect(touchedHour(x, y)).toBe(hour));
