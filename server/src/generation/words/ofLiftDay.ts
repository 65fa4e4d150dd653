import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { hasGear } from '../exercises/hasGear.ts';
import { LIFT_DAYS } from './liftDays.table.ts';
import type { RequestWords } from './readRequestWords.ts';

/** Whoever names one great lift and no part of the body came for that lift, and for what makes it grow. */
export function ofLiftDay(words: RequestWords, exercises: readonly Exercise[]): RequestWords {
  const { wanted, split, buckets, wishes, isAll } = words;
  const [lift, ...others] = wanted;
  const isOpen = buckets.length === 0 && !isAll && wishes.grouping !== 'circuits';
  const day = LIFT_DAYS.find(([name]) => name.test(lift?.exerciseCode ?? ''))?.[1];
  if (!day || !isOpen || others.length > 0 || (split && split !== day.split)) return words;
  const { helpers, ...parts } = day;
  const helping = helpers.flatMap(
    (codes) =>
      codes.flatMap((code) =>
        exercises.filter((one) => one.exerciseCode === code && hasGear(one, wishes)),
      )[0] ?? [],
  );
  return { ...words, ...parts, wanted: [...wanted, ...helping] };
}
