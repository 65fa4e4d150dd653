import { normalizeExerciseNameCanonical } from '@corvanta/shared/src/exercises/searchWords';
import { getCatalogue } from '../../exercises/catalogue.ts';

const LONGEST_NAME = 4;
/** Names of exercises that mean something else in most sentences. */
const EVERYDAY_WORDS = new Set(
  'run walk ride cycle row swim hike press fly bridge stretch yoga dance step jump'.split(' '),
);

let names: ReadonlySet<string> | undefined;

const getNames = () =>
  (names ??= new Set(
    [...getCatalogue().values()]
      .flatMap((exercise) => [exercise, ...(exercise.exerciseTranslations ?? [])])
      .map(({ exerciseName }) => normalizeExerciseNameCanonical(exerciseName ?? '')),
  ));

/** Whether a text names an exercise of the catalogue, done or not. */
export function namesCatalogued(text: string): boolean {
  const words = normalizeExerciseNameCanonical(text).split(' ');
  return words.some((_word, start) =>
    Array.from({ length: LONGEST_NAME }, (_none, more) =>
      words.slice(start, start + more + 1).join(' '),
    ).some((name) => name.length > 3 && !EVERYDAY_WORDS.has(name) && getNames().has(name)),
  );
}
