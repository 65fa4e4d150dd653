import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { settleEntries } from '@corvanta/shared/src/training/workout/arrangeEntries';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { estimateMinutes } from '../estimateMinutes.ts';
import { MOST_ROUNDS } from '../sessions/fitTime.ts';
import { changeEffort } from '../words/changeEffort.ts';

/** A ride is one long set. */
const LONG_SECONDS = 180;

const secondsOf = (set: ExerciseSet) => Number(findMeasurement(set, 'DURATION')?.measurementPlaceholder);
export const isRide = ({ exerciseData = [] }: WorkoutDataEntry) =>
  exerciseData.some((set) => secondsOf(set) >= LONG_SECONDS);

const toShare = (count: number, share: number) => Math.max(1, Math.round(share * count));

/** Longer rides, and between them more or fewer intervals. */
function withShareOfTime(sets: readonly ExerciseSet[], share: number): ExerciseSet[] {
  const isShort = (set: ExerciseSet) => !set.setCompleted && !(secondsOf(set) >= LONG_SECONDS);
  const short = sets.filter(isShort);
  const count = toShare(short.length, share);
  return numberSets(
    sets.flatMap((set) => {
      const place = short.indexOf(set);
      if (place === 0) return Array.from({ length: Math.max(1, count - short.length + 1) }, () => set);
      if (place > 0) return place < count ? set : [];
      return set.setCompleted ? set : withTarget(set, 'DURATION', 60 * toShare(secondsOf(set) / 60, share));
    }),
  );
}

/** More rounds, or fewer, and a longer or shorter ride. */
export const moreOfSame = (entries: readonly WorkoutDataEntry[], share: number): WorkoutDataEntry[] =>
  entries.map((entry) => {
    const sets = entry.exerciseData ?? [];
    if (typeof entry.exerciseGroupId !== 'number' && sets.some((set) => secondsOf(set) > 0))
      return { ...entry, exerciseData: withShareOfTime(sets, share) };
    const count = sets.filter(({ setType }) => setType !== 'warmup').length;
    const asked = Math.min(Math.max(count, MOST_ROUNDS), toShare(count, share));
    return changeEffort(entry, { sets: asked - count, load: 0 }, 'metric', 0);
  });

const ONE_SET_MORE = 5 / 4;

/** What is there stays, what else was planned comes along, and then each is done once more if there is still time. */
export function moreInAll(
  entries: readonly WorkoutDataEntry[],
  planned: readonly WorkoutDataEntry[],
  minutes: number,
): WorkoutDataEntry[] {
  const present = entries.map(({ exerciseCode }) => exerciseCode);
  const whole = settleEntries([
    ...entries,
    ...planned.filter(({ exerciseCode }) => !present.includes(exerciseCode)),
  ]);
  return moreOfSame(whole, Math.min(ONE_SET_MORE, minutes / estimateMinutes(whole)));
}
