/*
 * Follows a person through a program: ordering its days, finishing or skipping one, finding the
 * next, taking over an author's changes, and saving on the device. Further tests cover which
 * programs count as active, who may edit one, and breaks. Most of them start from one shared
 * five-day program and a progress record in which nothing is done yet, and spread changed fields
 * over a copy, so the shared objects must stay unchanged between tests.
 */
import { expect, test } from 'vitest';
import type { ProgramDayType, Workout } from '../workout/Workout.ts';
import {
  advanceProgramProgressAfterWorkout,
  renewProgramProgress,
  resolveProgramProgressNextWorkout,
  skipProgramDay,
} from './advanceProgramProgress.ts';
import { canEditProgram, findActiveProgramProgress, isActiveProgramProgress } from './activeProgram.ts';
import { persistProgramDaySkip, persistStartedProgramProgressLocally } from './persistProgramProgress.ts';
import {
  activeProgramTimeOff,
  hasTimeOff,
  PLANNED_BREAK_ID,
  programTimeOffDateKey,
  upcomingProgramTimeOff,
} from './programTimeOff.ts';
import type { ProgramProgress } from './ProgramProgress.ts';
import {
  completedProgramDayIds,
  countActionableProgramDays,
  getOrderedProgramDays,
  getProgramDayOrdinalFromWorkoutInfo,
} from './programDays.ts';
import type { WorkoutProgram } from './WorkoutProgram.ts';

/**
 * The id spells out the place, so an expected w1d3 can be read as week 1, day 3.
 */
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

// The stored order is reversed in places, so this fails if sorting is dropped for either weeks or
// days. Cardio counts as something to do; the two rest days don't, which leaves 3 of 5.
test('days go week by week, and only those with something to do count', () => {
  expect(days.map((one) => one.day.workoutId)).toEqual(['w1d1', 'w1d2', 'w1d3', 'w2d1', 'w2d2']);
  expect(countActionableProgramDays(program)).toBe(3);
  expect(getOrderedProgramDays(null)).toEqual([]);
});

// Without a week, the day number is taken as the ordinal itself. A day that the program lacks is
// counted on from the days of the earlier weeks: week 2, day 7 is 3 + 7 = 10, and week 5, day 2 is
// 5 + 2 = 7. Day 0 gives null.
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
    });
  // Finishing day 1 also passes the rest on day 2, so the cursor lands on 2. Days 3, 4 and 5
  // remain, and two of them are workouts.
  const first = finish(progress, 1, 1);
  expect(first).toMatchObject({
    lastCompletedDay: 2,
    remainingWorkouts: 2,
    remainingDays: 3,
    nextWorkoutId: 'w1d3',
    totalWorkoutsCompleted: 1,
    completedDayIds: ['w1d1'],
  });
  // Day 4 was finished and the rest on day 5 passed, so nothing remains, although w1d3 was never
  // done: what remains is counted from the cursor, not from the completed ids.
  const last = finish(first ?? progress, 2, 1);
  expect(last).toMatchObject({ lastCompletedDay: 5, remainingWorkouts: 0, nextWorkoutId: null });
  expect(last).not.toHaveProperty('nextWorkout');
  // Finishing w1d1 a second time neither moves the cursor back from 5 nor raises the total,
  // because its id is already among the completed ones. A record that has a total but no ids still
  // counts up, from 4 to 5.
  expect(finish(last ?? progress, 1, 1)).toMatchObject({ lastCompletedDay: 5, totalWorkoutsCompleted: 2 });
  const older = { ...progress, totalWorkoutsCompleted: 4 };
  expect(finish(older, 1, 1)).toMatchObject({ totalWorkoutsCompleted: 5 });
  expect(advanceProgramProgressAfterWorkout({ progress, program: {}, completedAtIso: '' })).toBeNull();
});

// A named id is looked up first. A stored next workout is still returned when the program has no
// such day, and one without an id is found by week and day. With none stored, the search starts
// after the cursor and passes over rest days.
test.each<[string, Partial<ProgramProgress>, string | undefined]>([
  ['the one that is named', { nextWorkoutId: 'w1d3' }, 'w1d3'],
  ['one that the program no longer has', { nextWorkout: { workoutId: 'gone' } }, 'gone'],
  ['the same week and day', { nextWorkout: { weekNumber: 2, dayNumber: 1 } }, 'w2d1'],
  ['the first ahead', { lastCompletedDay: 1 }, 'w1d3'],
  ['none', { lastCompletedDay: 5 }, undefined],
])('the next day is %s', (_name, fields, workoutId) => {
  expect(resolveProgramProgressNextWorkout({ ...progress, ...fields })?.workoutId).toBe(workoutId);
});

