import { type GoesOn, readEaten, readToldMeal } from '../../../food/foods/readMeal.ts';
import type { Answer, Logged, MealQuestion } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import { changeMeal, foodsOf, moveFoods, takeBack } from '../answers/changeMeal.ts';
import { changeDish } from '../answers/eatDish.ts';
import { logAgain } from '../answers/logAgain.ts';
import { changeAsked, ownFoodsOf, readMealName, sayFood } from '../answers/logFood.ts';
import { findNutrient, withoutNutrients } from '../answers/nutrients.ts';
import { sayFigures } from '../answers/tellFigures.ts';
import { tellProgress } from '../answers/tellProgress.ts';
import { TODAY } from '../understand/readPeriod.ts';
import { onlyFoods } from '../understand/onlyFoods.ts';
import { readNamedDay } from '../understand/readEatenAt.ts';
import { isAboutSomebodyElse, withoutOthersFood } from '../understand/readSomebodyElse.ts';
import { beginsQuestion } from '../understand/readWish.ts';
import type { Said } from '../understand.ts';
import type { Further } from './Further.ts';
import { isShort } from './ownWishes.ts';
import { type FollowUp, readFollowUp } from './readFollowUp.ts';

/** After an hour, "and a coffee" is of the next meal. */
const SOON_MS = 60 * 60 * 1000;
const LIKELY = 0.2;
const SURE = 0.5;

/** Nobody loses a meal by it. */
const NO = /^(?:no|nope|nah|nel)\W*$/i;
const BARE = /^\p{L}+(?: \p{L}+)?$/u;
const DETERMINED = /^(?:an?|another|some|the|my|more|and|also|add|log) /;

/** "Less calories" makes no egg smaller. */
const OF_FIGURES = /(?<!\p{L})(?:k?cal(?:or\p{L}*|s)?|carb\p{L}*|macros)(?!\p{L})/iu;

/** What can be said of a meal. "Change" is a detail of it. */
const SAID_OF_MEAL = ['undo', 'when', 'instead', 'more', 'detail', 'change'] as const satisfies FollowUp[];

