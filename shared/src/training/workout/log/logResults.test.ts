import { expect, test } from 'vitest';
import { personalBestDataFromSets } from '../../exercises/personalBests.ts';
import { achievementsOf, type EarlierTraining } from '../../workout-summary/achievementsOf.ts';
import { countWorkingSets, countWorkingSetsServerRule } from '../sets/countWorkingSets.ts';
import { summarizeMuscleUsage } from '../../exercises/summarizeMuscleUsage.ts';
import { setOf } from '../testing/setOf.ts';
import type { ExerciseSet, SetType } from '../../measurements/WorkoutDataEntry.ts';

const lift = (WEIGHT: number, REPS: number, set?: ExerciseSet) => setOf({ WEIGHT, REPS }, {}, set);

const earlier: EarlierTraining = {
  recordsOf: (code) =>
    code === 'SQUAT'
      ? personalBestDataFromSets([lift(100, 5), lift(80, 10)])
      : code === 'PLANK'
        ? personalBestDataFromSets([setOf({ HOLD_DURATION: 60 })])
        : null,
  workoutCount: 7,
  mostVolume: 0,
};
const achieve = (exerciseCode: string, exerciseData: ExerciseSet[], before: Partial<EarlierTraining> = {}) =>
  achievementsOf({ workoutData: [{ exerciseCode, exerciseData }] }, { ...earlier, ...before });

test('a log earns each record of an exercise once, for the set that went furthest', () => {
  expect(achieve('squat ', [lift(102.5, 3), lift(105, 2), lift(80, 12), lift(90, 9)])).toEqual([
    {
      achievementType: 'PERSONAL_BEST_WEIGHT',
      exerciseCode: 'SQUAT',
      measurementCode: 'WEIGHT',
      newValue: 105,
      previousValue: 100,
      setNumber: 2,
    },
    {
      achievementType: 'PERSONAL_BEST_REPS_AT_WEIGHT',
      exerciseCode: 'SQUAT',
      measurementCode: 'REPS',
      weight: 90,
      newValue: 9,
      previousValue: 5,
      setNumber: 4,
    },
    {
      achievementType: 'PERSONAL_BEST_E1RM',
      exerciseCode: 'SQUAT',
      measurementCode: 'WEIGHT',
      newValue: 117,
      previousValue: 116.67,
      setNumber: 4,
    },
  ]);
});

test('neither what was not done nor the first time of an exercise is a record', () => {
  expect(achieve('SQUAT', [lift(200, 5, { setCompleted: false })])).toEqual([]);
  expect(achieve('CURL', [lift(200, 5)])).toEqual([]);
});

test.each<[string, ExerciseSet[], Partial<EarlierTraining>, object]>([
  [
    'a longer hold',
    [setOf({ HOLD_DURATION: 90 })],
    {},
    { achievementType: 'PERSONAL_BEST_SET', measurementCode: 'HOLD_DURATION', newValue: 90 },
  ],
  [
    'more lifted than ever',
    [lift(10, 10), lift(20, 10, { setCompleted: false })],
    { mostVolume: 90 },
    { achievementType: 'PERSONAL_BEST_VOLUME', newValue: 100, previousValue: 90 },
  ],
  [
    'the tenth workout',
    [setOf({ HOLD_DURATION: 5 })],
    { workoutCount: 9 },
    { achievementType: 'WORKOUT_MILESTONE', newValue: 10, unit: 'workouts' },
  ],
])('%s is an achievement', (_name, sets, before, expected) => {
  expect(achieve('PLANK', sets, before)).toMatchObject([expected]);
});

const typed = (...types: (SetType | 'undone')[]) =>
  types.map((type): ExerciseSet => (type === 'undone' ? { setCompleted: false } : { setType: type }));

test('warm-ups are no working sets, and a chain is one', () => {
  expect(countWorkingSets(typed('warmup', 'normal', 'dropset', 'dropset'))).toBe(2);
  expect(countWorkingSets([...typed('dropset'), { setType: 'dropset', isDropsetStart: true }])).toBe(2);
  expect(countWorkingSetsServerRule(typed('dropset', 'undone', 'dropset', 'failure'))).toBe(2);
});

test('muscles share the work of the sets that train them', () => {
  const press = [
    { muscleCode: 'CHEST', isPrimary: true, targetPercentage: 70 },
    { muscleCode: 'TRICEPS', isPrimary: false, targetPercentage: 30 },
  ];
  const pushdown = [{ muscleCode: 'TRICEPS', isPrimary: true, targetPercentage: 100 }];
  const usage = summarizeMuscleUsage([
    { muscles: press, sets: typed('warmup', 'normal', 'normal', 'normal') },
    { muscles: pushdown, sets: typed('normal') },
    { muscles: [{ muscleCode: 'CALVES' }], sets: typed('warmup') },
    { muscles: null, sets: typed('normal') },
  ]);
  expect(usage).toEqual([
    { muscleCode: 'CHEST', targetPercentage: 53, isPrimary: true },
    { muscleCode: 'TRICEPS', targetPercentage: 48, isPrimary: true },
  ]);
  expect(summarizeMuscleUsage([])).toEqual([]);
});
