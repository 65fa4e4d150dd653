import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { MuscleBucket } from '@corvanta/shared/src/optim/muscleBuckets';
import type { OptimSplit } from '@corvanta/shared/src/optim/types';
import { mainBucketOf } from './mainMuscle.ts';

/**
 * What trains the right muscles, and isn't what people mean by the day that they name: the core on a push day, a heavy bench
 * press on one for the arms.
 */
export function isBesideDay(exercise: Exercise, split: OptimSplit, buckets: readonly MuscleBucket[]) {
  const { exerciseCode } = exercise;
  if (buckets.length > 0) return buckets.join() === 'arms' && exerciseCode.endsWith('CLOSE.GRIP.BENCH.PRESS');
  if (split === 'fullBody' || split === 'fresh') return false;
  return mainBucketOf(exercise) === 'core' || (split === 'push' && exerciseCode.endsWith('UPRIGHT.ROW'));
}
