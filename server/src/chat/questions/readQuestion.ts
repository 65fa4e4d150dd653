import { withoutAccents } from '@corvanta/shared/src/text/withoutAccents';
import { createLabeller, type Labeller, type LearnedLabels } from '../../understanding/learnLabels.ts';
import { openLearned } from '../../understanding/openLearned.ts';
import { toTextFeatures } from '../../understanding/textFeatures.ts';
import { type Entry, readBook } from './readBook.ts';

const PIECE = 4;

const toWords = (text: string) => withoutAccents(text.toLowerCase()).match(/[\p{L}\d]+/gu) ?? [];

/** Its words, and pieces of them: many type in a hurry. */
export function toQuestionFeatures(text: string): string[] {
  const pieces = toWords(text).flatMap((word) =>
    Array.from({ length: word.length + 2 - (PIECE - 1) }, (_, from) => ` ${word} `.slice(from, from + PIECE)),
  );
  return [...new Set([...toTextFeatures(text), ...pieces])];
}

let judge: Labeller<string> | undefined;
let written: ReadonlyMap<string, string> | undefined;

/** What stands in the book word for word, and whose it is. */
const listWritten = () =>
  new Map(
    [...readBook().values()].flatMap(({ name, en, es }) =>
      [en, es].flatMap(({ question, ways }) =>
        [question, ...ways].map((way) => [toWords(way).join(' '), name]),
      ),
    ),
  );
export interface Guess {
  entry: Entry;
  /** From 0 to 1. */
  likely: number;
}

/** Which questions of the book may be meant, the likeliest first. */
export function readQuestion(text: string): Guess[] {
  judge ??= createLabeller(openLearned<LearnedLabels<string>>('questions'));
  written ??= listWritten();
  const meant = written.get(toWords(text).join(' '));
  const book = readBook();
  return [...judge(toQuestionFeatures(text))]
    .map(([name, likely]) => ({ name, likely: name === meant ? 1 : likely }))
    .toSorted((one, other) => other.likely - one.likely)
    .flatMap(({ name, likely }) => {
      const entry = book.get(name);
      return entry ? { entry, likely } : [];
    });
}
