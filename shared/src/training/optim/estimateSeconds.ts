import type { OptimExercise } from './types.ts';

const SECONDS_PER_REP = 3;

/** The time for the sets of an exercise and the rests between them. */
export const estimatedExerciseSeconds = ({ sets }: Pick<OptimExercise, 'sets'>) =>
  sets.reduce(
    (sum, set) => sum + (set.durationSeconds ?? (set.reps ?? 0) * SECONDS_PER_REP) + set.restSeconds,
    0,
  ) - (sets.at(-1)?.restSeconds ?? 0);
