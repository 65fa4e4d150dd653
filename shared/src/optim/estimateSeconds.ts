import type { OptimExercise } from './types.ts';

const SECONDS_PER_REP = 3;

/** Work and rests of an exercise. What follows its last set is no longer part of it. */
export const estimatedExerciseSeconds = ({ sets }: Pick<OptimExercise, 'sets'>) =>
  sets.reduce(
    (sum, set) => sum + (set.durationSeconds ?? (set.reps ?? 0) * SECONDS_PER_REP) + set.restSeconds,
    0,
  ) - (sets.at(-1)?.restSeconds ?? 0);
