/*
 * Tells whether the named exercises share no primary muscle, looking each name up in a table built
 * from the catalogue on the first call and kept afterwards.
 */
import { normalizeExerciseNameCanonical } from '@corvanta/shared/src/exercises/search/searchWords';
import { getCatalogue } from '../../exercises/catalogue.ts';
import { toEnglishExercise } from '../sets/spanishExercises.ts';

let muscles: ReadonlyMap<string, ReadonlySet<string>> | undefined;

/** Whether exercises have no main muscle in common: nobody chooses between a bench press and a row. */
export function trainOthers(names: readonly string[]): boolean {
  const known = (muscles ??= readMuscles());
  const trained = names.map((name) =>
    known.get(normalizeExerciseNameCanonical(toEnglishExercise(name) ?? name)),
  );
  // Each set is compared only with those behind it, so no pair is checked twice. One unknown name
  // makes the answer false, and an empty list gives true.
  return trained.every(
    (some, index) => some && trained.slice(index + 1).every((other) => other?.isDisjointFrom(some)),
  );
}

const readMuscles = () =>
  new Map(
    [...getCatalogue().values()].flatMap((exercise) => {
      const main = (exercise.exerciseMuscles ?? []).filter(({ isPrimary }) => isPrimary);
      const codes = new Set(main.map(({ muscleCode }) => muscleCode));
      // Translations share their exercise's set, and of equal normalized names the last one wins.
      return [exercise, ...(exercise.exerciseTranslations ?? [])].map(
        ({ exerciseName }) => [normalizeExerciseNameCanonical(exerciseName), codes] as const,
      );
    }),
  );
