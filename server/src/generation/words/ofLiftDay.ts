import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { hasGear } from '../exercises/hasGear.ts';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import { LIFT_DAYS, type LiftDay } from './liftDays.table.ts';
import type { RequestWords } from './readRequestWords.ts';

/** They are as much for the heart, or for all of the body. */
const FOR_ALL = /^(?:CARDIO|ENDURANCE|PLYOMETRIC|OLYMPIC_LIFTING|BODYWEIGHT_ONLY)$/;

/** What is done with a weight leads to others for the same part. */
function dayOfPart(lift: Exercise): LiftDay | null {
  const part = mainBucketOf(lift);
  const isForPart = !lift.exerciseTags?.some((tag) => FOR_ALL.test(tag));
  const isLifted = ['WEIGHT', 'REPS'].every((code) => lift.exerciseMeasurements?.includes(code));
  if (!part || part === 'core' || !isForPart || !isLifted) return null;
  return part === 'legs' ? { split: 'lower', helpers: [] } : { buckets: [part], helpers: [] };
}

/** Whoever names one lift and no part of the body came for that lift, and for what makes it grow. */
export function ofLiftDay(words: RequestWords, exercises: readonly Exercise[]): RequestWords {
  const { wanted, split, buckets, wishes, isAll } = words;
  const [lift, ...others] = wanted;
  const isOpen = buckets.length === 0 && !isAll && wishes.grouping !== 'circuits';
  const day = lift && (LIFT_DAYS.find(([name]) => name.test(lift.exerciseCode))?.[1] ?? dayOfPart(lift));
  if (!day || !isOpen || others.length > 0 || (split && split !== day.split)) return words;
  const { helpers, goal, ...parts } = day;
  const helping = helpers.flatMap(
    (codes) =>
      codes.flatMap((code) =>
        exercises.filter((one) => one.exerciseCode === code && hasGear(one, wishes)),
      )[0] ?? [],
  );
  const wishesOfDay = goal ? { ...wishes, goal } : wishes;
  return { ...words, ...parts, wishes: wishesOfDay, wanted: [...wanted, ...helping] };
}
