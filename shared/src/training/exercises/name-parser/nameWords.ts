/*
 * Holds the word rules that the name parser applies before and after filling its template:
 * singular and plural, title case, and a fixed place for some words. Each function splits or
 * searches a plain text and returns a new one, with no state between calls. The singular form
 * serves comparison and expects lower case, while title case is meant as the last step.
 */
import pluralize from 'pluralize';
import { splitWords } from '../search/normalizeName.ts';

/**
 * Looked up in lower case, so entries must be written that way.
 */
const UNCOUNTABLE = new Set(['superman', 'lotus', 'pose', 'range', 'deficit', 'carry', 'stand']);

// Words with these endings stay as they are: whole words, Roman numerals, and endings such as that of "weightless".
const PROTECTED_ENDINGS = splitWords(`
  relax press supports criss cross trapezius workout stretch raise raises raised captain run runner lotus pose range
  deficit carry stand drive circle circles walk march place high-knee high-knees runners superman dip dips pass swiss
  armless toss less bias awareness lifefitness soleus foot feet i ii iii vi v iv
`);

const MINOR_WORDS = splitWords(`
  a an the and but or nor for so yet at by from in into of off on onto over to upon with within without
`);

const FIXED_SPELLINGS = [
  ['Trx', 'TRX'],
  ['Bosu', 'BOSU'],
  ['Jm', 'JM'],
  ['MID-', 'Mid-'],
  ['It-', 'IT-'],
  ['Pvc', 'PVC'],
] as const;

/**
 * Compares endings, not whole words, and minds capitals: "weightless" is kept because of "less",
 * while "lunges" becomes "lunge".
 */
export function singularizeAllWords(text: string): string {
  const isProtected = (word: string) =>
    word.endsWith("'s") || PROTECTED_ENDINGS.some((ending) => word.endsWith(ending));
  return splitWords(text)
    .map((word) => (isProtected(word) ? word : pluralize.singular(word)))
    .join(' ');
}

/** Puts the exercise itself in the plural: "curl with band" becomes "curls with band". */
export function pluralizeOneWord(text: string): string {
  if (text.includes('runner')) return text;
  const cut = text.search(/ (?:with|on|from) /i);
  const head = cut === -1 ? text : text.slice(0, cut);
  const plural = head.replace(/\S+$/, (word) =>
    UNCOUNTABLE.has(word.toLowerCase()) ? word : pluralize.plural(word),
  );
  return plural + text.slice(head.length);
}

export function toTitleCase(text: string, extraMinorWords: readonly string[] = []): string {
  const minorWords = new Set([...MINOR_WORDS, ...extraMinorWords.map((word) => word.toLowerCase())]);
  const words = splitWords(text).map((word, index, all) => {
    const isInside = index > 0 && index < all.length - 1;
    return isInside && minorWords.has(word.toLowerCase())
      ? word.toLowerCase()
      : word.split('-').map(capitalize).join('-');
  });
  // Any whole word made of these letters is put in capitals, "mid" included. This has to run
  // before the fixed spellings, which turn "MID-" back into "Mid-".
  const withNumerals = words.join(' ').replace(/\b[ivxlcdm]+\b/gi, (numeral) => numeral.toUpperCase());
  return FIXED_SPELLINGS.reduce((title, [plain, fixed]) => title.replaceAll(plain, fixed), withNumerals);
}

function capitalize(part: string): string {
  const upper = part.toUpperCase();
  return upper === 'EZ' || upper === 'TRX' ? upper : upper.slice(0, 1) + part.slice(1).toLowerCase();
}

/** Moves the purpose of the exercise, and whether it alternates, to the front. Removes repeated words. */
export function moveWordsToSpecificPositions(text: string): string {
  // The first of repeated words stays, and words that differ in capitals count as different.
  // "squat progression prenatal" becomes "prenatal squat progression".
  const words = [...new Set(splitWords(text))];
  const isFirst = (word: string) => /^(?:pregnancy|prenatal|postnatal|alternating)$/i.test(word);
  const isLast = (word: string) => /^progression$/i.test(word);
  return [
    ...words.filter(isFirst),
    ...words.filter((word) => !isFirst(word) && !isLast(word)),
    ...words.filter(isLast),
  ].join(' ');
}
