import { expect, test } from 'vitest';
import { findMeasurement, readNumber } from '../measurements/measurementValue.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { convertGymLbsToKg } from '../../units/pounds.ts';
import type { Workout } from '../workout/Workout.ts';
import { setOf } from '../workout/testing/setOf.ts';
import { workoutProgressionHistory } from './performanceHistory.ts';
import { DAY_MS, repsAtLoad } from './performanceModel.ts';
import type { ProgressionContext } from './ProgressionContext.ts';
import { projectWorkoutProgression } from './projectWorkoutProgression.ts';

const START = Date.parse('2026-01-05T18:00:00Z');
const WORKOUTS = 26;
/** What half a year of honest training adds to the maximum of somebody who has trained for years. */
const SMALL_GAIN = 0.2;
const BEGINNERS_GAIN = 0.6;
/** Each further set is a little weaker. */
const TIRED = 0.985;

const pounds = (...loads: number[]) => loads.map(convertGymLbsToKg);

/** Does planned workouts as well as their strength allows, and gives the weights of each. */
function train(
  plan: string | number,
  startKg: number | readonly number[],
  maxKg: number,
  loads: Partial<ProgressionContext>,
  gain = SMALL_GAIN,
) {
  const logs: Workout[] = [];
  for (let index = 0; index < WORKOUTS; index++) {
    const now = START + index * 7 * DAY_MS;
    const planned: WorkoutDataEntry = {
      exerciseCode: 'PRESS',
      exerciseData: [1, 2, 3, 4].map((setNumber) =>
        setOf({ WEIGHT: null, REPS: null }, { REPS: plan }, { setNumber }),
      ),
    };
    const { exercise } = projectWorkoutProgression(planned, {
      history: workoutProgressionHistory(logs),
      now,
      ...loads,
    });
    const strength = maxKg * (1 + (gain * index) / WORKOUTS);
    const sets = (exercise.exerciseData ?? []).map((set, position) => {
      const plannedOf = (code: string) => readNumber(findMeasurement(set, code)?.measurementPlaceholder);
      const weight =
        plannedOf('WEIGHT') ?? (typeof startKg === 'number' ? startKg : (startKg[position] ?? 0));
      const possible = Math.floor(repsAtLoad(strength * TIRED ** position, weight));
      const reps = Math.min(possible, plannedOf('REPS') ?? Number.parseInt(String(plan)));
      return setOf(
        { WEIGHT: weight, REPS: reps },
        { WEIGHT: weight, REPS: plannedOf('REPS') ?? plan },
        { setNumber: position + 1, setCompleted: true },
      );
    });
    logs.unshift({
      workoutId: String(index),
      workoutType: 'Log',
      workoutLogEndedAt: new Date(now).toISOString(),
      workoutData: [{ ...exercise, exerciseData: sets }],
    });
  }
  return logs
    .toReversed()
    .map(({ workoutData }) =>
      (workoutData?.[0]?.exerciseData ?? []).map((set) =>
        Number(findMeasurement(set, 'WEIGHT')?.measurementValue),
      ),
    );
}

const DUMBBELLS = [2, 4, 6, 8, 10, 12.5, 15, 17.5, 20];

test.each<[string, string | number, number, number, Partial<ProgressionContext>]>([
  ['light dumbbells by a range', '8-12', 10, 15, { availableLoadsKg: DUMBBELLS }],
  ['light dumbbells by one number', 10, 10, 15, { availableLoadsKg: DUMBBELLS }],
  [
    'dumbbells in pounds',
    '8-12',
    ...(pounds(20, 31) as [number, number]),
    { availableLoadsKg: pounds(10, 15, 20, 25, 30, 35) },
  ],
  ['a heavy bar', 5, 100, 120, { incrementKg: 2.5 }],
  [
    'a heavy bar in pounds',
    '3-5',
    ...(pounds(225, 260) as [number, number]),
    { incrementKg: convertGymLbsToKg(5) },
  ],
  ['a stack with large steps', '10-12', 30, 44, { incrementKg: 5 }],
])('half a year with %s makes all four sets heavier', (_name, plan, startKg, maxKg, loads) => {
  const workouts = train(plan, startKg, maxKg, loads);
  const first = workouts[0] ?? [];
  expect(workouts.at(-1)?.map((weight, index) => weight > (first[index] ?? 0))).toEqual([
    true,
    true,
    true,
    true,
  ]);
});

test('a beginner with dumbbells gets from 10 kg to 15', () => {
  const workouts = train('8-12', 10, 15, { availableLoadsKg: DUMBBELLS }, BEGINNERS_GAIN);
  expect([...new Set(workouts.map(([weight]) => weight))].slice(0, 3)).toEqual([10, 12.5, 15]);
});

test('lighter sets grow with the first one', () => {
  const workouts = train('8-12', [12.5, 10, 10, 10], 25, { availableLoadsKg: DUMBBELLS }, BEGINNERS_GAIN);
  expect(workouts[20]).toEqual([20, 15, 15, 15]);
});
