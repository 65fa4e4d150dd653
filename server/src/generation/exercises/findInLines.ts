import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';

/** Codes of exercises. Of each line only one is done: the first that somebody's equipment and place allow. */
export type Lines = readonly (readonly string[])[];

/** Each list gets its first before any gets its second. */
export function findInLines(
  lists: readonly Lines[],
  exercises: readonly Exercise[],
  isFitting: (exercise: Exercise) => boolean,
): Exercise[] {
  const inTurn = lists
    .flatMap((lines) => lines.map((codes, place) => ({ codes, place })))
    .toSorted((one, other) => one.place - other.place);
  const found = inTurn.flatMap(
    ({ codes }) =>
      codes
        .flatMap((code) => exercises.find(({ exerciseCode }) => exerciseCode === code) ?? [])
        .find(isFitting) ?? [],
  );
  return [...new Set(found)];
}
