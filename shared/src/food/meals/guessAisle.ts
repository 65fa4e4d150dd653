import type { ShoppingAisleEnum } from '../../api/valueSets/shoppingAisleEnum.generated.ts';
import { foodNameKey } from './foodNameKey.ts';
import { AISLE_WORDS } from './foodNames.table.ts';

const AISLES = new Map(
  Object.entries(AISLE_WORDS).flatMap(([aisle, names]) =>
    names.split(',').map((name) => [foodNameKey(name), aisle as ShoppingAisleEnum] as const),
  ),
);
const MOST_WORDS = Math.max(...Array.from(AISLES.keys(), (key) => key.split(' ').length));

/** The aisle of a food that came without one. */
export function guessAisle(name: string): ShoppingAisleEnum {
  const words = foodNameKey(name).split(' ');
  if (words.includes('frozen')) return 'FROZEN';
  for (let length = Math.min(MOST_WORDS, words.length); length > 0; length--) {
    // English says last what a thing is: chicken stock is stock.
    for (let start = words.length - length; start >= 0; start--) {
      const aisle = AISLES.get(words.slice(start, start + length).join(' '));
      if (aisle) return aisle;
    }
  }
  return 'OTHER';
}

/** What a text names of what a shop sells to eat, as keys: "chicken curry with rice" has chicken, curry and rice. */
export function foodKeysIn(text: string): string[] {
  const words = foodNameKey(text).split(' ');
  const found: string[] = [];
  for (let start = 0; start < words.length; start++) {
    for (let length = Math.min(MOST_WORDS, words.length - start); length > 0; length--) {
      const key = words.slice(start, start + length).join(' ');
      if ((AISLES.get(key) ?? 'HOUSEHOLD') === 'HOUSEHOLD') continue;
      if (!found.includes(key)) found.push(key);
      start += length - 1;
      break;
    }
  }
  return found;
}