/** Puts right, moves or takes back a meal that was logged, or adds to it. Null for what says nothing of it. */
export function goOnWithMeal(asker: Asker, meal: Logged, further: Further): Answer | null {
  const { own, text, wish, messageId, says, isLatest } = further;
  const likely = (one: FollowUp) => says.get(one) ?? 0;
  // "And my son a coke"
  const isOfOthers = isAboutSomebodyElse({ own, text, isKnown: () => true });
  const mine = isOfOthers ? withoutOthersFood(own) : own;
  if (likely('others') > SURE || (mine !== own && readToldMeal(mine, asker.language).share === 0))
    return null;
  const [top] = SAID_OF_MEAL.toSorted((a, b) => likely(b) - likely(a));
  const said = top && likely(top) > Math.max(LIKELY, likely('-')) ? top : null;
  const namesFood = readToldMeal(own, asker.language).share > 0;
  // "Delete it", "half of it" and "for breakfast" are said of what came last.
  if (!isLatest && !namesFood) return null;
  if (isLatest && NO.test(own)) return { text: asker.t('What was it, then? Or say “undo”.'), asks: meal };
  if (likely('undo') > SURE && !namesFood) return takeBack(asker, meal, messageId);
  const [first] = foodsOf(asker, meal);
  if (!first) return null;
  // "What's left for today?" asks for a workout, too, where nobody spoke of food.
  const isOfDay = isLatest && OF_DAY.test(text);
  if (likely('figures') > Math.max(LIKELY, isOfDay ? 0 : likely('-')) || wish.kind === 'foodFacts') {
    return tellFigures(asker, meal, further);
  }
  // "Dinner, not lunch", "last night", "yesterday's"
  const slot =
    readMealName(text.replace(/\bnot (?:for )?\w+/, '')) ?? (/\blast night\b/.test(text) ? 'DINNER' : null);
  const day = readNamedDay(text.replace(/['’]s\b/, '').replace(/\bwas (?=\w+day\b)/, 'on '), asker.now);
  const again = namesFood
    ? null
    : logAgain(asker, further, messageId, { meal: first.mealSlot, date: first.entryDate });
  if (again) return again;
  const isTimed = slot !== null || day !== null;
  if (said === 'when' && !namesFood) return isTimed ? moveFoods(asker, meal, { meal: slot, day }) : null;
  const isOfOther = (slot && slot !== first.mealSlot) || (day !== null && day !== 0);
  const isSoon = asker.askedAt - meal.at < SOON_MS;
  if (isOfOther || !isSoon || OF_FIGURES.test(own) || beginsQuestion(text) || own.includes('?')) return null;
  const dish = said === 'more' ? null : changeDish(asker, meal, further, messageId);
  if (dish) return dish;
  const change = (goesOn: GoesOn, hasSameFoods = false) =>
    changeMeal(asker, meal, { text: mine, goesOn, messageId, hasSameFoods });
  // "No fries" takes them out, if they are there.
  if (!said && isLatest && wish.kind === 'avoids') return change('detail');
  if (!said) {
    // "Chocolate", said of the milkshake, and no more than how many there were of the eggs
    const isBare = BARE.test(own) && !DETERMINED.test(text);
    return isLatest &&
      (wish.kind === 'food' || wish.kind === 'unclear') &&
      isShort(own) &&
      !OF_BODY.test(text)
      ? (isBare && change('detail', true)) || change('instead', true)
      : null;
  }
  const changed = change(said === 'instead' || said === 'more' ? said : 'detail');
  if (changed || !isLatest) return changed;
  if (likely('more') > SURE && wish.kind === 'unclear') {
    const text = asker.t("I don't know that food. Tell me what is in it, and I'll log that.");
    return { text, asks: meal };
  }
  // "It was penne" is no further meal.
  if (likely('instead') + likely('detail') < SURE) return null;
  return {
    text: asker.t(
      'That changes nothing here: {foods}. Say it like “the latte was large”, or change it in the diary.',
      {
        foods: foodsOf(asker, meal)
          .map((food) => sayFood(asker, food))
          .join('; '),
      },
    ),
    asks: meal,
  };
}

/** The same of foods whose meal is still asked for. More of them is heard with what is told next. */
export function goOnWithAsked(asker: Asker, asked: MealQuestion, said: Said): Answer | null {
  const says = readFollowUp(said);
  const likely = (one: FollowUp) => says.get(one) ?? 0;
  const goesOn = likely('instead') > likely('detail') ? 'instead' : 'detail';
  const isSaid = likely(goesOn) > Math.max(SURE, likely('-'), likely('more'), likely('others'));
  return isSaid ? changeAsked(asker, asked, goesOn, said.own) : null;
}

const OF_BODY = /\b(?:kg|lbs?|kilos?|pounds|weigh\w*)\b/i;

const OF_DAY = /\b(?:today|left|leaves?|day|goals?|targets?|over|still)\b/i;

/** "And its fat?", "how much is that together?" Null for a food that the meal hasn't. */
function tellFigures(asker: Asker, meal: Logged, { own, text }: Further): Answer | null {
  if (OF_DAY.test(text)) return tellProgress(asker, { topic: 'food', period: TODAY }, text);
  const foods = foodsOf(asker, meal);
  const said = onlyFoods(withoutNutrients(own));
  const isOfFood = readToldMeal(said, asker.language).share > 0;
  const { ingredients } = readEaten(said, asker.language, ownFoodsOf(asker));
  const names = (isOfFood ? ingredients : []).map(({ requestedName }) => (requestedName ?? '').toLowerCase());
  const named = foods.filter(({ macroSnapshot }) =>
    names.some((name) => macroSnapshot?.name?.toLowerCase().startsWith(name)),
  );
  if (names.length > 0 && named.length === 0) return null;
  const asked = named.length > 0 ? named : foods;
  const nutrient = findNutrient(text)?.key ?? null;
  const told = asked.flatMap(({ macroSnapshot }) => macroSnapshot?.name ?? []).join(', ');
  return {
    text: sayFigures(asker, asked, nutrient),
    asks: meal,
    leaves: [{ about: 'figures', foods: told, nutrient }],
  };
}
