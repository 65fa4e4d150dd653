import type { ExerciseSet, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';

type Sets = readonly ExerciseSet[];

/** A set's own number, else its place in the list. */
export const setNumberOf = (set: ExerciseSet, index: number) => set.setNumber ?? index + 1;

export const findSet = (entry: WorkoutDataEntry | undefined, setNumber: number): ExerciseSet | undefined =>
  entry?.exerciseData?.find((set, index) => setNumberOf(set, index) === setNumber);

/** Both are working sets, or both warm-ups, drop sets … */
export const isSameKind = (a: ExerciseSet, b: ExerciseSet) =>
  (a.setType ?? 'normal') === (b.setType ?? 'normal');

/** The set continues the chain of drop or myo-rep sets above it. */
export function isDropsetSubItem(sets: Sets, index: number): boolean {
  const set = sets[index];
  if (!set || set.isDropsetStart === true) return false;
  const isChained = set.setType === 'dropset' || set.setType === 'myorep';
  return isChained && sets[index - 1]?.setType === set.setType;
}

/** The set below continues this one's chain. */
export const hasDropsetContinuation = (sets: Sets, index: number) => isDropsetSubItem(sets, index + 1);

/** The number shown on a set. Warm-ups and the rest of a chain have none. */
export function getDisplaySetNumber(sets: Sets, index: number): number | null {
  if (!isNumbered(sets, index)) return null;
  let number = 1;
  for (let before = 0; before < index; before += 1) if (isNumbered(sets, before)) number += 1;
  return number;
}

const isNumbered = (sets: Sets, index: number) =>
  sets[index] !== undefined && sets[index].setType !== 'warmup' && !isDropsetSubItem(sets, index);

/** Sets as stored, numbered 1, 2, 3 … in their order. The given list when they are already. */
export function numberSets(sets: ExerciseSet[]): ExerciseSet[] {
  if (sets.every((set, index) => set.setNumber === index + 1)) return sets;
  return sets.map((set, index) => ({ ...set, setNumber: index + 1 }));
}

/** The number of a set appended to these. */
export const nextSetNumber = (sets: Sets) => Math.max(0, ...sets.map(setNumberOf)) + 1;
