import type { NutrientKey } from '@corvanta/shared/src/food/nutrition/nutrients';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

interface Nutrient {
  words: RegExp;
  key: NutrientKey;
  say: (amount: string) => Phrase;
}

export const PROTEIN: Nutrient = {
  words: /\bprotein/i,
  key: 'proteinG',
  say: (grams) => phrase('{grams} g protein', { grams }, 'eaten'),
};

const NUTRIENTS: readonly Nutrient[] = [
  PROTEIN,
  { words: /\bcarb/i, key: 'carbG', say: (grams) => phrase('{grams} g carbs', { grams }, 'eaten') },
  { words: /\bfat\b/i, key: 'fatG', say: (grams) => phrase('{grams} g fat', { grams }, 'eaten') },
  {
    words: /\bfib(?:er|re)\b/i,
    key: 'fiberG',
    say: (grams) => phrase('{grams} g fiber', { grams }, 'eaten'),
  },
  {
    words: /\bsugar|\baz[uú]car/i,
    key: 'sugarG',
    say: (grams) => phrase('{grams} g sugar', { grams }, 'eaten'),
  },
  {
    words: /\b(?:salt|sodium|sal|sodio)\b/i,
    key: 'sodiumMg',
    say: (amount) => phrase('{amount} mg sodium', { amount }, 'eaten'),
  },
];

/** The one that a question names. */
export const findNutrient = (text: string) => NUTRIENTS.find(({ words }) => words.test(text));
export const nutrientOf = (key: NutrientKey | null) => NUTRIENTS.find((one) => one.key === key);

const NAMES = new RegExp(
  `${NUTRIENTS.map(({ words }) => words.source).join('|')}|\\b(?:calor|grasa|kcal|cals?\\b|carbo|energ)`,
  'i',
);

/** "And protein?" names no protein shake. */
export const withoutNutrients = (text: string) =>
  text
    .split(/\s+/)
    .filter((word) => !NAMES.test(word))
    .join(' ');
