import pluralize from 'pluralize';
import { normalizeName, splitWords } from './normalizeName.ts';

const FILLERS = new Set(['a', 'an', 'and', 'the', 'with', 'on', 'of', 'for', 'in', 'using']);

const USUAL_FORMS = new Map([
  ['db', 'dumbbell'],
  ['bb', 'barbell'],
  ['kb', 'kettlebell'],
  ['flye', 'fly'],
  ['bicep', 'biceps'],
  ['tricep', 'triceps'],
]);

// People name their own exercises "DB Row". Only as whole words: "sandbag" holds "db", "dumbbell" holds "bb".
const ABBREVIATIONS = new Map([
  ['dumbbell', [';db ', ' db ']],
  ['barbell', [';bb ', ' bb ']],
  ['kettlebell', [';kb ', ' kb ']],
]);

/** The stronger normalisation of a searched text: usual words in the singular, without fillers. May be empty. */
export function normalizeExerciseNameCanonical(text: string): string {
  return splitWords(normalizeName(text))
    .filter((word) => !FILLERS.has(word))
    .map((word) => {
      const singular = singularize(word);
      return USUAL_FORMS.get(singular) ?? singular;
    })
    .join(' ');
}

/** Words of which an exercise's search names must contain each, in one of its variants. */
export const tokenizeForSearch = (normalized: string): string[] => [...new Set(splitWords(normalized))];

export const tokenizeForFuzzySearch = (query: string): string[] =>
  tokenizeForSearch(normalizeExerciseNameCanonical(query) || normalizeName(query));

/** The forms of a word that count as the same when looked for within search names. */
export const getTokenVariants = (token: string): string[] => [
  ...new Set([token, singularize(token), pluralize.plural(token), ...(ABBREVIATIONS.get(token) ?? [])]),
];

/** Leaves "abs" and "pelvis" alone, and "pres", which is "press" while it is being typed. */
export const singularize = (word: string): string =>
  /^abs$|^..es$|is$/.test(word) ? word : pluralize.singular(word);
