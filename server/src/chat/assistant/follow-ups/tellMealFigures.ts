import { readEaten, readToldMeal } from '../../../food/foods/readMeal.ts';
import type { Answer, Logged } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import { foodsOf } from '../answers/changeMeal.ts';
import { ownFoodsOf } from '../answers/logFood.ts';
import { findNutrient, withoutNutrients } from '../answers/nutrients.ts';
import { sayFigures } from '../answers/tellFigures.ts';
import { tellProgress } from '../answers/tellProgress.ts';
import { onlyFoods } from '../understand/onlyFoods.ts';
import { TODAY } from '../understand/readPeriod.ts';
import type { Said } from '../understand.ts';

/** "What does that leave me?" is asked of the day, and not of the meal. */
export const OF_DAY = /\b(?:today|left|leaves?|day|goals?|targets?|over|still)\b/i;

/** "And its fat?", "how much is that together?" Null for a food that the meal hasn't. */
export function tellMealFigures(asker: Asker, meal: Logged, { own, text }: Said): Answer | null {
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
