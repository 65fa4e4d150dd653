import { NONE, type WordTag } from './tags.ts';
import type { Word } from './toWords.ts';

const NUMBER = /^\d+(?:[.,]\d+)?$/;
const UNIT =
  /^(?:kgs?|kilos?|lbs?|pounds?|mins?|minut\p{L}+|se[cg]s?|seconds?|segundos?|kms?|m|met(?:er|re|ro)s?|miles?|yards?|ft)$/iu;
const MOST = /^(?:amrap|m[aá]x|failure|fallo)$/i;
const LEAST_LISTED = 3;

const toNumber = (text = '') => Number.parseFloat(text.replace(',', '.'));
/** Behind 12 comes 10, 12, 15 or as many as one can in a list. Behind "3, 10" comes a weight. */
const isNext = (before = '', next = '') =>
  NUMBER.test(before) &&
  (MOST.test(next) || (toNumber(next) >= toNumber(before) / 3 && toNumber(next) <= toNumber(before) * 1.35));

/** How many words are one amount: "35 lb", "10 to 15" and "12, 10, 8". */
function countJoined(words: readonly Word[], from: number): number {
  const textAt = (at: number) => words[at]?.text ?? '';
  if (!NUMBER.test(textAt(from))) return 1;
  // "185x8 lbs" lifts 185 of them.
  if (UNIT.test(textAt(from + 1))) return /^[x×]$/i.test(textAt(from - 1)) ? 1 : 2;
  if (/^to$/i.test(textAt(from + 1)) && /^\d/.test(textAt(from + 2))) return 3;
  let last = from;
  while (textAt(last + 1) === ',' && isNext(textAt(last), textAt(last + 2))) last += 2;
  // "(400, 200)" holds nothing else.
  const isWhole = textAt(from - 1) === '(' && textAt(last + 1) === ')';
  return (last - from) / 2 + 1 < LEAST_LISTED && !isWhole ? 1 : last - from + 1;
}

const WAY: ReadonlySet<WordTag> = new Set(['time', 'distance', 'load', 'reps']);
/** "5 km/h" is how fast somebody goes, and not how far. */
const isSpeed = (words: readonly Word[], at: number): boolean =>
  /^\d+(?:[.,]\d+)?(?:km|mi)?$/i.test(words[at]?.text ?? '') &&
  /^(?:(?:km|mi|miles) )?\/ h(?:r|our|ora)?$/i.test(
    words
      .slice(at + 1, at + (/\p{L}$/u.test(words[at]?.text ?? '') ? 3 : 4))
      .map(({ text }) => text)
      .join(' '),
  );

/** The tags of words, where no amount is torn apart. Its end tells what it is: "35 lb" is a weight, whatever 35 is. */
export function keepTogether(words: readonly Word[], tags: readonly WordTag[]): WordTag[] {
  const kept = [...tags];
  for (let at = words.length - 1; at >= 0; at -= 1) {
    const end = at + countJoined(words, at);
    const last = kept.slice(at, end).findLast((tag) => tag !== NONE && tag !== 'note');
    if (last && end > at + 1) kept.fill(last, at, end);
    const tag = kept[at];
    if (tag && WAY.has(tag) && isSpeed(words, at))
      kept.fill('note', at, at + (/\p{L}$/u.test(words[at]?.text ?? '') ? 3 : 4));
  }
  return kept;
}
