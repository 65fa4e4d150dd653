import pluralize from 'pluralize';
import { normalizeName, splitWords } from './normalizeName.ts';

const FILLERS = new Set(['a', 'an', 'and', 'the', 'with', 'on', 'of', 'for', 'in', 'using']);

const USUAL_FORMS = new Map([
  ['db', 'dumbbell'],
  ['bb', 'barbell'],
  ['kb', 'kettlebell'],
  ['1', 'single'],
  ['one', 'single'],
  ['legged', 'leg'],
  ['armed', 'arm'],
  ['calve', 'calf'],
  ['flye', 'fly'],
  ['bicep', 'biceps'],
  ['tricep', 'triceps'],
]);

const asWholeWord = (word: string) => [` ${word} `, ` ${word};`, `;${word} `, `;${word};`];

// People name their own exercises "DB Row". Only as whole words: "sandbag" holds "db", "dumbbell" holds "bb".
const OTHER_FORMS = new Map([
  ['dumbbell', asWholeWord('db')],
  ['barbell', asWholeWord('bb')],
  ['kettlebell', asWholeWord('kb')],
  ['single', [...asWholeWord('one'), ...asWholeWord('1')]],
]);

/** The stronger normalisation of a searched text: usual words in the singular, without fillers. May be empty. */
export function normalizeExerciseNameCanonical(text: string): string {
  return splitWords(normalizeName(text))
    .filter((word) => !FILLERS.has(word))
    .map((word) => toUsualForm(word) ?? singularize(word))
    .join(' ');
}

const toUsualForm = (word: string) => USUAL_FORMS.get(singularize(word));

/** Words of which an exercise's search names must contain each, in one of its variants. */
export const tokenizeForSearch = (normalized: string): string[] => [...new Set(splitWords(normalized))];

/** Mistyped words aren't changed, because the end of "prses" is no plural. */
export const tokenizeForFuzzySearch = (query: string): string[] => {
  const words = tokenizeForSearch(normalizeName(query));
  const telling = words.filter((word) => !FILLERS.has(word));
  return (telling.length > 0 ? telling : words).map((word) => toUsualForm(word) ?? word);
};

/** The forms of a word that count as the same when looked for within search names. */
export const getTokenVariants = (token: string): string[] => [
  ...new Set([token, singularize(token), pluralize.plural(token), ...(OTHER_FORMS.get(token) ?? [])]),
];

/** Leaves "abs" and "pelvis" alone, and "pres", which is "press" while it is being typed. */
export const singularize = (word: string): string =>
  /^abs$|^..es$|is$/.test(word) ? word : pluralize.singular(word);
