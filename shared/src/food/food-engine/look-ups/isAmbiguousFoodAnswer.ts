import { tokenize } from '../../../text/tokenize.ts';
import { ENGLISH } from '../language/english.ts';
import type { MealLanguage } from '../language/MealLanguage.ts';
import { SPANISH } from '../language/spanish.ts';

const LANGUAGES = [ENGLISH, SPANISH];

/** "Two or three", but not "two or so", and neither "más o menos dos". */
const CHOICE = /\S\s+(?:or|o|u)\s+(?!(?:so|thereabouts|así|menos)(?:\s|$))\S/i;
const AND = /,(?!\d)|\s(?:and|y|e)\s/i;

/** Whether a spoken answer gives more than one amount or choice at once: "two or three", "small and large". */
export function isAmbiguousFoodAnswer(answer: string): boolean {
  if (CHOICE.test(answer)) return true;
  const parts = answer.split(AND);
  // "Two eggs and three pancakes" are two foods, and "two and a half" is one amount.
  const amounts = parts.map((part) => readAlone(part, 'numbers')).filter((amount = 0) => amount >= 1);
  const sizes = parts.map((part) => readAlone(part, 'sizes')).filter(Boolean);
  return new Set(amounts).size > 1 || new Set(sizes).size > 1;
}

/** What a part says when it is a single word. */
function readAlone<Table extends 'numbers' | 'sizes'>(
  part: string,
  table: Table,
): MealLanguage[Table][string] | undefined {
  for (const language of LANGUAGES) {
    const [first, ...others] = tokenize(part, language.toKey);
    if (!first || others.length > 0) return undefined;
    const words: MealLanguage[Table] = language[table];
    const said = table === 'numbers' ? first.value : undefined;
    const value = said ?? words[first.word] ?? words[first.key];
    if (value !== undefined) return value as MealLanguage[Table][string];
  }
  return undefined;
}
