import { readToldMeal } from '../foods/readMeal.ts';
import { toEnglish } from './toEnglish.ts';
import { toEnglishFood } from './toEnglishFood.ts';

const WITHOUT =
  /^(?:without|no|not|not eating|remove|i do not like|can not eat|allergic to|i am allergic to) (.+)$/;

/** What somebody wants changed about their meals, part by part: "sin cebolla y más variado". */
export const toEnglishWish = (words: string): string =>
  words
    .split(/[,;.]|\b(?:y|e|ni)\b/)
    .map((part) => {
      const wish = toEnglish(part, (word) => readToldMeal(word, 'es').share > 0);
      const food = WITHOUT.exec(wish)?.[1];
      if (food) return `without ${(toEnglishFood(food) ?? food).toLowerCase()}`;
      return wish.replace(/^more (?:quick|easy)$/, 'quicker');
    })
    .filter(Boolean)
    .join(', ');
