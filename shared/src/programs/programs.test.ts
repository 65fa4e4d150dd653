import { expect, test } from 'vitest';
import type { ProgramDayType, Workout } from '../workout/Workout.ts';
import {
  advanceProgramProgressAfterWorkout,
  resolveProgramProgressNextWorkout,
} from './advanceProgramProgress.ts';
import type { ProgramProgress } from './ProgramProgress.ts';
import {
  completedProgramDayIds,
  countActionableProgramDays,
  getOrderedProgramDays,
  getProgramDayOrdinalFromWorkoutInfo,
} from './programDays.ts';
import type { WorkoutProgram } from './WorkoutProgram.ts';

const day = (weekNumber: number, dayNumber: number, programDayType: ProgramDayType = 'Workout'): Workout => ({
  workoutId: `w${weekNumber}d${dayNumber}`,
  weekNumber,
  dayNumber,
  programDayType,
});

/** Week 1: train, rest, train. Week 2: cardio, rest. Stored out of order. */
const program: WorkoutProgram = {
  workoutProgramId: 'program',
  programWeeks: [
    { weekNumber: 2, workoutProgramDays: [day(2, 2, 'Rest'), day(2, 1, 'Cardio')] },
    { weekNumber: 1, workoutProgramDays: [day(1, 3), day(1, 1), day(1, 2, 'Rest')] },
  ],
};
const progress: ProgramProgress = { workoutProgramId: 'program', workoutProgram: program };
const days = getOrderedProgramDays(program);

test('days go week by week, and only those with something to do count', () => {
  expect(days.map((one) => one.day.workoutId)).toEqual(['w1d1', 'w1d2', 'w1d3', 'w2d1', 'w2d2']);
  expect(countActionableProgramDays(program)).toBe(3);
  expect(getOrderedProgramDays(null)).toEqual([]);
});

test.each([
  [1, 3, 3],
  [2, 1, 4],
  [null, 3, 3],
  [2, 7, 10],
  [5, 2, 7],
  [1, 0, null],
])('week %s, day %s is day %s of the program', (week, dayNumber, ordinal) => {
  expect(getProgramDayOrdinalFromWorkoutInfo(days, week, dayNumber)).toBe(ordinal);
});

test('a finished day leads past the rest day to the next one, and never back', () => {
  const finish = (from: ProgramProgress, completedWeekNumber: number, completedDayNumber: number) =>
    advanceProgramProgressAfterWorkout({
      progress: from,
      completedAtIso: '2026-02-01T10:00:00Z',
      completedWeekNumber,
      completedDayNumber,
      completedDayIds: new Set([`w${completedWeekNumber}d${completedDayNumber}`]),
    });
  const first = finish(progress, 1, 1);
  expect(first).toMatchObject({
    lastCompletedDay: 2,
    remainingWorkouts: 2,
    remainingDays: 3,
    nextWorkoutId: 'w1d3',
    totalWorkoutsCompleted: 1,
    completedDayIds: ['w1d1'],
  });
  const last = finish(first ?? progress, 2, 1);
  expect(last).toMatchObject({ lastCompletedDay: 5, remainingWorkouts: 0, nextWorkoutId: null });
  expect(last).not.toHaveProperty('nextWorkout');
  expect(finish(last ?? progress, 1, 1)).toMatchObject({ lastCompletedDay: 5, totalWorkoutsCompleted: 3 });
  expect(advanceProgramProgressAfterWorkout({ progress, program: {}, completedAtIso: '' })).toBeNull();
});

test.each<[string, Partial<ProgramProgress>, string | undefined]>([
  ['the one that is named', { nextWorkoutId: 'w1d3' }, 'w1d3'],
  ['one that the program no longer has', { nextWorkout: { workoutId: 'gone' } }, 'gone'],
  ['the same week and day', { nextWorkout: { weekNumber: 2, dayNumber: 1 } }, 'w2d1'],
  ['the first ahead', { lastCompletedDay: 1 }, 'w1d3'],
  ['none', { lastCompletedDay: 5 }, undefined],
])('the next day is %s', (_name, fields, workoutId) => {
  expect(resolveProgramProgressNextWorkout({ ...progress, ...fields })?.workoutId).toBe(workoutId);
});

test('only logs since the start of the program complete its days', () => {
  const log = (sourceWorkoutId: string, workoutLogEndedAt: string | null, more: Workout = {}) => ({
    sourceWorkoutId,
    workoutLogEndedAt,
    ...more,
  });
  const start = '2026-02-01T00:00:00Z';
  const logs = [
    log('w1d1', start),
    log('w1d3', '2026-01-31T00:00:00Z'),
    log('w2d1', null),
    log('other', start),
    log('w2d1', start, { workoutType: 'Template' }),
  ];
  expect([...completedProgramDayIds(program, logs, start)]).toEqual(['w1d1']);
});
