import { big9AllergenEnum } from '@corvanta/shared/src/api/valueSets/big9AllergenEnum.generated';
import { DISH_WORDS } from './dishContents.table.ts';
import { CONTENT_WORDS, type FoodContent, MISLEADING } from './foodContents.table.ts';
import { SPANISH_DISH_WORDS, SPANISH_MISLEADING, SPANISH_WORDS } from './spanishContents.table.ts';

const wholeWords = (words: readonly string[], flags = 'i') =>
  new RegExp(`\\b(?:${words.join('|')})(?:e?s)?\\b`, flags);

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
  const words = [...(DISH_WORDS[content] ?? []), ...(SPANISH_DISH_WORDS[content] ?? [])];
  return words.length > 0 ? { content, pattern: wholeWords(words) } : [];
});

const MEATS = ['RED_MEAT', 'POULTRY', 'FISH', 'SHELLFISH'] as const;

/** What a name says that the food is made without, whatever such foods usually have. Milk without lactose is milk. */
const FREE_OF: readonly (readonly [words: RegExp, contents: readonly FoodContent[]])[] = [
  [/\b(?:gluten[ -]free|sin gluten)\b/i, ['WHEAT', 'GLUTEN']],
  [/\b(?:(?:dairy|milk)[ -]free|sin (?:lacteos|leche))\b/i, ['MILK']],
  [/\b(?:egg[ -]free|eggless|sin huevos?)\b/i, ['EGGS']],
  [/\b(?:nut[ -]free|sin frutos secos)\b/i, ['TREE_NUTS', 'PEANUTS']],
  [/\b(?:soy[ -]free|sin (?:soya|soja))\b/i, ['SOY']],
  [/^(?:vegan|plant-based)\b/i, [...MEATS, 'MILK', 'EGGS', 'HONEY']],
  [/^(?:vegetarian|meatless)\b/i, MEATS],
];
/** The rest of the name tells what it is: a vegetarian lasagna has milk and wheat. */
const DIET = /^(?:vegan|plant-based|vegetarian|meatless) /i;
/** What stands from there on is read as if the name began with it: a bar with vegan peanut butter has peanuts. */
const LATER_DIET = /(?<=\s)(?:vegan|plant-based|vegetarian|meatless) .+/i;

const plain = (name: string) => (/^[ -~]*$/.test(name) ? name : name.normalize('NFD').replace(/\p{M}/gu, ''));

const ALLERGENS = Object.values(big9AllergenEnum);

const usualPatterns = [...patterns, ...dishPatterns];

/**
 * What foods contain that some people don't eat, as far as their names tell. Nobody tells what is in an ingredient, so that
 * a brownie has what brownies usually have.
 */
export const contentsOf = (names: readonly string[]): Set<FoodContent> => contentsOfDish('', names);

/** The same for a dish, which has what such dishes usually have only where its ingredients aren't told. */
export function contentsOfDish(name: string, madeOf: readonly string[] = []): Set<FoodContent> {
  const found = new Set([
    ...readName(plain(name), madeOf.length > 0 ? patterns : usualPatterns),
    ...madeOf.flatMap((one) => readName(plain(one), usualPatterns)),
  ]);
  if (found.has('WHEAT')) found.add('GLUTEN').add('GRAIN');
  if (found.has('GLUTEN')) found.add('GRAIN');
  if (found.has('SOY') || found.has('PEANUTS')) found.add('LEGUME');
  return found;
}

function readName(name: string, words: typeof patterns): FoodContent[] {
  const text = misleading.reduce(
    (read, { pattern, meant }) => read.replace(pattern, meant),
    name.replace(DIET, ''),
  );
  const usual = words.filter(({ pattern }) => pattern.test(text)).map(({ content }) => content);
  const without = new Set(FREE_OF.flatMap(([claim, contents]) => (claim.test(name) ? contents : [])));
  const [rest] = LATER_DIET.exec(name) ?? [];
  const found = usual.filter((content) => !without.has(content));
  if (usual.includes('WHEAT') || usual.includes('GLUTEN')) found.push('GRAIN');
  // What stands in for meat, milk and eggs is mostly made of it.
  const isStandIn = DIET.test(name) && (usual.length === 0 || found.length < usual.length);
  return [...found, ...(isStandIn ? (['SOY'] as const) : []), ...(rest ? readName(rest, words) : [])];
}

export const allergensAmong = (found: ReadonlySet<FoodContent>) =>
  ALLERGENS.filter((allergen) => found.has(allergen));
