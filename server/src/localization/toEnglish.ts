import { EXERCISES } from '@corvanta/shared/src/localization/spanish/exercises.table';
import { SPANISH } from '@corvanta/shared/src/food/food-engine/language/spanish';
import { TEXTS } from '@corvanta/shared/src/localization/spanish/spanish.table';
import { damerau } from '@corvanta/shared/src/text/damerau';
import { plain } from '@corvanta/shared/src/text/plain';
import { SPANISH_WORDS } from './spanishWords.table.ts';

interface Vocabulary {
  /** English by phrase, with `#` for each number. */
  phrases: ReadonlyMap<string, string>;
  stems: readonly (readonly [stem: string, english: string])[];
  /** What a misspelt word may have been, by its sound. */
  words: ReadonlySet<string>;
  sounds: ReadonlyMap<string, string>;
  longest: number;
}

let spanish: Vocabulary | undefined;

/**
 * A Spanish sentence in the English words that the rules know, in their Spanish order. It is no translation that anybody
 * should read. Words that the vocabulary lacks stay as they are, such as foods and names.
 */
export function toEnglish(sentence: string, isFood: (word: string) => boolean): string {
  const { phrases, longest, ...vocabulary } = (spanish ??= readVocabulary());
  const words = splitWords(sentence).map((word) => correct(word, vocabulary, isFood));
  const whole = phrases.get(`=${words.join(' ')}`);
  const found = whole ? [whole] : [];
  for (let from = whole ? words.length : 0; from < words.length;) {
    const [length, english] = findPhrase(words.slice(from, from + longest), phrases);
    const numbers = words.slice(from, from + length).filter(isNumber);
    found.push(
      (english ?? findStem(words[from] ?? '', vocabulary)).replace(/#/g, () => numbers.shift() ?? ''),
    );
    from += length;
  }
  const isQuestion = /[¿?]/.test(sentence);
  return `${found.filter(Boolean).join(' ')}${isQuestion ? '?' : ''}`;
}

/** The longest phrase that the words begin with, or the first word alone. */
function findPhrase(words: readonly string[], phrases: Vocabulary['phrases']) {
  const keys = words.map((word) => (isNumber(word) ? '#' : word));
  for (let length = words.length; length > 0; length -= 1) {
    const english = phrases.get(keys.slice(0, length).join(' '));
    if (english !== undefined) return [length, english] as const;
  }
  return [1, undefined] as const;
}

const findStem = (word: string, { stems }: Pick<Vocabulary, 'stems'>) =>
  stems.find(([stem]) => word.startsWith(stem))?.[1] ?? word;

const isNumber = (word: string) => /^\d/.test(word);

/** Among shorter words too many are a slip apart: "rojo" and "roto". */
const SHORTEST_MISSPELT = 6;
const LONG_WORD = 10;
const toSound = (word: string) => SPANISH.toSound?.(word) ?? word;

/** The known word that sounds alike, as "kiero" for "quiero", or else one that is a slip away. Slips spare the first letter. */
function correct(
  word: string,
  { words, sounds, stems }: Omit<Vocabulary, 'phrases' | 'longest'>,
  isFood: (word: string) => boolean,
): string {
  const isKnown = words.has(word) || stems.some(([stem]) => word.startsWith(stem));
  if (isKnown || isNumber(word) || getOtherWords().has(word) || SPANISH.grammar.has(word) || isFood(word))
    return word;
  const heard = sounds.get(toSound(word));
  if (heard || word.length < SHORTEST_MISSPELT) return heard ?? word;
  let [best, least] = [word, word.length < LONG_WORD ? 2 : 3];
  for (const known of words) {
    if (known[0] !== word[0] || known.length < SHORTEST_MISSPELT) continue;
    const distance = damerau(word, known, least - 1);
    if (distance < least) [best, least] = [known, distance];
  }
  return best;
}

let otherWords: ReadonlySet<string> | undefined;

/** Whatever the app says in Spanish is well spelt. */
const getOtherWords = () => (otherWords ??= new Set(plain(Object.values(TEXTS).join(' ')).match(/[a-z]+/g)));

/** As people write in chats. */
const SHORT_FORMS: Readonly<Record<string, string>> = {
  q: 'que',
  k: 'que',
  ke: 'que',
  qe: 'que',
  xq: 'porque',
  pq: 'porque',
  pa: 'para',
  cto: 'cuanto',
  dnd: 'donde',
  toy: 'estoy',
};

const UNITS = 'cero un dos tres cuatro cinco seis siete ocho nueve diez once doce trece catorce quince'.split(
  ' ',
);
const TENS = 'veinte treinta cuarenta cincuenta sesenta setenta ochenta noventa'.split(' ');
/** "Un" and "una" are articles, too. */
const NUMBERS = new Map([
  ...UNITS.slice(2).map((word, index) => [word, index + 2] as const),
  ...TENS.map((word, index) => [word, 10 * (index + 2)] as const),
  ['cien', 100] as const,
  ['mil', 1000] as const,
]);

/** Lower case without accents, each number in digits: "76,4" and "1.800 calorías" as in English. */
function splitWords(sentence: string): string[] {
  const text = plain(sentence)
    .replace(/(\d)[.,](\d{3})(?!\d| ?(?:kg|kilo|km|k\b))/g, '$1$2')
    .replace(/(\d),(\d)/g, '$1.$2')
    .replace(/(?<!\d ?)\b[a-z]+\b/g, (word) => SHORT_FORMS[word] ?? String(NUMBERS.get(word) ?? word))
    .replace(/\b([2-9]0) y (\d)\b/g, (_all, tens: string, unit: string) =>
      String(Number(tens) + Number(unit)),
    );
  return text.match(/\d+(?:[.:/]\d+)*|[a-z]+/g) ?? [];
}

function readVocabulary(): Vocabulary {
  const phrases = new Map<string, string>();
  const stems: [string, string][] = [];
  const words = new Set<string>();
  for (const line of Object.values(SPANISH_WORDS).join('\n').split('\n').filter(Boolean)) {
    const [english = '', spoken = ''] = line.split(' | ');
    for (const phrase of spoken.split(', ')) {
      const meaning = english === '-' ? '' : english;
      if (phrase.endsWith('*')) stems.push([phrase.slice(0, -1), meaning]);
      else if (!phrases.has(phrase)) phrases.set(phrase, meaning);
    }
    for (const word of spoken.match(/[a-z]+(?!\*)\b/g) ?? []) words.add(word);
  }
  for (const [key, name] of Object.entries(EXERCISES)) {
    const phrase = plain(name);
    // "Correr" and "plancha" mean more than an exercise.
    if (key.endsWith(' (exercise)') && phrase.includes(' ') && !phrases.has(phrase)) {
      phrases.set(phrase, key.slice(0, -' (exercise)'.length).toLowerCase());
    }
  }
  const sounds = new Map([...words].toReversed().map((word) => [toSound(word), word]));
  const longest = Math.max(...[...phrases.keys()].map((phrase) => phrase.split(' ').length));
  return { phrases, stems, words, sounds, longest };
}
