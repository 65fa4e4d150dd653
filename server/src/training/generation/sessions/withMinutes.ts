import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { Planned } from './Session.ts';

/** Done once, for so long. */
export const withMinutes = (exercise: Exercise, minutes: number): Planned => ({
  exercise,
  move: {
    name: exercise.exerciseName,
    sets: 1,
    reps: null,
    seconds: 60 * minutes,
    restSeconds: null,
    isPaired: false,
    way: null,
  },
});