test('a program that its author changed goes on at the person’s place, with the new days', () => {
  const before = {
    ...progress,
    lastCompletedDay: 1,
    workoutProgram: { ...program, updatedAt: '2026-01-01' },
  };
  // Returns a copy, because the same day objects serve the other tests.
  const ease = (day: Workout): Workout =>
    day.workoutId === 'w1d3' ? { ...day, programDayType: 'Rest' } : day;
  const changed = (updatedAt: string): WorkoutProgram => ({
    ...program,
    updatedAt,
    programWeeks: (program.programWeeks ?? []).map((week) => ({
      ...week,
      workoutProgramDays: (week.workoutProgramDays ?? []).map(ease),
    })),
  });
  // An older version must give back the very same object, hence toBe. With the newer one the
  // cursor stays at 1, and as day 3 is now a rest day, the next workout is w2d1.
  expect(renewProgramProgress(before, changed('2025-12-31'))).toBe(before);
  expect(renewProgramProgress(before, changed('2026-01-02'))).toMatchObject({ nextWorkoutId: 'w2d1' });
});

// The start itself is included, so the first log counts. The others each fail for one reason:
// ended before the start, not ended, an id from outside the program, or a log of a template, even
// though its id matches a day.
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

test('in a program without any numbers, a finished day of week 3 leads on to the next one', () => {
  const plain = (workoutId: string): Workout => ({ workoutId, programDayType: 'Workout' });
  const unnumbered: WorkoutProgram = {
    programWeeks: ['a', 'b', 'c'].map((week) => ({
      workoutProgramDays: [plain(`${week}1`), plain(`${week}2`)],
    })),
  };
  // The program passed as the second argument is used rather than the one inside the progress.
  // Four days behind means the fifth is next, and it gets week 3, day 1 from its position. Those
  // numbers must lead back to ordinal 5 when the day is finished.
  const next = resolveProgramProgressNextWorkout({ ...progress, lastCompletedDay: 4 }, unnumbered);
  expect(next).toMatchObject({ workoutId: 'c1', weekNumber: 3, dayNumber: 1 });
  const after = advanceProgramProgressAfterWorkout({
    progress: { ...progress, lastCompletedDay: 4 },
    program: unnumbered,
    completedAtIso: '',
    completedWeekNumber: next?.weekNumber,
    completedDayNumber: next?.dayNumber,
  });
  expect(after).toMatchObject({ lastCompletedDay: 5, nextWorkoutId: 'c2' });
});

test('a skipped day lies behind the person without being done', () => {
  const skipped = skipProgramDay({ progress, workoutId: 'w1d1' });
  expect(skipped).toMatchObject({ lastCompletedDay: 2, remainingWorkouts: 2, nextWorkoutId: 'w1d3' });
  expect(skipped).not.toHaveProperty('totalWorkoutsCompleted');
  // A cardio day may have no workout to name it by.
  expect(skipProgramDay({ progress, dayOrdinal: 4 })).toMatchObject({
    lastCompletedDay: 5,
    remainingDays: 0,
  });
  // Skipping a day that already lies behind leaves the cursor where it is.
  expect(skipProgramDay({ progress: { ...progress, lastCompletedDay: 3 }, workoutId: 'w1d1' })).toMatchObject(
    {
      lastCompletedDay: 3,
    },
  );
  // The program has five days, so ordinals 0 and 6 both fall outside it. Naming no day at all
  // gives null too.
  for (const unknown of [{ workoutId: 'gone' }, { dayOrdinal: 0 }, { dayOrdinal: 6 }, {}]) {
    expect(skipProgramDay({ progress, ...unknown })).toBeNull();
  }
});

