import { expect, test } from 'vitest';
import type { Workout } from '../../training/workout/Workout.ts';
import { buildWeeklyWorkoutStats } from './weeklyWorkoutStats.ts';

const at = (year: number, month: number, day: number, ...time: number[]) =>
  new Date(year, month - 1, day, ...time).toISOString();
const NOW = new Date(2026, 5, 1);
const set = (weight: number, reps: number, setCompleted = true) => ({
  setCompleted,
  setMeasurements: [
    { measurementCode: 'WEIGHT' as const, measurementValue: weight },
    { measurementCode: 'REPS' as const, measurementValue: reps },
  ],
});

test('a week lasts from Monday to the last moment of Sunday', () => {
  const sunday: Workout = { workoutId: 'a', workoutLogEndedAt: at(2026, 3, 8, 12), workoutLogDuration: 600 };
  const others: Workout[] = [
    { workoutId: 'a ', workoutLogEndedAt: at(2026, 3, 4) },
    { workoutId: 'monday', workoutLogEndedAt: at(2026, 3, 2), workoutSummary: { estimatedDuration: 300 } },
    { workoutLogEndedAt: at(2026, 3, 8, 23, 59, 59, 999) },
    { workoutLogEndedAt: at(2026, 3, 9) },
    { workoutLogEndedAt: at(2026, 3, 1, 23, 59) },
    { workoutTitle: 'some day' },
  ];
  expect(buildWeeklyWorkoutStats(sunday, others, NOW)).toMatchObject({
    weekRange: 'MAR 2 - MAR 8',
    workoutCount: 3,
    activeDays: 2,
    totalDurationSeconds: 900,
  });
});

test.each([
  [at(2026, 4, 1, 12), 'MAR 30 - APR 5'], // the clocks go back on Sunday at midnight in Santiago
  [at(2025, 12, 30, 12), 'DEC 29, 2025 - JAN 4, 2026'],
  [at(2024, 3, 6, 12), 'MAR 4, 2024 - MAR 10, 2024'],
])('the week of %s is %s', (workoutLogEndedAt, range) =>
  expect(buildWeeklyWorkoutStats({ workoutLogEndedAt }, [], NOW).weekRange).toBe(range),
);

test('the best of a week is its highest record and its heaviest set', () => {
  const record = (
    achievementType: string,
    newValue: number,
    previousValue: number,
    exerciseCode: string,
  ) => ({
    achievementType,
    newValue,
    previousValue,
    exerciseCode,
  });
  const workout: Workout = {
    workoutId: 'a',
    workoutLogEndedAt: at(2026, 3, 4),
    workoutData: [{ exerciseName: 'Squat', exerciseData: [set(100, 5), set(200, 5, false), set(120, 4)] }],
    workoutAchievements: [
      record('WORKOUT_MILESTONE', 100, 0, 'MILESTONE'),
      record('PERSONAL_BEST_WEIGHT', 100, 95, 'FIRST'),
      record('PERSONAL_BEST_WEIGHT', 80, 75, 'SECOND'),
    ],
  };
  const { bestSet, topPRAchievement, prCount } = buildWeeklyWorkoutStats(workout, [], NOW);
  expect(bestSet).toEqual({ exerciseName: 'Squat', weightKg: 100, reps: 5, volume: 500 });
  expect(topPRAchievement?.exerciseCode).toBe('FIRST');
  expect(prCount).toBe(3);
});
