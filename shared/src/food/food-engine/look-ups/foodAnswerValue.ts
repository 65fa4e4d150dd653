import { inEnglish } from '../../../localization/phrase.ts';
import { phraseKey } from '../../../text/phraseKey.ts';
import { tokenize } from '../../../text/tokenize.ts';
import type { ItemQuestion } from '../types.ts';
import { NUMBER_WORDS } from '../language/english.table.ts';

const PLACES = ['first', 'second', 'third', 'fourth', 'fifth', 'sixth'];

/** The value of the option that an answer in words names: "the second one", "oat milk", "two". Empty when none. */
export function foodAnswerValue({ options }: Pick<ItemQuestion, 'options'>, answer: string): string {
  const said = answer.trim().toLowerCase();
  const literal = options.find(({ value }) => value.toLowerCase() === said);
  if (literal) return literal.value;

  const key = phraseKey(answer);
  const words = tokenize(answer);
  const labels = options.map(({ value, label }) => ({ value, key: phraseKey(inEnglish(label)) }));
  const same = labels.find((label) => label.key === key);
  if (same) return same.value;
  const number = words.flatMap(({ word, value }) => value ?? NUMBER_WORDS[word] ?? [])[0];
  const counted = options.find(({ value }) => value === String(number));
  if (counted) return counted.value;
  const place = PLACES.findIndex((name) => words.some(({ word }) => word === name));
  if (place >= 0) return options[place]?.value ?? '';

  // One option only may share the most words, or the answer is open.
  const shared = labels.map((label) => ({
    value: label.value,
    count: words.filter((word) => label.key.split(' ').includes(word.key)).length,
  }));
  const most = Math.max(0, ...shared.map(({ count }) => count));
  const best = shared.filter(({ count }) => count === most);
  return most > 0 && best.length === 1 ? (best[0]?.value ?? '') : '';
}
