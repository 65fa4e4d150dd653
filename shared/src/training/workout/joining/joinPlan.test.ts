import { expect, test } from 'vitest';
import { enterMeasurement } from '../sets/editSets.ts';
import { setOf, valuesOf } from '../testing/setOf.ts';
import type { Workout } from '../Workout.ts';
import { takeUpEntries } from '../workoutEntries.ts';
import { joinPlan } from './joinPlan.ts';

test('a plan that is saved late keeps what others have taken out and renamed since', () => {
  const read: Workout = {
    workoutId: 'legs',
    workoutType: 'Template',
    workoutTitle: 'Legs',
    workoutData: ['SQUAT', 'LUNGE', 'PLANK'].map((exerciseCode, exerciseOrder) => ({
      exerciseCode,
      exerciseOrder,
      exerciseData: [setOf({ REPS: 5 })],
    })),
  };
  const [squat, , plank] = read.workoutData ?? [];
  const stored = {
    ...read,
    workoutTitle: 'Legs, gently',
    workoutData: [squat, plank].flatMap((one) => one ?? []),
  };
  const written = takeUpEntries(read.workoutData ?? []).map(({ entryKey: _key, ...entry }) =>
    entry.exerciseCode === 'SQUAT' ? enterMeasurement(entry, 1, 'REPS', 8) : entry,
  );
  const joined = joinPlan(stored, read, { workoutTitle: 'Legs', workoutData: written }, 0);
  expect(joined.workoutTitle).toBe('Legs, gently');
  expect(joined.workoutData.map((entry) => [entry.exerciseCode, valuesOf(entry.exerciseData?.[0])])).toEqual([
    ['SQUAT', { REPS: 8 }],
    ['PLANK', { REPS: 5 }],
  ]);
});
