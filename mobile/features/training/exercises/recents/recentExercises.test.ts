import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { expect, test } from 'vitest';
import {
  buildLoggedExerciseUsageFromWorkouts,
  mergeExercisesWithRecents,
  mergeRecentEntriesByRecency,
  sortRecentEntries,
} from './recentExercises';

const log = (workoutId: string, day: number, codes: string[], more: Partial<Workout> = {}): Workout => ({
  workoutId,
  workoutType: 'Log',
  workoutLogEndedAt: `2026-03-${String(day).padStart(2, '0')}T10:00:00.000Z`,
  workoutData: codes.map((exerciseCode): WorkoutDataEntry => ({ exerciseCode })),
  ...more,
});
const recent = (exerciseCode: string, day: number, useCount: number) => ({
  exerciseCode,
  lastUsedTime: `2026-03-0${day}T10:00:00.000Z`,
  useCount,
});

test('recents are what finished workouts hold, each counted once a workout', () => {
  const workouts = [
    log('1', 1, ['squat', ' SQUAT ', 'plank', '_CALLOUT', '']),
    log('2', 2, ['SQUAT']),
    log(' 2 ', 3, ['SQUAT', 'ROW']),
    log('3', 4, ['ROW'], { workoutType: 'Template' }),
    log('4', 5, ['ROW'], { workoutLogEndedAt: null }),
  ];
  expect(buildLoggedExerciseUsageFromWorkouts(workouts)).toEqual([
    recent('SQUAT', 2, 2),
    recent('PLANK', 1, 1),
  ]);
  expect(buildLoggedExerciseUsageFromWorkouts(workouts, 1)).toHaveLength(1);
  expect(buildLoggedExerciseUsageFromWorkouts(workouts, -1)).toEqual([]);
});

test('of two entries for an exercise the first stays, with the later time', () => {
  const kept = { ...recent('A', 1, 5), exercise: 'kept' };
  const merged = mergeRecentEntriesByRecency([kept], [recent('B', 2, 1), recent('A', 3, 1)]);
  expect(merged).toEqual([{ ...kept, lastUsedTime: recent('A', 3, 1).lastUsedTime }, recent('B', 2, 1)]);
});

test('recents stand ahead of the results in their own order, and not at all in an alphabetical list', () => {
  const used = [recent('A', 1, 3), recent('B', 2, 3), recent('C', 3, 1)];
  const codes = (option: Parameters<typeof sortRecentEntries>[1]) =>
    sortRecentEntries(used, option).map(({ exerciseCode }) => exerciseCode);
  expect([codes('recent'), codes('mostLogged'), codes('alphabetical')]).toEqual([
    ['C', 'B', 'A'],
    ['B', 'A', 'C'],
    [],
  ]);

  const results = [{ exerciseCode: 'D' }, { exerciseCode: ' a ' }, {}];
  const withExercise = [{ ...recent('A', 1, 3), exercise: { exerciseCode: 'A' } }];
  expect(mergeExercisesWithRecents(results, withExercise, 'recent')).toEqual([
    { exerciseCode: 'A' },
    { exerciseCode: 'D' },
    {},
  ]);
  expect(mergeExercisesWithRecents(results, withExercise, 'alphabetical')).toBe(results);
});
