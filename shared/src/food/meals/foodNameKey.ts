import { phraseKey } from '../../text/phraseKey.ts';
import { SAME_FOODS } from './foodNames.table.ts';

/** What is done to a food at home, or how it looks, makes it no other one to buy. */
const SAID_BESIDE = new Set(
  `fresh freshly ripe raw organic large medium small chopped diced sliced grated peeled halved cubed shredded crushed
  drained rinsed finely roughly thinly coarsely boneless skinless optional`
    .split(/\s+/)
    .map(phraseKey),
);

/** Equal for different ways to write a food: "Tomatoes, diced" and "fresh tomato". */
export function foodNameKey(name: string): string {
  const words = phraseKey(name.replace(/\([^)]*\)/g, ' ')).split(' ');
  return words.filter((word) => !SAID_BESIDE.has(word)).join(' ') || phraseKey(name);
}

/** From the keys of a food's other names to the key of the one that counts. */
export const SHOPPING_KEY_ALIASES = new Map(
  SAME_FOODS.trim()
    .split('\n')
    .flatMap((line) => {
      const [first = '', ...others] = line.split(',').map(foodNameKey);
      return others.map((other) => [other, first] as const);
    }),
);

/** Equal for all names of a food: scallions are spring onions. */
export function sameFoodKey(name: string): string {
  const key = foodNameKey(name);
  return SHOPPING_KEY_ALIASES.get(key) ?? key;
}
