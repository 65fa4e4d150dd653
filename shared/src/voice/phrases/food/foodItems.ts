import type { MealSlotKey } from '../../../food/nutrition/mealSlots.ts';
import { ownValue } from '../../../utils/ownValue.ts';
import { N } from '../LocalParse.ts';
import { joinWords, partWords } from '../../../text/spoken/joinWords.ts';
import { QUANTITY_WORDS } from '../../../text/spoken/spokenNumbers.ts';
import { COMPOUND_FOODS } from '../../../text/spoken/compoundFoods.table.ts';
import { FOOD_PORTION_WORDS, MEAL_SLOT_WORDS } from './foodWords.table.ts';

export interface FoodItemReading {
  name: string;
  /** Above 0. */
  quantity: number;
  unit: 'g' | 'ml' | 'oz' | 'serving';
  /** What one serving is called, when that was said. */
  unitName?: string;
}

export interface MealSlotReading {
  /** What else was said. */
  text: string;
  mealSlot: MealSlotKey | null;
}

/** The names of meals, for patterns. */
export const MEAL = `(?<meal>${Object.keys(MEAL_SLOT_WORDS).join('|')})`;
const LEADING = new RegExp(`^(?<link>for|at|with) (?:my )?${MEAL}(?: i (?:had|ate|drank))? (?<text>.+)$`);
const TRAILING = new RegExp(
  `^(?<text>.*?) (?<link>for|at|with|as|in|to) (?:(?:my|the) )?${MEAL}(?: (?:today|tonight))?$`,
);
const TIMES: readonly [pattern: RegExp, mealSlot: MealSlotKey][] = [
  [/ this morning$/, 'BREAKFAST'],
  [/ at lunch ?time$/, 'LUNCH'],
  [/ (?:tonight|this evening)$/, 'DINNER'],
];

/** Parts the meal from what was eaten. "With tea" names a drink. */
export function extractMealSlot(text: string): MealSlotReading {
  const leading = LEADING.exec(text)?.groups;
  if (leading && !(leading.meal === 'tea' && leading.link === 'with')) return toReading(leading);
  const trailing = TRAILING.exec(text)?.groups;
  if (trailing && (trailing.meal !== 'tea' || ['for', 'at'].includes(trailing.link ?? ''))) {
    return toReading(trailing);
  }
  const time = TIMES.find(([pattern]) => pattern.test(text));
  return time ? { text: text.replace(time[0], '').trim(), mealSlot: time[1] } : { text, mealSlot: null };
}

const toReading = ({ text = '', meal = '' }: Record<string, string | undefined>): MealSlotReading => ({
  text: text.trim(),
  mealSlot: MEAL_SLOT_WORDS[meal] ?? null,
});

const SEPARATOR = / (?:and|plus|with|also|then|along with|as well as)(?= )/;

/** The foods of a list, each with its amount. "Fish and chips" is one. */
export const splitFoodList = (text: string): string[] =>
  joinWords(text, COMPOUND_FOODS).split(SEPARATOR).map(partWords).filter(Boolean);

const QUANTITY = new RegExp(
  `^(?<word>${N}|a couple of|a few|couple of|few|a pair of|a dozen|dozen|a half|half|some|an|a|one|single|pair of) +(?!and )`,
);

const toGramsOrMl = (factor: number) => (quantity: number) => Math.round(quantity * factor);
const same = (quantity: number) => quantity;
const UNITS: Readonly<
  Record<string, [unit: FoodItemReading['unit'], convert: (quantity: number) => number]>
> = {
  g: ['g', same],
  ml: ['ml', same],
  oz: ['oz', same],
  floz: ['ml', toGramsOrMl(29.5735)],
  l: ['ml', toGramsOrMl(1000)],
  kg: ['g', toGramsOrMl(1000)],
  lb: ['g', toGramsOrMl(453.592)],
};
const UNIT = /^(?<unit>g|ml|oz|floz|l|kg|lb) +(?:of +)?/;
const PORTION = /^(?<word>[a-z]+) +(?:of +)?(?=\S)/;

const NOT_FOODS = new Set(
  'it that this them those these one some something anything nothing enough'.split(' '),
);
const NOT_FOOD =
  /^to |\b(?:ago|yesterday|tomorrow|days?|weeks?|months?|years?|hours?|min|s|h|times?|kcal|cal|calories|sets?|reps?|left|kids?)\b/;

/** One food of a list, or null when it is none. */
export function readFoodItem(piece: string): FoodItemReading | null {
  let text = piece
    .trim()
    .replace(/^(?:and|also|plus|with|then) /, '')
    .replace(/ (?:too|as well|also)$/, '');
  const word = QUANTITY.exec(text)?.groups?.word;
  const quantity = word ? quantityOf(word) : 1;
  text = text.replace(QUANTITY, '');
  const measure = UNITS[UNIT.exec(text)?.groups?.unit ?? ''];
  const portion = PORTION.exec(text)?.groups?.word ?? '';
  const unitName = measure ? undefined : ownValue(FOOD_PORTION_WORDS, portion);
  if (measure) text = text.replace(UNIT, '');
  else if (unitName) text = text.replace(PORTION, '');
  const name = text.replace(/^(?:of|the|some|my|our) /, '').trim();
  const isFood = name.length >= 2 && !/^\d/.test(name) && !NOT_FOODS.has(name) && !NOT_FOOD.test(name);
  if (!isFood || !(quantity > 0)) return null;
  const [unit, convert] = measure ?? ['serving', same];
  return { name, quantity: convert(quantity), unit, ...(unitName && { unitName }) };
}

function quantityOf(word: string): number {
  const number = Number(word);
  if (!Number.isNaN(number)) return number;
  const bare = word.replace(/^a /, '').replace(/ of$/, '');
  return QUANTITY_WORDS[bare] ?? QUANTITY_WORDS[word] ?? 1;
}
