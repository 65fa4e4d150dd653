import { damerau } from '../../text/damerau.ts';
import { normalizeText, stem } from '../../text/foodWords.ts';
import { AVOIDANCES } from '../nutrition/avoidances.table.ts';
import { spanishKey } from '../../text/spanishKey.ts';
import { AVOIDED_FOODS, type AvoidedFood } from './avoidedFoods.table.ts';
import type { FoodContent } from './foodContents.table.ts';
import { FOOD_NAMES } from './foodNames.table.ts';

/** A food that somebody avoids, and how dishes that have it are found. */
export interface AvoidedRule {
  /** As the person wrote it. */
  label: string;
  /** Nobody knows what belongs to a food that isn't. It is found by its own name alone. */
  isKnown: boolean;
  contains: readonly FoodContent[];
  words: RegExp | null;
  /** All names of the food, for `foodKey`. What bears one of them and nothing else is this food. */
  names: readonly string[];
  /** Those that tell it as a part of other names, too. */
  keys: readonly string[];
}

/** Equal for the English and the Spanish singular and plural of a name. */
export const foodKey = (name: string): string => stem(name).split(' ').map(spanishKey).join(' ');

/** What these foods contain has their name. */
const CONTENTS: Readonly<Record<string, FoodContent>> = {
  egg: 'EGGS',
  fish: 'FISH',
  shellfish: 'SHELLFISH',
  'tree nut': 'TREE_NUTS',
  peanut: 'PEANUTS',
  wheat: 'WHEAT',
  soy: 'SOY',
  sesame: 'SESAME',
  honey: 'HONEY',
  'olive oil': 'OLIVE_OIL',
  grain: 'GRAIN',
  sugar: 'SUGAR',
};

const AVOIDED = new Map<string, AvoidedFood>(Object.entries(AVOIDED_FOODS));

type Food = Omit<AvoidedRule, 'label' | 'isKnown'>;
let foods: ReadonlyMap<string, Food> | undefined;

const namesOf = (name: string) => [name, ...(FOOD_NAMES[name] ?? '').split(', ')].filter(Boolean);

const readFoods = (): ReadonlyMap<string, Food> =>
  new Map(
    [...new Set([...Object.keys(FOOD_NAMES), ...AVOIDED.keys()])].flatMap((name) => {
      const names = namesOf(name).map(foodKey);
      const content = new Map(Object.entries(CONTENTS)).get(name);
      const { contains = [], words } = AVOIDED.get(name) ?? { contains: content && [content] };
      const isNamed = !words && contains.length === 0;
      const food: Food = {
        contains,
        words: words ? new RegExp(`\\b(?:${words.join('|')})\\b`) : null,
        names,
        keys: isNamed ? names : [],
      };
      return names.map((key) => [key, food] as const);
    }),
  );

const LONGEST = 4;

/** The longest known food at the beginning of some words, and how many of them it takes. */
export function findFood(words: readonly string[]): { food: Food; length: number } | null {
  foods ??= readFoods();
  for (let length = Math.min(LONGEST, words.length); length > 0; length -= 1) {
    const named = words.slice(0, length);
    // "Shell fish", "egg plant"
    const food = foods.get(foodKey(named.join(' '))) ?? foods.get(foodKey(named.join('')));
    if (food) return { food, length };
  }
  return null;
}

/** Among shorter words too many are a slip apart. */
const SHORTEST_MISSPELT = 5;
const LONG_WORD = 9;

/** What misspelt words are compared with, by their keys. */
let spellings: ReadonlyMap<string, string> | undefined;

const readSpellings = () =>
  new Map(
    Object.keys(FOOD_NAMES)
      .flatMap(namesOf)
      .map((name) => [foodKey(name), name] as const)
      .filter(([key]) => key.length >= SHORTEST_MISSPELT && !key.includes(' ')),
  );

