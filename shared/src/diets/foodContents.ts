import { big9AllergenEnum } from '@corvanta/shared/src/api/valueSets/big9AllergenEnum.generated';
import { DISH_WORDS } from './dishContents.table.ts';
import { CONTENT_WORDS, type FoodContent, MISLEADING } from './foodContents.table.ts';
import { SPANISH_MISLEADING, SPANISH_WORDS } from './spanishContents.table.ts';

const wholeWords = (words: readonly string[], flags = 'i') =>
  new RegExp(`\\b(?:${words.join('|')})\\b`, flags);

const misleading = Object.entries({ ...SPANISH_MISLEADING, ...MISLEADING }).map(([words, meant]) => ({
  pattern: wholeWords([words], 'gi'),
  meant,
}));
const contents = Object.entries(CONTENT_WORDS) as [FoodContent, readonly string[]][];
const patterns = contents.map(([content, words]) => ({
  content,
  pattern: wholeWords([...words, ...(SPANISH_WORDS[content] ?? [])]),
}));
const dishPatterns = contents.flatMap(([content]) => {
  const words = DISH_WORDS[content];
  return words ? { content, pattern: wholeWords(words) } : [];
});

const plain = (name: string) => (/^[ -~]*$/.test(name) ? name : name.normalize('NFD').replace(/\p{M}/gu, ''));

const ALLERGENS = Object.values(big9AllergenEnum);

/** What foods contain that some people don't eat, as far as their names tell. */
export const contentsOf = (names: readonly string[]): Set<FoodContent> => readContents(names, patterns);

/** The same for a dish of which only the name is known: then it has what such dishes usually have. */
export const contentsOfDish = (name: string): Set<FoodContent> =>
  readContents([name], [...patterns, ...dishPatterns]);

function readContents(names: readonly string[], words: typeof patterns): Set<FoodContent> {
  const found = new Set<FoodContent>();
  for (const name of names) {
    const read = misleading.reduce((text, { pattern, meant }) => text.replace(pattern, meant), plain(name));
    for (const { content, pattern } of words) if (pattern.test(read)) found.add(content);
  }
  if (found.has('WHEAT')) found.add('GLUTEN').add('GRAIN');
  if (found.has('GLUTEN')) found.add('GRAIN');
  if (found.has('SOY') || found.has('PEANUTS')) found.add('LEGUME');
  return found;
}

export const allergensAmong = (found: ReadonlySet<FoodContent>) =>
  ALLERGENS.filter((allergen) => found.has(allergen));
