import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { MUSCLE_BUCKETS } from '@corvanta/shared/src/training/optim/muscleBuckets';
import type { OptimExercise } from '@corvanta/shared/src/training/optim/types';
import { generateOptimWorkoutTitle } from '@corvanta/shared/src/training/optim/workoutFromOptim';
import type { RequestWords } from './words/readRequestWords.ts';

type Trained = Pick<OptimExercise, 'phase' | 'primaryBucket'>;

/** After the parts that were named, or else after what it trains. */
export const nameMade = (
  made: { exercises: readonly Trained[] },
  t: Translate,
  { split, buckets }: Pick<RequestWords, 'split' | 'buckets'>,
) =>
  (!split && buckets.length > 0 && nameByParts(made.exercises, t)) ||
  generateOptimWorkoutTitle(made, t, {
    split:
      split ?? (made.exercises.some(({ primaryBucket }) => primaryBucket === 'legs') ? 'fullBody' : 'upper'),
  });

/** "Chest, Arms & Core". More parts without the legs are the upper body. */
function nameByParts(exercises: readonly Trained[], t: Translate): string | null {
  const trained = new Set(
    exercises.flatMap(({ phase, primaryBucket }) =>
      phase === 'strength' || phase === 'core' ? (primaryBucket ?? []) : [],
    ),
  );
  const [first, second, third, ...more] = MUSCLE_BUCKETS.filter(({ key }) => trained.has(key)).map(
    ({ label }) => t(label),
  );
  if (more.length > 0) return trained.has('legs') ? null : t('Upper Body');
  return third ? t('{first} & {second}', { first: `${first}, ${second}`, second: third }) : null;
}
