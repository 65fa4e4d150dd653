import { getDisplaySetNumber, isDropsetSubItem } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import type { ExerciseSet } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';

export interface OpenSet {
  index: number;
  set: ExerciseSet;
  kind: 'warmup' | 'dropset' | 'myorep' | 'set';
  /** The number that is shown. Warm-ups and later sets of a chain have none. */
  number: number | null;
  /** How many sets have a number. */
  total: number;
}

/** The set to do next. */
export function nextOpenSet(sets: readonly ExerciseSet[]): OpenSet | null {
  const index = sets.findIndex((one) => one.setCompleted !== true);
  const set = sets[index];
  if (!set) return null;
  return {
    index,
    set,
    kind: kindOf(sets, index),
    number: getDisplaySetNumber(sets, index),
    total: sets.filter((_, place) => getDisplaySetNumber(sets, place) !== null).length,
  };
}

function kindOf(sets: readonly ExerciseSet[], index: number): OpenSet['kind'] {
  const setType = sets[index]?.setType;
  if (setType === 'warmup') return 'warmup';
  if (!isDropsetSubItem(sets, index)) return 'set';
  return setType === 'myorep' ? 'myorep' : 'dropset';
}

export const lastLoggedSet = (sets: readonly ExerciseSet[]): ExerciseSet | null =>
  sets.findLast((set) => set.setCompleted === true && set.setType !== 'warmup') ?? null;
