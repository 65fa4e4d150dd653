import { contentsOf } from '@corvanta/shared/src/food/diets/foodContents';
import type { DishContents } from '@corvanta/shared/src/food/diets/refusedIn';
import { type FoodRow, toNutrients } from './readFoodRows.ts';

export interface MenuLine extends Required<DishContents> {
  grams: number;
  /** Of all of it. */
  nutrients: FoodRow['per100g'];
}

/** Lines of name, grams, nutrients, and what it is made of unless the name says it. */
export const readMenuLines = (text: string): MenuLine[] =>
  text
    .trim()
    .split('\n')
    .map((line) => {
      const [name = '', grams, amounts = '', parts] = line.split('|').map((column) => column.trim());
      const madeOf = parts?.split(', ') ?? [name];
      const contains = [...contentsOf(madeOf)];
      return { name, grams: Number(grams), nutrients: toNutrients(amounts.split(' ')), madeOf, contains };
    });
