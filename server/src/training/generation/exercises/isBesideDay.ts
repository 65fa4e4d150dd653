import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { OptimSplit } from '@corvanta/shared/src/training/optim/types';
import type { RequestWords } from '../words/readRequestWords.ts';
import { mainBucketOf } from './mainMuscle.ts';

/**
 * What trains the right muscles, and isn't what people mean by the day that they name: the core on a push day, a heavy bench
 * press on one for the arms.
 */
export function isBesideDay(
  exercise: Exercise,
  split: OptimSplit,
  { buckets, muscleGroups }: Pick<RequestWords, 'buckets' | 'muscleGroups'>,
) {
  const { exerciseCode } = exercise;
  if (exerciseCode.endsWith('UPRIGHT.ROW')) return true; // pinches many shoulders, and raises train them as well
  if (muscleGroups.includes('GLUTES_AND_HIPS') && /^BARBELL\.DEADLIFT$|SWING$/.test(exerciseCode))
    return true;
  if (buckets.length > 0)
    return buckets.join() === 'arms' && /CLOSE\.GRIP\.(?:BENCH\.)?PRESS$/.test(exerciseCode);
  return split !== 'fullBody' && split !== 'fresh' && mainBucketOf(exercise) === 'core';
}