test('the device keeps a started program as it came, and a skip before anybody is asked to sync', async () => {
  const told: unknown[] = [];
  const store = {
    saveLocalProgramProgress: async (...saved: unknown[]) => void told.push(saved),
    // Fails on purpose: the skip must still return its new progress when syncing throws.
    syncDatabase: async () => {
      told.push('sync');
      throw new Error('offline');
    },
  };
  expect(await persistStartedProgramProgressLocally(progress, store)).toBe(true);
  expect(await persistProgramDaySkip({ progress, workoutId: 'w1d1' }, store)).toMatchObject({
    lastCompletedDay: 2,
  });
  // Order and arguments both matter. The started program is saved as already synced and asks for
  // no sync; the skip is saved without that option, and only then is the sync requested.
  expect(told).toEqual([[progress, { syncStatus: 'synced' }], [expect.anything()], 'sync']);
  expect(await persistProgramDaySkip({ progress, workoutId: 'gone' }, store)).toBeNull();
  expect(await persistStartedProgramProgressLocally({ workoutProgramId: ' ' }, store)).toBe(false);
  // Still three entries, so neither the unknown day nor the blank program id reached the store.
  expect(told).toHaveLength(3);
});

test.each<[string, Partial<ProgramProgress>, boolean]>([
  ['has a next workout', { nextWorkoutId: 'w' }, true],
  ['has days left', { status: 2, remainingDays: 3 }, true],
  ['has nothing left', { status: 2, remainingDays: 0, remainingWorkouts: 0 }, false],
  ['was ended', { nextWorkoutId: 'w', programEndDate: '2026-02-01' }, false],
  ['was left', { nextWorkoutId: 'w', programEngagementStatus: 6 }, false],
  ['has not begun', { nextWorkoutId: 'w', engagementStatus: 'Not_Started' }, false],
])('whether a program runs that %s', (_name, fields, isActive) => {
  // The record's own id is empty, so the search has to fall back on the id of the nested program,
  // and it must trim the spaces around the id it is given.
  const record = { workoutProgramId: '', workoutProgram: { workoutProgramId: 'program' }, ...fields };
  expect(isActiveProgramProgress(record)).toBe(isActive);
  expect(findActiveProgramProgress(' program ', [record])).toBe(isActive ? record : undefined);
});

test('authors and administrators edit a program, strangers and people without ids do not', () => {
  const own: WorkoutProgram = { creatorProfile: { creatorProfileId: 'me' }, createdBy: 'user' };
  expect(canEditProgram(own, { userId: '', creatorProfileId: 'me' })).toBe(true);
  expect(canEditProgram(own, { userId: 'user' })).toBe(true);
  expect(canEditProgram({}, { userId: 'x', roles: ['Admin'] })).toBe(true);
  expect(canEditProgram(own, { userId: 'x', creatorProfileId: 'other' })).toBe(false);
  // A program without an author and a user without an id must not be taken for a match just
  // because both are blank.
  expect(canEditProgram({}, { userId: '' })).toBe(false);
});

test('a break holds from its first day until the day training resumes, in the zone of the program', () => {
  // The first day of training is no longer part of the break: 8 June is inside, 9 June isn't. The
  // open break has no such day and so still holds in 2027.
  const holiday = { timeOffId: '1', startDate: '2026-06-02', resumeOn: '2026-06-09' };
  const open = { timeOffId: '2', startDate: '2026-08-01', resumeOn: '' };
  const timeOff = { timeZone: 'Pacific/Auckland', periods: [open, holiday] };
  // 13:00 UTC on 1 June is already 01:00 on 2 June in Auckland. The unknown zone below falls back
  // to UTC and stays on the 1st.
  expect(programTimeOffDateKey(timeOff, new Date('2026-06-01T13:00:00Z'))).toBe('2026-06-02');
  expect(programTimeOffDateKey({ timeZone: 'Nowhere/Land' }, new Date('2026-06-01T13:00:00Z'))).toBe(
    '2026-06-01',
  );
  expect(activeProgramTimeOff(timeOff, '2026-06-08')).toBe(holiday);
  expect(activeProgramTimeOff(timeOff, '2026-06-09')).toBeUndefined();
  expect(activeProgramTimeOff(timeOff, '2027-01-01')).toBe(open);
  expect(upcomingProgramTimeOff(timeOff, '2026-06-01')).toEqual([holiday, open]);
  const withBreak = (timeOffId: string) => [{ programTimeOff: { periods: [{ ...open, timeOffId }] } }];
  expect(['2', PLANNED_BREAK_ID].map((id) => hasTimeOff(withBreak(id), '2026-08-01'))).toEqual([true, false]);
});
