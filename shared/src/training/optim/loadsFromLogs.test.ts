/*
 * Runs the whole generator on made-up logs and checks the loads it plans next. The exercises come
 * from a built JSON file, which must exist before the tests start. Logs are dated back from a
 * fixed NOW, and most tests compare two plans with each other rather than with a set number, so
 * that they hold when the formulas are tuned.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import type { Exercise } from '../exercises/Exercise.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import type { OptimGoal } from '../progression/goals.ts';
import type { Workout } from '../workout/Workout.ts';
import { setOf } from '../workout/testing/setOf.ts';
import { defaultOptimDemoInputs } from './defaultInputs.ts';
import { generateOptimUserWorkout } from './generateOptimUserWorkout.ts';
import { buildOptimProfile } from './profiles.ts';

/** Written at set-up, as the app ships them. */
const exercises = JSON.parse(
  readFileSync(new URL('../../../../.build/content/exercises.json', import.meta.url), 'utf8'),
) as Exercise[];
/**
 * All equipment that some exercise requires, so that none is ruled out for want of it.
 */
const gym = [...new Set(exercises.flatMap((one) => one.exerciseEquipment?.required?.flat() ?? []))];

const NOW = new Date('2026-03-02T17:00:00Z');
const DAY_MS = 86_400_000;

/**
 * One day of squats. What stands in rest is spread over the entry last and can replace its fields.
 */
type Squats = readonly [
  daysAgo: number,
  weightKg: number,
  reps: number,
  rpe?: number | undefined,
  rest?: WorkoutDataEntry,
];

/**
 * Three equal sets whose plan equals what was done, so the day counts as completed. An RPE is
 * logged only where one is given.
 */
const squat = ([daysAgo, WEIGHT, REPS, RPE, rest]: Squats): Workout => ({
  workoutType: 'Log',
  workoutLogEndedAt: new Date(NOW.getTime() - daysAgo * DAY_MS).toISOString(),
  workoutData: [
    {
      exerciseCode: 'BARBELL.SQUAT',
      exerciseData: [1, 2, 3].map((setNumber) =>
        setOf({ WEIGHT, REPS, ...(RPE && { RPE }) }, { WEIGHT, REPS }, { setNumber, setCompleted: true }),
      ),
      ...rest,
    },
  ],
});

const make = (goal: OptimGoal, logs: readonly Squats[] = [], starting: string[] = ['BARBELL.SQUAT']) =>
  generateOptimUserWorkout(
    {
      ...defaultOptimDemoInputs({ equipmentCodes: gym, generationDate: NOW }),
      experience: 'advanced',
      durationMinutes: 75,
      goal,
      startingExerciseCodes: starting,
    },
    { exercises, completedWorkouts: logs.map(squat), gender: 'Male', bodyWeightKg: 90 },
    'straight',
  ).result.exercises;

/**
 * The load of the first working set. It throws if squats do not come first, because a fallback of
 * 0 would let the comparisons with "less than" pass for nothing.
 */
function nextSquat(logs: readonly Squats[]) {
  const [exercise] = make('strength', logs);
  const set = exercise?.sets.find(({ setType }) => setType === 'normal');
  if (exercise?.code !== 'BARBELL.SQUAT' || !set) throw new Error('No squats were planned.');
  return set.weightKg ?? 0;
}

/**
 * Weekly sessions that end ten days ago, which leaves the days after them free for the one under
 * test.
 */
const STEADY: Squats[] = [10, 17, 24, 31].map((daysAgo) => [daysAgo, 140, 5]);
const DELOAD = { additionalData: { prescription: { deload: true } } };

test('a planned light week and a typing error say nothing of strength', () => {
  // The same row with one more ordinary day, as a measure of how much a missing day may cost.
  const usual = nextSquat([[3, 140, 5], ...STEADY]);
  expect(nextSquat([[3, 100, 5, undefined, DELOAD], ...STEADY])).toBe(nextSquat(STEADY));
  // 14 for 140 is far below 80 % of the days before, so the plan must be the same as without that
  // day.
  expect(nextSquat([[3, 14, 5], ...STEADY])).toBe(nextSquat(STEADY));
  expect(nextSquat(STEADY)).toBeGreaterThanOrEqual(usual - 5);
  // Nothing else is known of them.
  expect(nextSquat([[3, 100, 5, undefined, DELOAD]])).toBeLessThanOrEqual(105);
});

test('one weak day is not the new strength, but two in a row are, and so is the first after a long break', () => {
  // Half of the usual 140 kg, and so below the limit of 112.
  const weak: Squats = [3, 70, 5];
  const usual = nextSquat(STEADY);
  expect(nextSquat([weak, ...STEADY])).toBe(usual);
  // A single day before is enough to judge by.
  expect(nextSquat([weak, [10, 140, 5]])).toBe(nextSquat([[10, 140, 5]]));
  // Two weak days with good ones between them are no neighbours, so both are left out.
  expect(nextSquat([weak, [10, 140, 5], [17, 140, 5], [24, 70, 5], [31, 140, 5]])).toBe(usual);
  // Here the weak days follow each other, so they stay and pull the load down.
  expect(nextSquat([weak, [5, 70, 5], ...STEADY])).toBeLessThan(usual - 10);
  // 117 days lie between the last two sessions, more than the 28 of a break. So 100 kg counts,
  // although it is below 80 % of 140.
  expect(
    nextSquat([
      [3, 100, 5],
      [120, 140, 5],
      [127, 140, 5],
    ]),
  ).toBeLessThan(usual - 10);
});

