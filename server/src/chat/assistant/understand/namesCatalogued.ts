import { normalizeExerciseNameCanonical } from '@corvanta/shared/src/training/exercises/search/searchWords';
import { getCatalogue } from '../../../training/exercises/catalogue.ts';

const LONGEST_NAME = 4;
/** Names of exercises that mean something else in most sentences. */
const EVERYDAY_WORDS = new Set(
  'run running walk walking ride riding cycle cycling row rowing swim swimming hike hiking press fly bridge stretch yoga dance step jump'.split(
    ' ',
  ),
);

let names: ReadonlySet<string> | undefined;

const getNames = () =>
  (names ??= new Set(
    [...getCatalogue().values()]
      .flatMap((exercise) => [exercise, ...(exercise.exerciseTranslations ?? [])])
      .map(({ exerciseName }) => normalizeExerciseNameCanonical(exerciseName ?? '')),
  ));

/** Whether a text names an exercise of the catalogue, done or not. */
export const namesCatalogued = (text: string): boolean => findCatalogued(text) !== undefined;

/** The words of the longest name in a text. */
export function findCatalogued(text: string): string[] | undefined {
  const words = normalizeExerciseNameCanonical(text).split(' ');
  return words
    .flatMap((_word, start) =>
      Array.from({ length: LONGEST_NAME }, (_none, more) => words.slice(start, start + more + 1)),
    )
    .filter((name) => {
      const said = name.join(' ');
      return said.length > 3 && !EVERYDAY_WORDS.has(said) && getNames().has(said);
    })
    .toSorted((a, b) => b.length - a.length)[0];
}
