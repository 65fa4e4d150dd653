import { holdsName, isCalled } from '../../names/isCalled.ts';
import { mergeSets } from '../Entry.ts';
import type { Told } from './Told.ts';

/** "Swap dips for push-ups", and "switch to single leg calf raises" in place of calf raises. The sets stay if no others are told. */
export function swapExercise({ session: { entries }, saying: { isInstead, of, named = [] } }: Told): boolean {
  if (!isInstead) return false;
  const names = [...of, ...named.map(({ exerciseName }) => exerciseName)];
  const old =
    named.length > 1
      ? // "Swap the lunges" is said of reverse lunges, too.
        (entries.find(({ exerciseName }) => names.some((name) => isCalled(exerciseName, name))) ??
        entries.find(({ called }) => holdsName(called, of[0] ?? '')))
      : entries.find(({ exerciseName }) => named.some((one) => holdsName(one.exerciseName, exerciseName)));
  const other = named.find(({ called }) => old && !holdsName(old.called, called));
  if (!old || !other) return false;
  Object.assign(old, {
    exerciseName: other.exerciseName,
    called: other.called,
    notes: [...new Set([...old.notes, ...other.notes])],
    sets: other.sets.length > 0 ? mergeSets(old.sets, other.sets, other.isCounted) : old.sets,
  });
  return true;
}
