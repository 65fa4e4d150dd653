import { isNutritionSurface } from '../../app-state/LiveSnapshot.ts';
import type { ParseContext } from '../../app-state/ParseContext.ts';
import { type LocalParse, reading } from '../LocalParse.ts';
import { FOOD_WORDS } from '../phraseWords.generated.ts';
import { SIZE_WORDS } from '../../../food/food-engine/language/english.table.ts';
import { readFoodAnswer } from './readFoodAnswer.ts';
import { stem } from '../../../text/foodWords.ts';
import { extractOtherDay } from './otherDay.ts';
import { extractMealSlot, readFoodItem, splitFoodList } from './foodItems.ts';

/** The text begins as a change of the food that was just logged: "no onions", "make it a large". */
const FOOD_EDIT_OPENERS =
  /^(?:make (?:it|that|them|this|the|my)\b|change (?:it|that|them|the|my)\b|swap\b|switch (?:it|that|the|to)\b|replace\b|actually\b|instead\b|no (?!thanks|thank you|that is|i am)|without |hold the |with |on (?:a|an|wheat|white|rye|sourdough)\b|in an? )/;
const FOOD_ADD_TO_PHRASES = /^(?:add|put) .* (?:to|on|in|into) (?:(?:it|that|them)$|(?:the|my) )/;
const SIZE_ANSWERS = /^(?:a )?(?:small|medium|large|tall|grande|venti)(?: (?:one|1))?$/;

const ATE =
  /^(?:(?:i|we) )?(?:(?:have|just|am|will) )*(?:had|ate|eaten|drank|eat|eating|drink|drinking|having|have|log|logged|add|track|record|put in|put down|snacked on|grabbed|got)(?: (?:me|myself))? /;
const TO_DIARY = / (?:to|in|into|on) (?:my|the) (?:diary|food diary|log|food log|food|meal|tray|day|list)$/;

/** "Friend had water" is what somebody else had. */
const OF_SOMEBODY_ELSE = /^(?!(?:i|we|then|also) ).+ (?:had|ate|drank) /;

/** Whether a text names a food. The app asks the food engine; without it, known words decide. */
export type KnowsFood = (text: string) => boolean;

export const knowsFoodWords: KnowsFood = (text) =>
  stem(text)
    .split(' ')
    .every((word) => FOOD_WORDS.has(word) || word === 'and' || Object.hasOwn(SIZE_WORDS, word));

/** Foods that were eaten, or a change to the last one. */
export function parseFood(
  told: string,
  { surface, trayOpen, foods, question }: ParseContext,
  knowsFood: KnowsFood = knowsFoodWords,
): LocalParse[] {
  const isAtFood = isNutritionSurface(surface) || trayOpen;
  const { text, day, isEvening } = extractOtherDay(told);
  // People count their repetitions aloud.
  const isCounted = surface === 'workout' && !trayOpen && question?.takesNumber;
  if (question && !isCounted && readFoodAnswer(question, text))
    return [reading('food', 'change_food', { text }, 0.95)];
  const isChange = FOOD_EDIT_OPENERS.test(text) || SIZE_ANSWERS.test(text);
  const isAddition =
    FOOD_ADD_TO_PHRASES.test(text) && !TO_DIARY.test(text) && !extractMealSlot(text).mealSlot;
  if (isChange || isAddition) {
    return [reading('food', 'change_food', { text }, isAtFood ? 0.9 : surface === 'workout' ? 0.4 : 0.6)];
  }
  const verb = ATE.exec(text)?.[0] ?? '';
  const { text: eaten, mealSlot } = extractMealSlot(text.slice(verb.length).replace(TO_DIARY, ''));
  const pieces = splitFoodList(eaten.replace(ATE, ''));
  const items = pieces.flatMap((piece) => readFoodItem(piece) ?? []);
  // Water counts towards its goal, and that takes no other day.
  const isWater = items.every(({ name }) => name === 'water');
  const isOfOthers = items.some(({ name }) => OF_SOMEBODY_ELSE.test(name));
  if (isWater || isOfOthers || items.length < pieces.length) return [];
  const isKnown = ({ name }: { name: string }) =>
    foods.some((food) => food.toLowerCase() === name) || knowsFood(name);
  const known = items.filter(isKnown).length / items.length;
  const slot = mealSlot ?? (isEvening ? 'DINNER' : null);
  const args = { items, ...(slot && { mealSlot: slot }), ...(day && { day }), words: eaten };
  const isTold = verb !== '' || mealSlot !== null || ATE.test(eaten);
  return [reading('food', 'add_food', args, confidenceOf(known, isTold, isAtFood))];
}

/** An unknown name may still be a food where somebody says that they ate it. */
function confidenceOf(known: number, isTold: boolean, isAtFood: boolean): number {
  if (known === 1) return isTold ? 0.9 : isAtFood ? 0.85 : 0.6;
  if (known > 0) return isTold ? 0.75 : isAtFood ? 0.7 : 0.5;
  return isTold && isAtFood ? 0.6 : 0.3;
}
