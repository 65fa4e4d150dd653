import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { getMusclesFromMuscleGroup } from '@corvanta/shared/src/body/muscles/getMusclesFromMuscleGroup';
import { findMuscleGroup } from '@corvanta/shared/src/body/muscles/muscleGroups';
import { getMuscleBucket } from '@corvanta/shared/src/training/optim/muscleBuckets';

export const groupOf = (muscleCode: string | undefined) =>
  muscleCode ? findMuscleGroup(muscleCode)?.muscleGroupCode : undefined;

export const mainMuscle = ({ exerciseMuscles }: Pick<Exercise, 'exerciseMuscles'>) =>
  exerciseMuscles?.find(({ isPrimary }) => isPrimary)?.muscleCode;

export const mainGroupOf = (exercise: Exercise) => groupOf(mainMuscle(exercise));

/** The part of the body that a group of muscles belongs to. */
export const bucketOf = (group: string) => {
  const [first] = getMusclesFromMuscleGroup(group, true);
  return first && getMuscleBucket(first.muscleCode);
};

/** The part of the body that an exercise is for. */
export const mainBucketOf = (exercise: Pick<Exercise, 'exerciseMuscles'>) => {
  const muscle = mainMuscle(exercise);
  return muscle ? getMuscleBucket(muscle) : undefined;
};
