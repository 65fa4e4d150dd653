import { isDropsetSubItem } from './setNumbers.ts';
import type { ExerciseSet } from './Workout.ts';

/** How many sets of work these are: warm-ups are none, and a chain of drop or myo-rep sets is one. */
export const countWorkingSets = (sets: readonly ExerciseSet[]) =>
  sets.filter((set, index) => set.setType !== 'warmup' && !isDropsetSubItem(sets, index)).length;

/** Of a log, only what was done. */
export const countWorkingSetsServerRule = (sets: readonly ExerciseSet[] | null | undefined) =>
  countWorkingSets((sets ?? []).filter((set) => set.setCompleted !== false));
