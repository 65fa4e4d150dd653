/*
 * Checks how recent sets turn into a recovery status for each muscle group, and how the groups are
 * then sorted into sections with percentages. Workouts are built backwards from one fixed moment,
 * so the results don't depend on when the tests run. The objects hold only the fields needed here
 * and are cast to the full types.
 */
import { expect, test } from 'vitest';
import type { Exercise } from '../exercises/Exercise.ts';
import type { Workout } from '../workout/Workout.ts';
import { formatMuscleGroupShortName } from './muscleGroupTexts.ts';
import {
  buildMuscleRecoveryOverview,
  buildMuscleRecoverySelectionSections,
  type MuscleRecoveryStatus,
  toSelectionItems,
} from './muscleRecovery.ts';

const exercise = (exerciseCode: string, ...muscles: [muscleCode: string, isPrimary: boolean][]) =>
  ({
    exerciseCode,
    exerciseMuscles: muscles.map(([muscleCode, isPrimary]) => ({ muscleCode, isPrimary })),
  }) as Exercise;
const exercises = new Map([
  ['BENCH', exercise('BENCH', ['PECTORALIS_MAJOR_STERNAL_HEAD', true], ['TRICEPS_BRACHII', false])],
  ['CURL', exercise('CURL', ['BICEPS_BRACHII', true])],
  [
    'DOORWAY',
    { ...exercise('DOORWAY', ['PECTORALIS_MAJOR_STERNAL_HEAD', true]), exerciseTags: ['STRETCHING'] },
  ],
]);

const NOW = new Date(2026, 2, 10, 18).getTime(); // with the half day before it on one local day
const DAY_MS = 86_400_000;
/**
 * Fractions of a day are allowed, and a negative number puts the workout after NOW.
 */
const trained = (daysAgo: number, exerciseCode: string, sets: number) =>
  ({
    workoutLogEndedAt: new Date(NOW - daysAgo * DAY_MS).toISOString(),
    workoutData: [
      { exerciseCode, exerciseData: Array.from({ length: sets }, () => ({ setCompleted: true, REPS: 8 })) },
    ],
  }) as unknown as Workout;

test('a muscle recovers over five days, sooner from a little work', () => {
  // The exercise is done in two workouts, so 5 stands for ten sets in all and 1 for two.
  const statusAfter = (days: number, sets: number) =>
    buildMuscleRecoveryOverview({
      workouts: [trained(days, 'BENCH', sets), trained(days, 'BENCH', sets), trained(days + 40, 'CURL', 9)],
      exercises,
      nowMs: NOW,
    }).groupScores.find(({ muscleGroupCode }) => muscleGroupCode === 'CHEST')?.status;
  expect([0, 2, 3, 5].map((days) => statusAfter(days, 5))).toEqual([
    'fatigued',
    'fatigued',
    'recovering',
    'recovered',
  ]);
  // Two sets leave the chest recovering at once instead of fatigued, and it has recovered by the
  // third day, when ten sets still leave it recovering.
  expect([0, 3].map((days) => statusAfter(days, 1))).toEqual(['recovering', 'recovered']);
});

test('whoever has only stretched is rested', () => {
  // The stretch names the same chest muscle as the bench press, so only its tag keeps these six
  // sets from counting as work.
  const workouts = [trained(0, 'DOORWAY', 6)];
  const sections = buildMuscleRecoverySelectionSections({ workouts, exercises, nowMs: NOW });
  expect(sections.map(({ status }) => status)).toEqual(['recovered']);
});

test('groups stand under what they are, with what was done', () => {
  // Half a day before 18:00 is still the same date, hence 0 days since. The nine sets of tomorrow
  // must not count, or the biceps would not be 8 days rested.
  const workouts = [trained(0.5, 'BENCH', 8), trained(8, 'CURL', 3), trained(-1, 'CURL', 9)];
  const sections = buildMuscleRecoverySelectionSections({ workouts, exercises, nowMs: NOW });
  // No group is recovering here, and a section without groups is left out.
  expect(sections.map(({ title }) => title.source)).toEqual(['Recovered', 'Fatigued']);
  expect(sections[1]?.items).toMatchObject([
    { muscleGroupCode: 'CHEST', completedSetCount: 8, daysSinceLastWorked: 0 },
  ]);
  const biceps = sections[0]?.items.find(({ muscleGroupCode }) => muscleGroupCode === 'BICEPS');
  // The last day of work is remembered for longer than its sets are counted: after eight days the
  // three sets are gone, but the day is still known.
  expect(biceps).toMatchObject({ daysSinceLastWorked: 8, completedSetCount: 0, recoveryPercentage: 100 });
  // A group that was never trained counts as recovered, with null for the days instead of a
  // number.
  expect(
    sections[0]?.items.find(({ muscleGroupCode }) => muscleGroupCode === 'QUADS')?.daysSinceLastWorked,
  ).toBeNull();
});

test('percentages of the three never overlap', () => {
  const score = (muscleGroupCode: string, status: MuscleRecoveryStatus, intensityPercentage: number) => ({
    muscleGroupCode,
    status,
    intensityPercentage,
    completedSetCount: 0,
    daysSinceLastWorked: null,
  });
  const items = toSelectionItems([
    score('TRICEPS', 'fatigued', 60),
    score('BICEPS', 'fatigued', 60),
    score('CHEST', 'fatigued', 0),
    score('TAIL', 'recovering', 50),
    score('CORE', 'recovering', 0),
    score('BACK', 'recovered', 90),
  ]);
  // The highest percentage comes first. Even at intensity 0 a fatigued group reaches just 45,
  // while a recovering one has 55 at intensity 50 and 95 at 0. Biceps and Triceps tie at 5 and
  // don't keep the order they came in. TAIL is no known group, so its code serves as its name.
  expect(items.map(({ shortName, recoveryPercentage }) => [shortName, recoveryPercentage])).toEqual([
    ['Back', 100],
    ['Core', 95],
    ['TAIL', 55],
    ['Chest', 45],
    ['Biceps', 5],
    ['Triceps', 5],
  ]);
});

// The last case leaves nothing at all, which is why the display name needs the code to fall back
// on.
test.each([
  ['Hip  (front) and (back) thigh', 'Hip and thigh'],
  ['HIP ABDUCTORS (Outer Hip)', 'Abductors'],
  ['(all)', ''],
])('"%s" is short for "%s"', (name, short) => {
  expect(formatMuscleGroupShortName(name)).toBe(short);
});
