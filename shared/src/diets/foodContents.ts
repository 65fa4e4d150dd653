import { big9AllergenEnum } from '@corvanta/shared/src/api/valueSets/big9AllergenEnum.generated';
import { CONTENT_WORDS, type FoodContent, MISLEADING } from './foodContents.table.ts';

const wholeWords = (words: readonly string[], flags = 'i') =>
  new RegExp(`\\b(?:${words.join('|')})\\b`, flags);

const misleading = Object.entries(MISLEADING).map(([words, meant]) => ({
  pattern: wholeWords([words], 'gi'),
  meant,
}));
const contents = Object.entries(CONTENT_WORDS) as [FoodContent, readonly string[]][];
const patterns = contents.map(([content, words]) => ({ content, pattern: wholeWords(words) }));

const ALLERGENS = Object.values(big9AllergenEnum);

/** What foods contain that some people don't eat, as far as their names tell. */
export function contentsOf(names: readonly string[]): Set<FoodContent> {
  const found = new Set<FoodContent>();
  for (const name of names) {
    const read = misleading.reduce((text, { pattern, meant }) => text.replace(pattern, meant), name);
    for (const { content, pattern } of patterns) if (pattern.test(read)) found.add(content);
  }
  if (found.has('WHEAT')) found.add('GLUTEN').add('GRAIN');
  if (found.has('GLUTEN')) found.add('GRAIN');
  if (found.has('SOY') || found.has('PEANUTS')) found.add('LEGUME');
  return found;
}

export const allergensAmong = (found: ReadonlySet<FoodContent>) =>
  ALLERGENS.filter((allergen) => found.has(allergen));
