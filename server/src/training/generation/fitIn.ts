import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { estimateMinutes } from './estimateMinutes.ts';

/** People are told of steps of five minutes. */
const HARDLY_LONGER = 2;

/** "More chest" after "30 minutes" takes the place of something else. */
export function fitIn(
  minutes: number,
  kept: readonly WorkoutDataEntry[],
  [first, ...further]: readonly WorkoutDataEntry[],
  isMore: (entry: WorkoutDataEntry) => boolean,
): WorkoutDataEntry[] {
  const isLong = (entries: WorkoutDataEntry[]) => estimateMinutes(entries) > minutes + HARDLY_LONGER;
  const added = first ? [first] : [];
  if (!isLong([...kept, ...added, ...further])) return [...kept, ...added, ...further];
  const least = [...kept].reverse().toSorted((one, other) => Number(isMore(one)) - Number(isMore(other)));
  const rest = least.reduce<WorkoutDataEntry[]>(
    (left, entry) => (isLong([...left, ...added]) ? left.filter((one) => one !== entry) : left),
    [...kept],
  );
  return [...rest, ...added];
}
