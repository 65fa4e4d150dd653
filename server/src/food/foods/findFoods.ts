import { type TextToken, tokenize } from '@corvanta/shared/src/text/tokenize';
import {
  DETERMINERS,
  FILLER,
  UNIT_WORDS,
} from '@corvanta/shared/src/food/food-engine/language/english.table';
import { COOKED_MARK } from '@corvanta/shared/src/food/food-search/scoreRelevance';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { correctWord } from './correctWord.ts';
import { getFoodCatalogue } from './foodCatalogue.ts';

interface Entry {
  food: FoodSnapshot;
  popularity: number;
  /** Its name, then each other one. */
  names: { name: string; words: string[] }[];
}

export interface NamedFood extends FoodSnapshot {
  /** It has a name and a serving by hand, since people eat it often. */
  isVerified: boolean;
}

let entries: readonly Entry[] | undefined;
let cooked: ReadonlySet<string | null> | undefined;
let vocabulary: readonly string[] | undefined;

/**
 * Foods that people can mean by what they have typed so far, best first: every word begins one of a food's name, and the
 * more often it is eaten, the sooner it comes. Without such a food, those with most of the words. A food bears the name
 * that was looked for: who wants prawns doesn't search for shrimp.
 */
export function findFoods(query: string, limit: number): NamedFood[] {
  const typed = tokenize(query).filter(({ kind }) => kind !== 'punct');
  const words = typed.map(({ key }) => key);
  const exact = matchEntries(words);
  const isFound = exact[0]?.found === words.length;
  // Nothing is called "a glass of milk", nor "avacado".
  const meant = typed.filter((token) => !isMeasure(token)).map(({ key }) => correctWord(key, getWords()));
  return (isFound || meant.length === 0 ? exact : matchEntries(meant))
    .slice(0, limit)
    .map(({ food, popularity, name }) => ({
      ...food,
      name: toTitle(food.name, name),
      isVerified: popularity > 0,
    }));
}

const ENOUGH = 3;

/**
 * What the search shows. Once there are a few foods that people eat often, those that only a laboratory tells apart stay
 * away. The names tell which foods are cooked, since rice weighs three times as much by then.
 */
export function searchFoods(query: string, limit: number): NamedFood[] {
  cooked ??= new Set(getFoodCatalogue().flatMap(({ food, isCooked }) => (isCooked ? food.foodItemId : [])));
  const found = findFoods(query, limit);
  const everyday = found.filter(({ isVerified }) => isVerified);
  const others = found.filter(({ name }) => !FOR_BABIES.test(name) || FOR_BABIES.test(query));
  return (everyday.length < ENOUGH ? others : everyday).map((food) =>
    cooked?.has(food.foodItemId) && !TELLS_SO.test(food.name)
      ? { ...food, name: food.name + COOKED_MARK }
      : food,
  );
}

const FOR_BABIES = /\b(baby|infant|toddler)/i;
const TELLS_SO = /cooked|roast|grilled|baked|boiled|steamed|fried/i;

const getEntries = () =>
  (entries ??= getFoodCatalogue().map(({ food, popularity, also }) => ({
    food,
    popularity,
    names: [food.name, ...also].map((name) => ({ name, words: toWords(name) })),
  })));

/** All words of names, those of the most eaten foods first. */
const getWords = () =>
  (vocabulary ??= [...new Set(getEntries().flatMap(({ names }) => names.flatMap(({ words }) => words)))]);

const isMeasure = ({ word, key }: TextToken) =>
  word === 'of' || word === 'cooked' || DETERMINERS.has(word) || FILLER.has(word) || key in UNIT_WORDS;

/** The foods with most of the words, best first. */
function matchEntries(wanted: readonly string[]) {
  const scored = getEntries()
    .map(({ names, ...entry }) => ({ ...entry, ...matchNames(names, wanted) }))
    .filter(({ found }) => found > 0);
  const most = Math.max(...scored.map(({ found }) => found));
  return scored
    .filter(({ found }) => found === most)
    .sort((a, b) => b.score + b.popularity - (a.score + a.popularity));
}

/** Letters alone say little: "Orange juice (OJ)". */
const toTitle = (own: string, said: string) =>
  said === own || said.length > 3
    ? said.charAt(0).toUpperCase() + said.slice(1)
    : `${own} (${said.toUpperCase()})`;

/** No food has a longer name, and each further word is compared with all foods. */
const LONGEST_NAME = 100;

/** Foods that share at least half the words of a name: what somebody told of, rather than typed half of. */
export function findFoodsNamed(name: string, limit: number): NamedFood[] {
  const text = name.slice(0, LONGEST_NAME);
  const wanted = toWords(text);
  return findFoods(text, limit).filter((food) => {
    const words = toWords(food.name);
    return wanted.filter((word) => words.includes(word)).length * 2 >= wanted.length;
  });
}

const toWords = (text: string) => tokenize(text).flatMap(({ kind, key }) => (kind === 'punct' ? [] : key));

function matchNames(names: Entry['names'], wanted: readonly string[]) {
  let best = { found: 0, score: 0, name: '' };
  for (const [index, { name, words }] of names.entries()) {
    const match = matchName(words, wanted);
    // Its own name counts more than what it is also called.
    const score = match.score - (index === 0 ? 0 : 10);
    if (match.found > best.found || (match.found === best.found && score > best.score)) {
      best = { found: match.found, score, name };
    }
  }
  return best;
}

function matchName(words: readonly string[], wanted: readonly string[]) {
  const whole = wanted.filter((word) => words.includes(word)).length;
  const found = wanted.filter((word) => words.some((candidate) => candidate.startsWith(word))).length;
  let score = whole * 20;
  if (found === wanted.length) {
    if (whole === words.length) score += 60;
    // The last word says what it is: "rice" is white rice before it is rice noodles.
    if (words.at(-1) === wanted.at(-1)) score += 15;
    if (words[0]?.startsWith(wanted[0] ?? '')) score += 14;
  }
  return { found, score: score - words.length * 3 };
}
