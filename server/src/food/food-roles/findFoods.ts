import { findFood, findMisspelt, withoutIAm } from '@corvanta/shared/src/food/diets/readAvoidedFoods';
import type { FoodContent } from '@corvanta/shared/src/food/diets/foodContents.table';
import { foodKeysIn } from '@corvanta/shared/src/food/meals/guessAisle';
import { withoutAccents } from '@corvanta/shared/src/text/withoutAccents';

/** A word, a number or a sign. */
export interface Sign {
  /** As it was typed. */
  said: string;
  /** In lower case and without accents. All numbers are "#", and the end of a line is a full stop. */
  word: string;
  start: number;
  end: number;
}

/** A food, and which signs of the text name it. */
export interface FoodPlace {
  /** As it was said, or as it is written rightly. */
  name: string;
  from: number;
  to: number;
  contains: readonly FoodContent[];
  /** "Misspelt" may be another word, and of what is "sold" nobody knows what has it. */
  kind: 'known' | 'misspelt' | 'sold';
}

function toWord(said: string): string {
  if (said === '\n') return '.';
  return /^\d/.test(said) ? '#' : withoutAccents(said.toLowerCase()).replaceAll(/['’]/g, '');
}

export const toSigns = (text: string): Sign[] =>
  [...text.matchAll(/[\p{L}\p{M}]+(?:['’]\p{L}+)*|\d+|\n|[^\s\p{L}\d]/gu)].map(({ 0: said, index }) => ({
    said,
    word: toWord(said),
    start: index,
    end: index + said.length,
  }));

const LONGEST = 4;

export function findFoods(signs: readonly Sign[]): FoodPlace[] {
  const places: FoodPlace[] = [];
  for (let at = 0; at < signs.length; at += 1) {
    const next = signs.slice(at, at + LONGEST);
    const stop = next.findIndex(({ word }) => !/^\p{L}/u.test(word));
    const words = next.slice(0, stop < 0 ? undefined : stop).map(({ said }) => said);
    const isNamed = words.length > 0 && withoutIAm(words.join(' ')).startsWith(words[0] ?? '');
    const found = isNamed && findFirst(words);
    // "Fish sauce" is known by its fish.
    if (!found || (found.kind === 'sold' && places.at(-1)?.to === at)) continue;
    places.push({ ...found, from: at, to: at + found.length });
    at += found.length - 1;
  }
  return places;
}

function findFirst(words: readonly string[]) {
  const known = findFood(words);
  const [first = ''] = words;
  if (!known && foodKeysIn(first).length > 0)
    return { length: 1, name: first, contains: [], kind: 'sold' as const };
  const misspelt = known ? null : findMisspelt(words);
  const { length, food } = known ?? misspelt ?? {};
  if (!length) return null;
  return {
    length,
    name: misspelt?.name ?? words.slice(0, length).join(' '),
    contains: food?.contains ?? [],
    kind: known ? ('known' as const) : ('misspelt' as const),
  };
}
