import { isDropsetSubItem } from './setNumbers.ts';
import type { ExerciseSet } from '../../measurements/WorkoutDataEntry.ts';

/** The number of working sets. Warm-ups don't count, and a chain of drop sets or myo-reps counts as one. */
export const countWorkingSets = (sets: readonly ExerciseSet[]) =>
  sets.filter((set, index) => set.setType !== 'warmup' && !isDropsetSubItem(sets, index)).length;

/** For a log, only the sets that were done. */
export const countWorkingSetsServerRule = (sets: readonly ExerciseSet[] | null | undefined) =>
  countWorkingSets((sets ?? []).filter((set) => set.setCompleted !== false));
