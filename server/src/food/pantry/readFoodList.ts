import { guessAisle } from '@corvanta/shared/src/food/meals/guessAisle';
import { type FoodLine, readFoodLine } from '@corvanta/shared/src/food/meals/readFoodLine';

const NEXT = /[,;\n]|\b(?:and|with|or)\b/i;

/** The foods that a text names, with their amounts: "500 g rice, 2 eggs and milk". */
export const readFoodList = (text: string): FoodLine[] =>
  text
    .split(NEXT)
    .map(readFoodLine)
    .filter(({ name }) => guessAisle(name) !== 'OTHER');
