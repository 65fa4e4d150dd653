import { phraseKeyIn } from '../../text/phraseKey.ts';
import { spanishKey } from '../../text/spanishKey.ts';
import { scoreFoodIcons } from './scoreFoodIcons.ts';
import { SPANISH_FOODS } from './spanishFoods.table.ts';

const LONGEST = 4;

let english: ReadonlyMap<string, string> | undefined;

const getEnglish = () =>
  (english ??= new Map(
    Object.entries(SPANISH_FOODS).flatMap(([food, words]) =>
      words.split(', ').map((word) => [phraseKeyIn(word, spanishKey), food] as const),
    ),
  ));

/**
 * As much of a Spanish name as icons are found by, in English: "Tarta de manzana" is "apple pie". An English name, which
 * foods from the search bear, stays as it is.
 */
export function toEnglishFood(name: string): string {
  const words = phraseKeyIn(name, spanishKey).split(' ');
  // What a dish is made of stands before it in English, and what goes with it behind.
  const dish: string[] = [];
  const besides: string[] = [];
  let into = dish;
  let understood = 0;
  for (let at = 0; at < words.length;) {
    const length = lengthOfFood(words, at);
    const food = getEnglish().get(words.slice(at, at + length).join(' '));
    if (food) {
      into.unshift(food);
      understood += length;
    } else if (words[at] === 'con') {
      into = besides;
    }
    at += length;
  }
  if (understood < englishWordsIn(name)) return name;
  return [dish.join(' '), besides.toReversed().join(' ')].filter(Boolean).join(' with ') || name;
}

const englishWordsIn = (name: string) =>
  new Set(scoreFoodIcons(name).flatMap(({ spans }) => spans.map(([start]) => start))).size;

/** How many words the longest known food takes that begins here. */
function lengthOfFood(words: readonly string[], at: number): number {
  for (let length = LONGEST; length > 1; length--) {
    if (getEnglish().has(words.slice(at, at + length).join(' '))) return length;
  }
  return 1;
}
