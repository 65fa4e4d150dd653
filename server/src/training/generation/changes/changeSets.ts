import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { plannedKg } from '../loads/plannedOf.ts';
import { withDropSet, withRepsEach, withSetsEach } from '../words/askedSets.ts';
import { changeEffort, readEffortChange } from '../words/changeEffort.ts';
import type { Change } from './hearChange.ts';
import { isRide, moreOfSame } from './moreOfSame.ts';

/** All exercises, or those that they name, get more sets, or heavier or lighter ones. */
export function makeHarderOrEasier({ maker, all, said, meant, isAlone }: Change) {
  const effort = isAlone ? readEffortChange(said) : null;
  if (!effort || meant.length === 0) return null;
  // What has no weights gets another set.
  const isBare = effort.sets === 0 && effort.load !== 'light' && all.every((one) => plannedKg(one) === 0);
  const fitting = isBare ? { sets: Number(effort.load), load: 0 as const } : effort;
  const more = (entry: WorkoutDataEntry) =>
    isRide(entry) && fitting.sets !== 0
      ? moreOfSame([entry], fitting.sets > 0 ? 4 / 3 : 2 / 3)
      : changeEffort(entry, fitting, maker.person.measurementSystem, maker.now.getTime());
  return all.flatMap((entry) => (meant.includes(entry) ? more(entry) : entry));
}

/** Each exercise gets as many sets or repetitions as they say. */
export function countAsSaid({ maker, all, prompt, isAlone }: Change): WorkoutDataEntry[] | null {
  if (!isAlone) return null;
  const { measurementSystem, privateMeta } = maker.person;
  const isBeginner = privateMeta?.experienceLevel === 'Beginner';
  const counted = all.map((entry) => {
    const withSets = withSetsEach(entry, prompt, measurementSystem);
    const withItsReps = withRepsEach(withSets, prompt, measurementSystem, { isBeginner });
    return withDropSet(withItsReps, prompt, measurementSystem, maker.sources.exercises);
  });
  return counted.some((entry, index) => entry !== all[index]) ? counted : null;
}