/** What a word that names no food was probably meant to be: "penuts" are peanuts. */
function correct(word: string): string | undefined {
  const key = foodKey(word);
  if (key.length < SHORTEST_MISSPELT) return undefined;
  let [best, least] = [undefined as string | undefined, Infinity];
  for (const [other, name] of (spellings ??= readSpellings())) {
    // Slips mostly spare the first letter.
    const slips = damerau(key, other, key.length < LONG_WORD ? 1 : 2) + (key[0] === other[0] ? 0 : 0.5);
    if (slips < least) [best, least] = [name, slips];
  }
  return best;
}

/** The same for a misspelt food. It goes by its right name, so that people see what was understood. */
export function findMisspelt(
  words: readonly string[],
): (NonNullable<ReturnType<typeof findFood>> & { name: string }) | null {
  const [first = '', ...others] = words;
  const corrected = findFood([first]) ? undefined : correct(first);
  const found = corrected && findFood([corrected, ...others]);
  if (!found) return null;
  return { ...found, name: toOfferedFood([corrected, ...others].slice(0, found.length).join(' ')) };
}

/** As people can tick it, if they can: "cebolla" is "Onions". */
export function toOfferedFood(typed: string): string {
  const { food } = findFood([typed]) ?? {};
  const offered = food && AVOIDANCES.find(({ label }) => findFood([label.source])?.food === food);
  return offered?.label.source ?? typed;
}

const BETWEEN = /[,;/+&\n]|(?<![\p{L}\p{N}])(?:and|or|nor|y|e|o|u|ni)(?![\p{L}\p{N}])/iu;

const read = new Map<string, readonly AvoidedRule[]>();

/** The foods that somebody has ticked or typed, such as two in "Peanuts and sesame". */
export function readAvoidedFoods(typed: string): readonly AvoidedRule[] {
  const known = read.get(typed);
  if (known) return known;
  const rules = typed
    .split(BETWEEN)
    .map((part) => part.trim())
    .flatMap(readPart);
  read.set(typed, rules);
  return rules;
}

/** "Soy alérgico al maní" isn't about soy. */
const I_AM =
  /(?<!\p{L})soy (?=(?:yo|el|la|una?|del?|muy|m[aá]s|tan)(?!\p{L})|al[eé]rgic|intolerante|cel[ií]ac|diab[eé]tic|vegan|vegetarian|pescetarian|keto|halal|kosher)/giu;
export const withoutIAm = (text: string): string => text.replace(I_AM, '');

/** "I can't eat raw eggs" names eggs. */
function readPart(part: string): AvoidedRule[] {
  const words = withoutIAm(part)
    .split(/[^\p{L}\p{N}'’%]+/u)
    .filter((word) => normalizeText(word) !== '');
  const rules: AvoidedRule[] = [];
  for (let at = 0; at < words.length;) {
    const rest = words.slice(at);
    const misspelt = findMisspelt(rest);
    // "Penut butter" is no butter. A single word may be meant as it is, unless no other names a food.
    const isMeant = misspelt && (misspelt.length > 1 || (rest.length === 1 && rules.length === 0));
    const found = isMeant ? misspelt : findFood(rest);
    const length = found?.length ?? 1;
    const label = length === words.length ? part : rest.slice(0, length).join(' ');
    if (found) rules.push({ ...found.food, label: isMeant ? misspelt.name : label, isKnown: true });
    at += length;
  }
  if (rules.length > 0 || !/[\p{L}\p{N}\p{Extended_Pictographic}]/u.test(part)) return rules;
  const key = foodKey(part);
  return [{ label: part, isKnown: false, contains: [], words: null, names: [], keys: key ? [key] : [] }];
}

/** What was ticked or typed, food by food: those that are kept out of dishes, and those that nobody here knows. */
export function sortAvoidedFoods(typed: readonly string[]): { known: string[]; unknown: string[] } {
  const rules = typed.flatMap(readAvoidedFoods);
  const labels = (isKnown: boolean) => {
    const found = rules.filter((rule) => rule.isKnown === isKnown).map(({ label }) => label);
    return [...new Map(found.map((label) => [foodKey(label) || label, label])).values()];
  };
  return { known: labels(true), unknown: labels(false) };
}
