import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { OptimPhase } from '@corvanta/shared/src/optim/types';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import { nameMade } from '../nameMade.ts';
import { SPLIT_PARTS } from '../words/readParts.ts';
import type { RequestWords } from '../words/readRequestWords.ts';
import type { Planned } from './Session.ts';
import { isStretch } from './tellKinds.ts';

function phaseOf({ exercise }: Planned): OptimPhase {
  if (isStretch(exercise)) return 'mobilityCooldown';
  if (exercise.exerciseTags?.includes('CARDIO')) return 'cardio';
  return mainBucketOf(exercise) === 'core' ? 'core' : 'strength';
}

/** After what it is for: "Chest & Arms", "Stretching". */
export function nameSession(
  planned: readonly Planned[],
  { split, buckets }: Pick<RequestWords, 'split' | 'buckets'>,
  t: Translate,
): string {
  const exercises = planned.map((one) => ({
    phase: phaseOf(one),
    primaryBucket: mainBucketOf(one.exercise) ?? null,
  }));
  const isMostly = (phase: OptimPhase) =>
    exercises.filter((one) => one.phase === phase).length > exercises.length / 2;
  if (isMostly('mobilityCooldown')) return t('Stretching');
  if (isMostly('cardio')) return t('Cardio');
  // "Push day, sore wrists" becomes another one.
  const isOfSplit = ({ primaryBucket }: (typeof exercises)[number]) =>
    !split || SPLIT_PARTS[split].length === 0 || SPLIT_PARTS[split].some((part) => part === primaryBucket);
  const isKept = exercises.filter(isOfSplit).length > exercises.length / 2;
  return nameMade({ exercises }, t, { split: isKept ? split : null, buckets });
}
