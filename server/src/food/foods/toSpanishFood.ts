import { getFoodNodes } from '../foods/readMeal.ts';

/** A food's own name in Spanish. */
export const toSpanishFood = (english: string): string | undefined => {
  const key = english.toLowerCase();
  return getFoodNodes().find(({ name, plural }) => [name, plural].some((one) => one?.toLowerCase() === key))
    ?.names?.es?.[0];
};
