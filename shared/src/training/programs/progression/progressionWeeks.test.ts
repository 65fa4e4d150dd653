import { expect, test } from 'vitest';
import { inEnglish, type Phrase } from '../../../localization/phrase.ts';
import type { WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import type { Workout } from '../../workout/Workout.ts';
import type { ProgramWeek } from '../WorkoutProgram.ts';
import { alignProgressionExercises } from './progressionAlignment.ts';
import { copyProgressionTargets, progressionCopyIssue, progressionSourceIssue } from './progressionCopy.ts';
import { type ProgressionEnrollment, progressionEnrollment } from './progressionEnrollment.ts';
import {
  formatProgressionTiming,
  programProgressionDays,
  programProgressionOccurrences,
} from './progressionOccurrences.ts';
import { applyProgressionSets } from './progressionSets.ts';

const TEMPLATE: ProgressionEnrollment = { kind: 'template' };

const exercise = (exerciseCode: string, reps = 5, more: WorkoutDataEntry = {}): WorkoutDataEntry => ({
  exerciseCode,
  exerciseName: exerciseCode,
  exerciseData: [
    { setNumber: 1, setMeasurements: [{ measurementCode: 'REPS', measurementPlaceholder: reps }] },
  ],
  ...more,
});
const day = (dayNumber: number, ...workoutData: WorkoutDataEntry[]): Workout => ({
  dayNumber,
  workoutId: `d${dayNumber}`,
  programDayType: 'Workout',
  workoutTitle: 'Legs',
  workoutData,
});
const rest: Workout = { dayNumber: 2, programDayType: 'Rest', workoutTitle: 'Rest' };
const toWeeks = (...weeks: Workout[][]): ProgramWeek[] =>
  weeks.map((days, index) => ({
    workoutProgramWeekId: `w${index + 1}`,
    weekNumber: index + 1,
    workoutProgramDays: days.map((one) => ({ ...one, workoutId: `${index + 1}-${one.dayNumber}` })),
  }));
const occurrences = (
  weeks: readonly ProgramWeek[],
  enrollment: ProgressionEnrollment = TEMPLATE,
  dayNumber = 1,
) => programProgressionOccurrences({ weeks, dayNumber, enrollment });

test('each week tells what it has in the place of a day', () => {
  const weeks = toWeeks(
    [day(1, exercise('SQUAT')), rest],
    [day(1), day(1)],
    [{ ...day(1), programDayType: 'Cardio' }],
    [{ dayNumber: 1, programDayType: 'Cardio' }],
    [{ dayNumber: 1, programDayType: 'Empty', workoutTitle: 'Legs', workoutData: [exercise('SQUAT')] }],
    [{ dayNumber: 1 }, rest],
  );
  if (weeks[0]) weeks[0].weekTitle = 'Week 1';
  if (weeks[2]) weeks[2].weekTitle = ' Week 3 (deload) ';
  const found = occurrences(weeks);
  expect(found.map(({ kind }) => kind)).toEqual([
    'training',
    'missing',
    'training',
    'unloaded',
    'empty',
    'empty',
  ]);
  expect(found.map(({ weekLabel }) => weekLabel).slice(0, 3)).toEqual([null, null, 'Week 3 (deload)']);
  expect(programProgressionDays(weeks)).toEqual([
    { dayNumber: 1, sessions: 3 },
    { dayNumber: 2, sessions: 0 },
  ]);
});

/** Four weeks with a workout on Monday and a rest after it. */
const plan = toWeeks(...[1, 2, 3, 4].map(() => [day(1, exercise('SQUAT')), rest]));
const client = (progress: object, logs: [string, string][] = []) =>
  progressionEnrollment({
    coachingClientId: 'c',
    programId: 'p',
    preview: {
      day: '2026-03-10',
      timeZone: 'Europe/Berlin',
      programProgress: [{ workoutProgramId: 'p', startedAt: '2026-03-01T09:00:00Z', ...progress }],
      detail: {
        progress: {
          recentWorkouts: logs.map(([sourceWorkoutId, localDate]) => ({ sourceWorkoutId, localDate })),
        },
      },
    },
  });

test.each<[string, ProgressionEnrollment, string[]]>([
  ['a template', TEMPLATE, [1, 2, 3, 4].map((week) => `Week ${week}, Day 1`)],
  [
    'an unknown client',
    progressionEnrollment({ coachingClientId: 'c', programId: 'p' }),
    plan.map(() => 'Dates loading'),
  ],
  ['a client who has not begun', client({ startedAt: null }), plan.map(() => 'Not started')],
  [
    'a client in week 3, with a log from an earlier run',
    client({ lastCompletedDay: 4 }, [
      ['1-1', '2026-01-05'],
      ['2-1', '2026-03-08'],
    ]),
    ['Passed', 'Done Sun 8 Mar', 'Up next, Tue 10 Mar', 'Projected Thu 12 Mar'],
  ],
  [
    'a client who trained today, late in the evening of Berlin',
    client({ lastCompletedDay: 4, lastCompletedAt: '2026-03-09T23:30:00Z' }),
    ['Passed', 'Passed', 'Up next, Wed 11 Mar', 'Projected Fri 13 Mar'],
  ],
  [
    'a client on a break without an end',
    client({
      lastCompletedDay: 4,
      programTimeOff: { periods: [{ timeOffId: 't', startDate: '2026-03-11' }] },
    }),
    ['Passed', 'Passed', 'Up next, Tue 10 Mar', 'No date while on time off'],
  ],
])('the days are dated for %s, and locked behind them', (_who, enrollment, texts) => {
  const found = occurrences(plan, enrollment);
  expect(found.map((one) => inEnglish(formatProgressionTiming(one)))).toEqual(texts);
  expect(found.map(({ lockReason }) => lockReason !== null)).toEqual(
    texts.map((text) => /^(Done|Passed|Dates)/.test(text)),
  );
});

const say = (issue: Phrase | null) => issue && inEnglish(issue);
const grouped = (exerciseGroupId: number): WorkoutDataEntry => ({
  exerciseGroupId,
  exerciseGroupType: 'SUPERSET',
});
test.each<[string, Workout[], string | null]>([
  ['the same workout', [day(1, exercise('SQUAT', 8, grouped(7)), exercise('ROW', 9, grouped(7)))], null],
  ['a day of rest', [{ ...rest, dayNumber: 1 }], 'Week 2 rests on Day 1.'],
  ['no such day', [rest], 'Week 2 has no workout on Day 1.'],
  ['less', [day(1, exercise('SQUAT', 8, grouped(1)))], 'Week 2 does not have ROW.'],
  [
    'more',
    [day(1, exercise('SQUAT'), exercise('ROW'), exercise('CURL'))],
    'Week 2 also has CURL, which Week 1 does not.',
  ],
  [
    'one twice',
    [day(1, exercise('SQUAT'), exercise('ROW'), exercise('ROW'))],
    'Week 2 uses ROW a different number of times.',
  ],
  [
    'another order',
    [day(1, exercise('ROW'), exercise('SQUAT'))],
    'Week 2 has the same exercises in a different order.',
  ],
  [
    'no superset',
    [day(1, exercise('SQUAT'), exercise('ROW'))],
    'Week 2 groups its supersets or circuits differently.',
  ],
  [
    'other columns',
    [
      day(
        1,
        exercise('SQUAT', 8, { ...grouped(1), measurementTemplate: [{ measurementCode: 'WEIGHT' }] }),
        exercise('ROW', 8, grouped(1)),
      ),
    ],
    'SQUAT is tracked differently in Week 2.',
  ],
  [
    'an exercise without a name',
    [day(1, { exerciseName: 'Stretch' })],
    'Stretch in Week 2 has no exercise identity.',
  ],
])('targets copied to a week with %s: %s', (_week, days, issue) => {
  const weeks = toWeeks([day(1, exercise('SQUAT', 5, grouped(1)), exercise('ROW', 6, grouped(1)))], days);
  const [source, destination] = occurrences(weeks);
  if (!source || !destination) throw new Error('Both weeks have the day.');
  expect(say(progressionCopyIssue(source, destination))).toBe(issue);
  expect(say(progressionCopyIssue(source, source))).toBe('Targets copy forward, to weeks after Week 1.');
  const copied = copyProgressionTargets({
    weeks,
    dayNumber: 1,
    enrollment: TEMPLATE,
    sourceWeekId: 'w1',
    destinationWeekIds: ['w2'],
  });
  const setsOf = (list: readonly ProgramWeek[]) =>
    occurrences(list)[1]?.exercises.map((one) => one.exercise.exerciseData);
  expect(copied.ok ? [copied.copiedWeekIds, setsOf(copied.weeks)] : inEnglish(copied.reason)).toEqual(
    issue ?? [['w2'], source.exercises.map((one) => one.exercise.exerciseData)],
  );
});

test('nothing is copied from a week that has nothing to give', () => {
  const issueOf = (...days: Workout[]) => say(progressionSourceIssue(occurrences(toWeeks(days))[0]));
  expect(say(progressionSourceIssue(undefined))).toBe('Choose the week to copy from.');
  expect(issueOf(day(1))).toBe("Week 1's workout has no exercises yet.");
  expect(issueOf(day(1, exercise('ROW', 5, { exerciseData: [] })))).toBe(
    'ROW has no sets in Week 1. Add its sets before copying.',
  );
});

test('an exercise that stands twice is matched use by use', () => {
  const twice = [exercise('SQUAT', 5), exercise('ROW'), exercise('SQUAT', 12)];
  const [source, same, once] = occurrences(
    toWeeks([day(1, ...twice)], [day(1, ...twice)], [day(1, exercise('SQUAT'))]),
  );
  if (!source || !same || !once) throw new Error('All weeks have the day.');
  expect(
    alignProgressionExercises(source, same).cells.map(
      (cell) => cell.status === 'match' && cell.entry.dataIndex,
    ),
  ).toEqual([0, 1, 2]);
  expect(alignProgressionExercises(source, once).cells.map(({ status }) => status)).toEqual([
    'ambiguous',
    'absent',
    'ambiguous',
  ]);
});

test('sets are written into one week, and only where the same exercise still stands', () => {
  const address = { weekId: 'w2', dayNumber: 1, dataIndex: 0, key: 'SQUAT' };
  const sets = exercise('SQUAT', 8).exerciseData ?? [];
  const changed = applyProgressionSets(plan, address, sets);
  expect(changed.map((week, index) => week === plan[index])).toEqual([true, false, true, true]);
  expect(applyProgressionSets(changed, address, structuredClone(sets))).toBe(changed);
  expect(applyProgressionSets(plan, { ...address, key: 'ROW' }, sets)).toBe(plan);
  const doubled = toWeeks([day(1), day(1)], [day(1, exercise('SQUAT')), day(1)]);
  expect(applyProgressionSets(doubled, address, sets)).toBe(doubled);
});
