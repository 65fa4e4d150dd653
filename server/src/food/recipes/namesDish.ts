import { findFood } from '@corvanta/shared/src/food/diets/readAvoidedFoods';
import { DISHES } from '../../../../content/plates/dishes.table.ts';

/** What names a dish and no food: "eggs" may be what somebody can't have. */
const DISH_NAMES = Object.values<{ words: string }>(DISHES).flatMap(({ words }) =>
  words.split(', ').filter((word, place) => place === 0 || !findFood(word.split(' '))),
);
const NAMES_DISH = new RegExp(
  String.raw`\b(?:${DISH_NAMES.join('|')}|sopa|ensalada|guiso|caldo)(?:e?s)?\b`,
  'i',
);

export const namesDish = (text: string) => NAMES_DISH.test(text);
