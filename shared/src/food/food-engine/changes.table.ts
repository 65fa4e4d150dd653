/** What is left of a food's fat and sugar, and the fat that is added to 100 g. */
interface Change {
  fat?: number;
  sugar?: number;
  addedFat?: number;
}

/** Words that change any food, unless one bears them in its name. Spanish ones stand for them in `SPANISH.states`. */
export const CHANGES: Readonly<Record<string, Change>> = {
  '0%': { fat: 0 },
  'fat free': { fat: 0 },
  skinny: { fat: 0 },
  'low fat': { fat: 0.5 },
  light: { fat: 0.5 },
  'sugar free': { sugar: 0 },
  diet: { sugar: 0 },
  fried: { addedFat: 8 },
  buttered: { addedFat: 8 },
};