test('loads that nobody has to put on a bar are exact', () => {
  const firstSquat = (executableLoadsEnabled: boolean) => {
    const usual = defaultOptimDemoInputs({ equipmentCodes: gym, generationDate: NOW });
    const inputs = { ...usual, executableLoadsEnabled, startingExerciseCodes: ['BARBELL.SQUAT'] };
    const context = { exercises, completedWorkouts: [], gender: 'Male', bodyWeightKg: 81 } as const;
    return (
      generateOptimUserWorkout(inputs, context, 'straight').result.exercises[0]?.sets.at(-1)?.weightKg ?? 0
    );
  };
  // A load for a bar comes in steps of 2.5 kg; the exact one for the same person lies above it, so
  // the rounding here went down.
  expect(firstSquat(true) % 2.5).toBe(0);
  expect(firstSquat(false)).toBeGreaterThan(firstSquat(true));
});

// The same sets of 3 at 220 kg, told apart by the rating alone. Unrated ones must not be taken for
// a limit.
test('a set that was all that was possible is followed by less than an easy one', () => {
  const after = (rpe?: number) => nextSquat([3, 10, 17].map((daysAgo): Squats => [daysAgo, 220, 3, rpe]));
  expect(after(10)).toBeLessThan(205);
  expect(after(7)).toBeGreaterThan(after(10));
  expect(after()).toBeGreaterThan(after(10));
});

test('only barbells are lifted two or three times, and nobody squats cold', () => {
  const starting = ['LAT.PULLDOWN', 'CABLE.ROW', 'DUMBBELL.BENCH.PRESS', 'BARBELL.SQUAT'];
  const planned = (['powerlifting', 'olympic', 'strength'] as const).flatMap((goal) =>
    make(goal, [[9, 140, 5]], starting).map(({ code, sets }) => ({
      code,
      isCold: sets[0]?.setType !== 'warmup',
      work: sets.filter(({ setType }) => setType === 'normal'),
    })),
  );
  // Working sets of fewer than 5 repetitions; sets without a number of repetitions are passed
  // over.
  const short = planned.filter(({ work }) => work.some(({ reps }) => reps !== null && reps < 5));
  expect(short.filter(({ code }) => !/BARBELL|SNATCH|CLEAN|DEADLIFT/.test(code))).toEqual([]);
  const squats = planned.filter(({ code }) => code === 'BARBELL.SQUAT');
  // One for each goal. Without this the next check would also pass if no squats were planned.
  expect(squats).toHaveLength(3);
  expect(squats.filter(({ isCold, work }) => isCold || work.some((set) => set.restSeconds < 120))).toEqual(
    [],
  );
});

// The last two numbers bound the next weight: one step of 2.5 kg either way for the pull-up, and
// exactly 32 kg for the carry.
test.each([
  ['WEIGHTED.PULL-UP', { BODYWEIGHT_PLUS_WEIGHT: 20, REPS: 8 }, [17.5, 22.5]],
  ['FARMERS.CARRY', { WEIGHT: 32, DURATION: 40 }, [32, 32]],
])('%s goes on with the weight that was carried for months', (exerciseCode, figures, [least, most]) => {
  const completedWorkouts = [7, 14, 21, 28].map((daysAgo): Workout => ({
    workoutType: 'Log',
    workoutLogEndedAt: new Date(NOW.getTime() - daysAgo * DAY_MS).toISOString(),
    workoutData: [
      {
        exerciseCode,
        exerciseData: [1, 2, 3].map((setNumber) =>
          setOf(figures, figures, { setNumber, setCompleted: true }),
        ),
      },
    ],
  }));
  const { exercises: made } = generateOptimUserWorkout(
    {
      ...defaultOptimDemoInputs({ equipmentCodes: gym, generationDate: NOW }),
      experience: 'advanced',
      startingExerciseCodes: [exerciseCode],
    },
    { exercises, completedWorkouts, gender: 'Male', bodyWeightKg: 80 },
    'straight',
  ).result;
  // If the exercise is missing from the plan, 0 falls below the least weight and the test fails.
  const weight = made.find(({ code }) => code === exerciseCode)?.sets.at(-1)?.weightKg ?? 0;
  expect(weight).toBeGreaterThanOrEqual(least ?? 0);
  expect(weight).toBeLessThanOrEqual(most ?? 0);
});

// With no equipment listed, the dumbbells can come only from the name. The cast allows an exercise
// with just the fields needed here.
test('an exercise of one’s own needs what its name says', () => {
  const own = { exerciseName: 'Dumbbell Windmill', exerciseCode: 'MY.WINDMILL', exerciseEquipment: null };
  expect(buildOptimProfile(own as Exercise)).toMatchObject({
    isBodyweight: false,
    equipmentChoices: [['DUMBBELLS']],
  });
});
