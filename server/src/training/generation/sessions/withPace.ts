import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { isForEndurance } from './tellKinds.ts';

const LEAST_INTERVALS = 4;
const LONGEST_SECONDS = 300;
/** Whoever rides so long in one go, and isn't used to it, must know how. */
const LONG_SECONDS = 900;

/** "5 x 4 min" on the rower tells nobody how hard, nor that the first minutes are only to get warm. */
export function withPace(
  entry: WorkoutDataEntry,
  exercise: Exercise | undefined,
  { isGentle, isNew, t }: { isGentle: boolean; isNew: boolean; t: Translate },
) {
  const sets = entry.exerciseData ?? [];
  const secondsOf = (set: ExerciseSet | undefined) =>
    Number(findMeasurement(set ?? {}, 'DURATION')?.measurementPlaceholder) || 0;
  const last = secondsOf(sets.at(-1));
  const intervals = sets.filter((set) => secondsOf(set) === last);
  const isOpen =
    exercise !== undefined && isForEndurance(exercise) && !entry.exerciseGroupType && !entry.exerciseNotes;
  const isSteady = sets.length === 1 && last >= LONG_SECONDS && exercise?.exerciseCode !== 'SWIMMING';
  if (isOpen && isSteady && (isGentle || isNew))
    return { ...entry, exerciseNotes: t('Begin and end slowly, and only as fast as you can still talk.') };
  const areIntervals =
    isOpen && !isGentle && last > 0 && last <= LONGEST_SECONDS && intervals.length >= LEAST_INTERVALS;
  if (!areIntervals) return entry;
  const isWarmUp = sets.length === intervals.length + 1 && secondsOf(sets[0]) > last;
  return {
    ...entry,
    exerciseData: isWarmUp ? numberSets(sets.with(0, { ...sets[0], setType: 'warmup' })) : sets,
    exerciseNotes: t('Fast, but no faster than you can keep up to the last one.'),
  };
}
