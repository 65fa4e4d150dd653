import { NUMBER_WORDS, SIZE_WORDS } from '../../../food/food-engine/language/english.table.ts';
import { NUMBERS, SIZES } from '../../../food/food-engine/language/spanish.table.ts';
import { stem } from '../../../text/foodWords.ts';
import { ownValue } from '../../../utils/ownValue.ts';
import { FOOD_PORTION_WORDS } from './foodWords.table.ts';
import { nameWords } from '../nameWords.ts';
import { normalizeSpoken } from '../../../text/spoken/normalizeSpoken.ts';
import { ordinalValue } from '../../../text/spoken/spokenNumbers.ts';
import type { FoodQuestion } from '../../tools/VoiceToolCall.ts';

/**
 * What was chosen: the places of the answers, none when the words fit no choice; an amount; or foods that may belong to
 * what was asked about.
 */
export type FoodAnswer = GivenAnswer | { foods: string };
type GivenAnswer = { picks: readonly number[] } | { amount: number };

const words = (text: string) => new Set(text.split(' '));
/** They say nothing of the food. Those who speak Spanish have their own. */
const FILLERS = words(
  'a an the my its it was were is are i we had have with of some just only please thanks one ones kind think say said there ' +
    'el la lo los las un una unos unas de del con era eran fue fueron es son solo por favor gracias tenia creo que',
);
const ASKING = words(
  'which what how many much was it one size que cual cuantos cuantas cuanto cuanta tamano fue',
);
/** Whoever says so tells of another food. */
const ANOTHER = /\b(?:add|log|track|also|too|another|agrega|anade|registra|tambien|otr[oa])\b|^(?:and|y) /;
const ATE = /\b(?:had|ate|eaten|drank|comi|tome|bebi)\b/;
const SPANISH_NUMBERS = { ...NUMBERS, un: 1, una: 1 };
const PARTS = / (?:and|with|plus|y|e|con|mas) /;

const sizeOf = (word: string) => ownValue(SIZE_WORDS, word) ?? ownValue(SIZES, word);
const toNumber = (word: string) =>
  /^\d/.test(word) ? Number(word) : (ownValue(NUMBER_WORDS, word) ?? ownValue(SPANISH_NUMBERS, word));

/** Words by which an answer is known: a number as a numeral, a size by its English name, the rest in the singular. */
const toKeys = (text: string): string[] =>
  nameWords(normalizeSpoken(text)).map((word) => String(sizeOf(word) ?? toNumber(word) ?? stem(word)));
const isFiller = (key: string) => FILLERS.has(key) || key === '1';

/** What a sentence answers to the question about a food; null when it speaks of something else. */
export function readFoodAnswer(question: FoodQuestion, heard: string): GivenAnswer | null {
  const { prompt, answers = [], takesNumber, about = '' } = question;
  const asked = new Set(toKeys(prompt).filter((key) => !ASKING.has(key)));
  if (takesNumber) return readAmount(heard, new Set([...asked, ...[about, ...answers].flatMap(toKeys)]));
  const text = normalizeSpoken(heard.replace(/,/g, ' and '));
  const labels = answers.map((answer) => toKeys(answer));
  const all = pick(text, labels, asked);
  if (all !== undefined) return { picks: [all] };
  const parts = text.split(PARTS);
  const picks = parts.flatMap((part) => pick(part, labels, asked) ?? []);
  if (parts.length > 1 && picks.length === parts.length) return { picks: [...new Set(picks)] };
  return namesWhatWasAsked(text, asked) ? { picks: [] } : null;
}

/** "Ham and cheese" may say what is in a sandwich. "A banana" and "two eggs" are foods of their own. */
export function isPartOfFood(heard: string): boolean {
  const said = normalizeSpoken(heard);
  const isOther = (word: string) =>
    /^(?:\d.*|an?|some|una?|unos|unas)$/.test(word) || word in FOOD_PORTION_WORDS;
  return !ANOTHER.test(said) && !ATE.test(said) && !nameWords(said).some(isOther);
}

/** The place of the one answer that the words name: "oat" is oat milk, and "milk" could be any. */
function pick(text: string, labels: readonly string[][], asked: ReadonlySet<string>): number | undefined {
  const place = nameWords(text).flatMap((word) => ordinalValue(word) ?? [])[0];
  if (place && place > 0 && /\b(?:one|1)$/.test(text)) return place <= labels.length ? place - 1 : undefined;
  const said = toKeys(text).filter((key) => !isFiller(key));
  const fitting = labels.flatMap((label, at) => {
    const isMeant =
      said.every((key) => label.includes(key) || asked.has(key)) &&
      said.some(
        (key) => label.includes(key) && (!asked.has(key) || label.every((one) => said.includes(one))),
      );
    return isMeant
      ? { at, unsaid: label.filter((key) => !said.includes(key) && !asked.has(key)).length }
      : [];
  });
  const [best, next] = fitting.toSorted((a, b) => a.unsaid - b.unsaid);
  return best && best.unsaid !== next?.unsaid ? best.at : undefined;
}

/** "Three", "three eggs" and "it was 300 g", but not "three eggs and toast". */
function readAmount(heard: string, known: ReadonlySet<string>): GivenAnswer | null {
  if (ANOTHER.test(normalizeSpoken(heard))) return null;
  const keys = toKeys(heard);
  const numbers = keys.filter((key) => /^\d/.test(key));
  const others = keys.filter((key) => !/^\d/.test(key) && !isFiller(key));
  const [amount] = numbers.length > 1 ? numbers.filter((key) => key !== '1') : numbers;
  const isAlone = numbers.length <= 2 && others.every((key) => known.has(key));
  return amount && isAlone && Number(amount) > 0 ? { amount: Number(amount) } : null;
}

/** "Grilled chicken" tells which chicken, though it isn't one of the choices. "A glass of milk" is another food. */
function namesWhatWasAsked(text: string, asked: ReadonlySet<string>): boolean {
  const keys = toKeys(text).filter((key) => !isFiller(key));
  // English names the thing last, and Spanish first.
  return isPartOfFood(text) && [keys.at(-1), keys[0]].some((key) => key !== undefined && asked.has(key));
}
