import { EXERCISES } from '@corvanta/shared/src/localization/spanish/exercises.table';
import { plain } from '@corvanta/shared/src/text/plain';
import { getCatalogue } from '../../exercises/catalogue.ts';

const LEAST_LETTERS = 3;
const toWords = (name: string) =>
  plain(name)
    .toLowerCase()
    .split(/[^\p{L}]+/u)
    .filter((word) => word.length >= LEAST_LETTERS);

let words: ReadonlySet<string> | undefined;

/** Whether a word comes in the name of any exercise, in English or Spanish. */
export function isNameWord(word: string): boolean {
  words ??= new Set([
    ...[...getCatalogue().values()].flatMap((one) =>
      [one, ...(one.exerciseTranslations ?? [])].flatMap(({ exerciseName }) => toWords(exerciseName)),
    ),
    ...Object.values(EXERCISES).flatMap(toWords),
  ]);
  const written = plain(word).toLowerCase();
  return words.has(written) || words.has(written.replace(/e?s$/, ''));
}
