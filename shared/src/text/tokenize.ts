import { stem } from './stem.ts';

export interface TextToken {
  kind: 'word' | 'number' | 'punct';
  /** Equal for words that differ only in case, accents or their plural. */
  key: string;
  /** The word without case and accents. */
  word: string;
  /** Where it stands in the text as given. */
  start: number;
  end: number;
  /** Of a number. */
  value?: number;
}

const VULGAR: Record<string, number> = {
  '½': 1 / 2,
  '¼': 1 / 4,
  '¾': 3 / 4,
  '⅓': 1 / 3,
  '⅔': 2 / 3,
  '⅛': 1 / 8,
};

/** Words that are spelt differently from place to place, or shortened. */
const SPELLINGS: Record<string, string> = {
  chilli: 'chili',
  choc: 'chocolate',
  doughnut: 'donut',
  houmous: 'hummus',
  omelette: 'omelet',
  omlette: 'omelet',
  yog: 'yogurt',
  yoghurt: 'yogurt',
  yoghourt: 'yogurt',
};

/**
 * In this order: "2%" is a word, since milk is called so, and so is "90/10", which is lean beef; then fractions, "2-3",
 * numbers, words, and the rest.
 */
const TOKEN =
  /(?<percent>\d+(?:[.,]\d+)? ?%|(?:7[05]|8[05]|9[0367])\/(?:30|25|20|15|10|7|4|3)\b)|(?<over>\d+)\/(?<under>[1-9]\d*)|(?<from>\d+(?:\.\d+)?) ?[-–] ?(?<to>\d+(?:\.\d+)?)|(?<number>\d+(?:[.,]\d+)*|(?<=^|\s)\.\d+)|(?<vulgar>[½¼¾⅓⅔⅛])|(?<word>\p{L}[\p{L}\p{M}]*(?:['’]\p{L}+)*)|(?<and>[&+])|(?<punct>\S|\n)/gu;

/** Lower case without accents and apostrophes. */
export function fold(text: string): string {
  const lower = text.toLowerCase().replace(/['’]/g, '');
  // Only what needs it, since a key press folds every word of a meal.
  return /^[ -~]*$/.test(lower) ? lower : lower.normalize('NFKD').replace(/\p{M}/gu, '');
}

/** English words that differ only in their plural or their spelling have the same. */
export function englishKey(word: string): string {
  const key = stem(word);
  return SPELLINGS[key] ?? key;
}

/** `toKey` tells what a word has in common with its plural. */
export function tokenize(text: string, toKey = englishKey): TextToken[] {
  return Array.from(text.matchAll(TOKEN), (match) => {
    const place = { start: match.index, end: match.index + match[0].length };
    const { percent, over, under, from, to, number, vulgar, word, and } = match.groups ?? {};
    const value = over
      ? Number(over) / Number(under)
      : from
        ? (Number(from) + Number(to)) / 2 // "2-3 eggs"
        : number
          ? toNumber(number)
          : vulgar && VULGAR[vulgar];
    if (typeof value === 'number') {
      return { kind: 'number', key: String(value), word: match[0], value, ...place };
    }
    if (word) {
      const folded = fold(word);
      return { kind: 'word', key: toKey(folded), word: folded, ...place };
    }
    const sign = percent?.replace(' ', '') ?? (and && 'and');
    return sign
      ? { kind: 'word', key: sign, word: sign, ...place }
      : { kind: 'punct', key: match[0], word: match[0], ...place };
  });
}

/** "1,000" has thousands, "1,5" a decimal comma. */
const toNumber = (text: string) =>
  Number(/^\d{1,3}(,\d{3})+(\.\d+)?$/.test(text) ? text.replaceAll(',', '') : text.replace(',', '.')) || 0;
