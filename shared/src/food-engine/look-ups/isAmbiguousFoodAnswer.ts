import { tokenize } from '../../text/tokenize.ts';
import { NUMBER_WORDS, SIZE_WORDS } from '../language/english.table.ts';

/** "Two or three", but not "two or so". */
const CHOICE = /\S\s+or\s+(?!(?:so|thereabouts)\b)\S/i;

/** Whether a spoken answer gives more than one amount or choice at once: "two or three", "small and large". */
export function isAmbiguousFoodAnswer(answer: string): boolean {
  if (CHOICE.test(answer)) return true;
  const parts = answer.split(/,(?!\d)|\band\b/i).map((part) => tokenize(part));
  // "Two eggs and three pancakes" are two foods, and "two and a half" is one amount.
  const amounts = parts.map(([first, ...others]) =>
    others.length > 0 ? undefined : (first?.value ?? NUMBER_WORDS[first?.word ?? '']),
  );
  const sizes = parts.map(([first, ...others]) =>
    others.length > 0 ? undefined : SIZE_WORDS[first?.word ?? ''],
  );
  return (
    new Set(amounts.filter((amount = 0) => amount >= 1)).size > 1 || new Set(sizes.filter(Boolean)).size > 1
  );
}
