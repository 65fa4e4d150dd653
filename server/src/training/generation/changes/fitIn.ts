import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { toEnglishRequest } from '../../../understanding/toEnglishRequest.ts';
import { estimateMinutes } from '../estimateMinutes.ts';
import { readMinutes } from '../words/readMinutes.ts';
import { toWish } from '../words/toWish.ts';
import { type Change, readShare } from './hearChange.ts';
import { withWholeTime } from './withWholeTime.ts';

/** People are told of steps of five minutes. */
const HARDLY_LONGER = 2;

/** "More chest" after "30 minutes" takes the place of something else. */
export function fitIn(
  kept: readonly WorkoutDataEntry[],
  [first, ...further]: readonly WorkoutDataEntry[],
  { saidBefore, words, bucketOf }: Change,
): readonly WorkoutDataEntry[] {
  if (!first) return kept;
  const minutes = readLimit(saidBefore) + HARDLY_LONGER;
  const isLong = (entries: readonly WorkoutDataEntry[]) => estimateMinutes(entries) > minutes;
  const whole = [...kept, first, ...further];
  if (!isLong(whole)) return whole;
  const isMore = (entry: WorkoutDataEntry) => words.buckets.some((bucket) => bucket === bucketOf(entry));
  const least = kept.toReversed().toSorted((one, other) => Number(isMore(one)) - Number(isMore(other)));
  const rest = least.reduce(
    (left, entry) => (isLong([...left, first]) ? left.filter((one) => one !== entry) : left),
    kept,
  );
  return [...rest, first];
}

/** The minutes that they have set, if they haven't wished for more or less since. */
function readLimit(saidBefore: readonly string[]): number {
  const said = saidBefore.map((one) => toWish(toEnglishRequest(one)).toLowerCase());
  const last = said.findLast((one) => readMinutes(one) !== undefined || readShare(one) !== 1) ?? '';
  return withWholeTime(last, []) === last ? (readMinutes(last) ?? Infinity) : Infinity;
}
