import { expect, test } from 'vitest';
import { setOf } from '../testing/setOf.ts';
import { computeDisplayVolume, computeTotalVolumeKg, summarizeWorkoutTotals } from './volume.ts';
import type { WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';

const entry = (values: Parameters<typeof setOf>[0], fields: WorkoutDataEntry = {}): WorkoutDataEntry => ({
  exerciseCode: 'A',
  exerciseData: [setOf(values)],
  ...fields,
});

test.each<[string, WorkoutDataEntry, number]>([
  ['weight times repetitions', entry({ WEIGHT: 60, REPS: 10 }), 600],
  ['both sides', entry({ WEIGHT: 20, REPS: 10 }, { isWeightPerSide: true }), 400],
  ['a carry without repetitions', entry({ WEIGHT: 60, DISTANCE: 0.02 }), 60],
  ['repetitions not yet typed', entry({ WEIGHT: 60, REPS: null }), 60],
  ['repetitions cleared to an empty text', entry({ WEIGHT: 60, REPS: '' }), 0],
  ['a range for repetitions', entry({ WEIGHT: 60, REPS: '8-12' }), 0],
  ['added weight', entry({ BODYWEIGHT_PLUS_WEIGHT: 20, REPS: 5 }), 0],
  ['a text card', entry({ WEIGHT: 60, REPS: 10 }, { workoutDataType: 'Callout' }), 0],
])('volume of %s', (_name, exercise, kilograms) => {
  expect(computeTotalVolumeKg([exercise])).toBe(kilograms);
});

test('shown volume is whole gym pounds under the imperial system', () => {
  const exercises = [entry({ WEIGHT: 60.5, REPS: 3 })];
  expect(computeDisplayVolume(exercises)).toBe(181.5);
  expect(computeDisplayVolume(exercises, 'imperial')).toBe(400);
  expect(computeDisplayVolume(null, 'imperial')).toBe(0);
});

test('totals count exercises, every set and whole repetitions', () => {
  const exercises = [
    entry({ WEIGHT: 10, REPS: 5.9 }),
    entry({ REPS: '7' }),
    entry({ REPS: 'max' }),
    entry({ REPS: 9 }, { workoutDataType: 'ExerciseVideo' }),
  ];
  expect(summarizeWorkoutTotals(exercises)).toEqual({
    totalVolume: 59,
    totalSets: 3,
    totalReps: 12,
    exerciseCount: 3,
  });
});
