/*
 * Measures how long it takes to derive the buckets of the whole catalogue and count muscle usage
 * over a long history. The catalogue and the workouts are built once at loading, outside the
 * measured time, so the content file must already exist.
 */
import { readFileSync } from 'node:fs';
import type { BenchJob } from '../../../../scripts/benchJob.ts';
import type { Exercise } from '../exercises/Exercise.ts';
import { setOf } from '../workout/testing/setOf.ts';
import type { Workout } from '../workout/Workout.ts';
import { computeMuscleUsage, getExerciseBuckets } from './muscleBuckets.ts';

const NOW = Date.parse('2026-03-01T12:00:00Z');
const exercises = JSON.parse(
  readFileSync(new URL('../../../../.build/content/exercises.json', import.meta.url), 'utf8'),
) as Exercise[];

/**
 * One workout a day going back from NOW, with six exercises that move on through the catalogue and
 * wrap at its end. Only days 0 to 183 fall inside the longest window.
 */
const workouts = Array.from({ length: 1500 }, (_none, day): Workout => ({
  workoutLogEndedAt: new Date(NOW - day * 86_400_000).toISOString(),
  workoutData: [0, 1, 2, 3, 4, 5].map((place) => ({
    exerciseCode: exercises[(day * 6 + place) % exercises.length]?.exerciseCode ?? '',
    exerciseData: [1, 2, 3, 4].map((setNumber) =>
      setOf({ WEIGHT: 40, REPS: 8 }, {}, { setNumber, setCompleted: true }),
    ),
  })),
}));

export const jobs: BenchJob[] = [
  {
    name: 'muscle usage of 1,500 logs, in ms',
    atMost: 300,
    // Building the map counts towards the limit too.
    run: async () => {
      const started = performance.now();
      const buckets = new Map(
        exercises.map((exercise) => [exercise.exerciseCode, getExerciseBuckets(exercise)]),
      );
      computeMuscleUsage(workouts, buckets, NOW);
      return performance.now() - started;
    },
  },
];
