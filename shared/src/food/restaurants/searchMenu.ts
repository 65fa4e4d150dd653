import { tokenize } from '../../text/tokenize.ts';
import { menuConstraintSearchText, namedMenuConstraints } from '../food-engine/menuConstraints.ts';

/** The dishes that a text finds while it is typed: "beef burr" finds the steak burrito. */
export function searchMenu<Dish extends { name: string }>(dishes: readonly Dish[], text: string): Dish[] {
  const asked = wordsOf(text);
  return dishes.filter(({ name }) => {
    const words = wordsOf(name);
    return asked.every((word) => words.some((one) => one.startsWith(word)));
  });
}

/** In the words that stand for all others, such as "pork" for carnitas. */
const wordsOf = (text: string) =>
  tokenize(menuConstraintSearchText(text, namedMenuConstraints(text))).map(({ key }) => key);
