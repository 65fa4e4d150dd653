/*
 * Measures how long one workout takes to make from a large catalogue and years of logs. Both are
 * built once when the module loads, so reading and multiplying them is not part of the time.
 */
import { readFileSync } from 'node:fs';
import type { BenchJob } from '../../../../scripts/benchJob.ts';
import type { Exercise } from '../exercises/Exercise.ts';
import { setOf } from '../workout/testing/setOf.ts';
import type { Workout } from '../workout/Workout.ts';
import { makeWorkout } from './makeWorkout.ts';
import { USUAL_WISHES } from './workoutWishes.ts';

const NOW = new Date(2026, 2, 1, 12);
const DAY_MS = 86_400_000;

const catalogue = JSON.parse(
  readFileSync(new URL('../../../../.build/content/exercises.json', import.meta.url), 'utf8'),
) as Exercise[];

/** The catalogue several times over, under other names. */
const exercises = Array.from({ length: 3000 }, (_none, index): Exercise => {
  const exercise = catalogue[index % catalogue.length] as Exercise;
  // The first round keeps the real codes; later rounds append .1, .2 and so on, so that no copy
  // takes the code of its original.
  const copy = Math.floor(index / catalogue.length);
  if (copy === 0) return exercise;
  return {
    ...exercise,
    exerciseCode: `${exercise.exerciseCode}.${copy}`,
    exerciseName: `${exercise.exerciseName} ${copy}`,
  };
});

/**
 * One workout a day, going back from yesterday. Five exercises a day out of the first 200 come
 * round again after 40 days, so each has a history of 37 or 38 sessions.
 */
const completedWorkouts = Array.from({ length: 1500 }, (_none, day): Workout => ({
  workoutLogEndedAt: new Date(NOW.getTime() - (day + 1) * DAY_MS).toISOString(),
  workoutData: [0, 1, 2, 3, 4].map((place) => ({
    exerciseCode: exercises[(day * 5 + place) % 200]?.exerciseCode ?? '',
    exerciseData: [1, 2, 3].map((setNumber) =>
      setOf({ WEIGHT: 40 + (day % 30), REPS: 8 }, {}, { setNumber, setCompleted: true }),
    ),
  })),
}));

/** Nothing is kept from one run to the next, as on a phone that has just started. */
function timeOfOneWorkout(): number {
  // New objects and arrays on each run, since results may be kept with the sources that were
  // handed over.
  const sources = { exercises: [...exercises], completedWorkouts: [...completedWorkouts] };
  const person = { privateMeta: { weightKg: 70 }, measurementSystem: 'metric' as const };
  const started = performance.now();
  makeWorkout({ ...USUAL_WISHES, durationMinutes: 60 }, sources, person, {
    split: 'fresh',
    seed: 1,
    now: NOW,
  });
  return performance.now() - started;
}

export const jobs: BenchJob[] = [
  {
    name: 'a workout from 3,000 exercises and 1,500 logs, in ms',
    atMost: 150,
    run: () => Promise.resolve(timeOfOneWorkout()),
  },
];
