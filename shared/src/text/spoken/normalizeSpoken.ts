import { COMPOUND_FOODS } from './compoundFoods.table.ts';
import { joinWords, partWords } from './joinWords.ts';
import { wordsToDigits } from './spokenNumbers.ts';

/** Short forms, with and without the apostrophe that recognisers may leave out. */
const CONTRACTIONS: readonly [pattern: RegExp, written: string][] = [
  [/\bwon'?t\b/g, 'will not'],
  [/\bcan'?t\b|\bcannot\b/g, 'can not'],
  [/\b(do|does|did|is|was|are|were|have|has|had|could|should|would)n'?t\b/g, '$1 not'],
  [/\blet'?s\b/g, 'let us'],
  [/\bi'?m\b/g, 'i am'],
  [/\bi'll\b/g, 'i will'],
  [/\bi'?ve\b/g, 'i have'],
  [/\bi'd\b/g, 'i would'],
  [/\b(that|what|there|it|here|he|she|how|who|where)'s\b/g, '$1 is'],
  [/\bthats\b/g, 'that is'],
  [/\bwhats\b/g, 'what is'],
  [/\b(you|we|they)'re\b/g, '$1 are'],
  [/\bgonna\b/g, 'going to'],
  [/\bwanna\b/g, 'want to'],
  [/\bgimme\b/g, 'give me'],
  [/\blemme\b/g, 'let me'],
  [/\bnite\b/g, 'night'],
];

/** What recognisers often hear where these neighbours stand. */
const MISHEARD: readonly [pattern: RegExp, meant: string][] = [
  [/(?<=\d )(?:wraps|raps|rips|reaps|wreps|rap|wrap|rep's)\b/g, 'reps'],
  [/\bate (?=reps?\b|sets?\b)/g, '8 '],
  [/\bwon (?=reps?\b|sets?\b|more\b)/g, '1 '],
  [/\b(?:to|too) (?=(?:more )?(?:reps|sets)\b|eggs\b|glasses\b)/g, '2 '],
  [/(?<=^(?:add|do|give me|did|log) )for (?=(?:more )?(?:reps|sets)\b)/g, '4 '],
  [/\b(my|body|todays) wait\b/g, '$1 weight'],
  [/^i way (?=\d)/g, 'i weigh '],
  [/^(?:on do|undue|and do)(?= that| it|$)/g, 'undo'],
  [/^(?:arrest|wrest|a rest|rust)(?= \d| for\b|$)/g, 'rest'],
  [/^(?:nex|necks|next door) exercise\b/g, 'next exercise'],
  [/\bsuper sit\b/g, 'superset'],
  [/\bmill?i? liters?\b/g, 'ml'],
];

const UNITS: readonly [pattern: RegExp, short: string][] = [
  [/\b(?:fluid ounces?|fluid oz|fl oz)\b/g, 'floz'],
  [/\b(?:seconds|secs?)\b/g, 's'],
  // "The second set" counts; "30 second" measures.
  [/(?<=\d )second\b/g, 's'],
  [/\b(?:minutes?|mins)\b/g, 'min'],
  [/\b(?:hours?|hrs?)\b/g, 'h'],
  [/\b(?:pounds|lbs)\b/g, 'lb'],
  [/(?<=(?:\d|\ba) )pound\b(?! cake)/g, 'lb'],
  [/\b(?:kilograms?|kilogrammes?|kilos?|kgs|keys)\b/g, 'kg'],
  [/\b(?:millilit(?:er|re)s?|mills|mils|mls)\b/g, 'ml'],
  [/\b(?:lit(?:er|re)s?)\b/g, 'l'],
  [/\b(?:ounces?)\b/g, 'oz'],
  [/\b(?:grams?|grammes?)\b/g, 'g'],
  [/\b(?:kilomet(?:er|re)s?|kms)\b/g, 'km'],
  [/(?<=\d )met(?:er|re)s?\b/g, 'm'],
  [/(?<=\d )miles?\b/g, 'mi'],
  // "165 pounds and a half", "72 kilos y medio"
  [/(\d) (kg|lb) and (?:0\.5|medio)\b/g, '$1.5 $2'],
  // "A glass and a half of water"
  [/\b(?:a|1) (\S+) and (?:a )?(?:half|0\.5)(?: a)? of\b/g, '1.5 $1 of'],
];

/** Names with number words in them. */
const NUMBERED_NAMES = ['seven up', 'five guys', 'three bean salad', 'one pot pasta', 'two percent milk'];

const replaceAll = (text: string, changes: readonly [RegExp, string][]) =>
  changes.reduce((changed, [pattern, written]) => changed.replace(pattern, written), text);

/**
 * A sentence as the parsers read it: in lower case without punctuation, short forms written out, numbers as numerals and
 * units short.
 */
export function normalizeSpoken(heard: string): string {
  const lower = heard.normalize('NFKC').toLowerCase().replace(/[’‘`]/g, "'");
  const plain = replaceAll(lower, CONTRACTIONS)
    .replace(/'/g, '')
    .replace(/(\d),(?=\d{3}\b)/g, '$1')
    .replace(/(\d),(?=\d)/g, '$1.')
    .replace(/\b(\d{1,2}):([0-5]\d)\b/g, '$1 min $2 s')
    .replace(/\b1[/⁄]2\b/g, '0.5')
    .replace(/\b1[/⁄]4\b/g, '0.25')
    .replace(/\b3[/⁄]4\b/g, '0.75')
    .replace(/(\d) 0(\.\d+)/g, '$1$2') // "1 1/2"
    .replace(/(\d) ?[/⁄] ?(?=(?:5|10)\b)/g, '$1 out of ')
    .replace(/&/g, ' and ')
    .replace(/%/g, ' percent')
    .replace(/×/g, 'x')
    .replace(/(\d)\s*x\s*(?=\d)/g, '$1 x ')
    .replace(/(\d)(?=[a-z])(?!(?:st|nd|rd|th)\b)/g, '$1 ')
    .replace(/(?<!\d)\.|\.(?!\d)|[^a-z0-9.\u00c0-\u024f]+/g, ' ');
  const numerals = partWords(
    wordsToDigits(joinWords(squeeze(plain), [...COMPOUND_FOODS, ...NUMBERED_NAMES])),
  );
  return squeeze(replaceAll(replaceAll(numerals, MISHEARD), UNITS));
}

const squeeze = (text: string) => text.replace(/\s+/g, ' ').trim();
