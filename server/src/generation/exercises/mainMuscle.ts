/*
 * Reduces an exercise to the first of its muscles that is marked primary, and looks up the group
 * or the bucket from that one code. Without a primary muscle the answer is undefined, not an
 * error.
 */
import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { findMuscleGroup } from '@corvanta/shared/src/muscles/muscleGroups';
import { getMuscleBucket } from '@corvanta/shared/src/optim/muscleBuckets';

export const groupOf = (muscleCode: string | undefined) =>
  muscleCode ? findMuscleGroup(muscleCode)?.muscleGroupCode : undefined;

export const mainMuscle = ({ exerciseMuscles }: Exercise) =>
  exerciseMuscles?.find(({ isPrimary }) => isPrimary)?.muscleCode;

export const mainGroupOf = (exercise: Exercise) => groupOf(mainMuscle(exercise));

/** The part of the body that an exercise is for. */
export const mainBucketOf = (exercise: Exercise) => {
  const muscle = mainMuscle(exercise);
  return muscle ? getMuscleBucket(muscle) : undefined;
};
