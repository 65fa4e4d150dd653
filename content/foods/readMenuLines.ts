import { type FoodRow, toNutrients } from './readFoodRows.ts';

export interface MenuLine {
  name: string;
  grams: number;
  /** Of all of it. */
  nutrients: FoodRow['per100g'];
}

/** Lines of name, grams and nutrients. */
export const readMenuLines = (text: string): MenuLine[] =>
  text
    .trim()
    .split('\n')
    .map((line) => {
      const [name = '', grams, amounts = ''] = line.split('|').map((column) => column.trim());
      return { name, grams: Number(grams), nutrients: toNutrients(amounts.split(' ')) };
    });
