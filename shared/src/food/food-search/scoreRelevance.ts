/*
 * Gives a food one number for how well it answers a query, a higher one being better. Query, name
 * and brand are stemmed first; the name match and the covered words give a base, which bonuses and
 * deductions then move. A blank query gives 0, and a food without a name gives -1000.
 */
import type { FoundFood } from '../nutrition/FoundFood.ts';
import { headNoun, stem, wordsOf } from '../../text/foodWords.ts';

const PRESERVED = ['dried', 'powder', 'powdered', 'dehydrated', 'concentrate', 'concentrated'];

/** After the names of foods that weigh something else uncooked. Nobody types it. */
export const COOKED_MARK = ', cooked';

/** How well a food answers what was typed. Above all, people who type "banana" want the fruit and no brand. */
export function scoreRelevance(query: string, food: FoundFood): number {
  const asked = stem(query);
  if (!asked) return 0;
  const title = food.name?.trim().replace(COOKED_MARK, '') ?? '';
  if (!title) return -1000;

  const [name, brand] = [stem(title), stem(food.brand)];
  const askedWords = wordsOf(asked);
  const nameWords = wordsOf(name);
  const foodWords = new Set([...nameWords, ...wordsOf(brand)]);
  const covered = askedWords.filter((word) => foodWords.has(word)).length;
  const isCovered = covered === askedWords.length;
  const noun = headNoun(title);
  const isThing = askedWords.length === 1 && noun === asked;
  // The spaces on both sides let only whole words match, so "apple" is found in "green apple" but
  // not in "pineapple".
  const isPhrase = ` ${name} `.includes(` ${asked} `);

  let score = Math.max(matchOfName(name, asked, isThing, isPhrase), isCovered ? 38 : 8 * covered);
  if (brand && (brand.includes(asked) || asked.includes(brand))) score += 40;
  if (askedWords.length > 1 && noun === askedWords.at(-1)) score += 12;
  if (!food.brand) {
    // This outweighs everything else: an unbranded food that covers the query gets at least 38 +
    // 514 - 25 - 10 = 517, while a branded one reaches at most 182.
    score += isCovered ? 514 : 14;
    if (nameWords.length <= 4 && (isPhrase || isCovered || isThing)) score += 14;
  }
  if (food.isVerified) score += 18;
  if (hasEnergy(food)) score += 5;
  if (isKnown(food.proteinPer100g) && isKnown(food.carbPer100g) && isKnown(food.fatPer100g)) score += 4;
  if (nameWords.includes('whole')) score += 3;
  const isPreserved = (words: string[]) => words.some((word) => PRESERVED.includes(word));
  if (isPreserved(nameWords) && !isPreserved(askedWords)) score -= 25;
  // Of two foods that are otherwise equal, the shorter title wins, up to 100 characters.
  return score - Math.min(title.length / 10, 10);
}

/**
 * The first check that holds decides, so the exact name has to come before the looser matches.
 */
function matchOfName(name: string, asked: string, isThing: boolean, isPhrase: boolean) {
  if (name === asked) return 100;
  if (isThing) return 72;
  if (name.startsWith(`${asked} `)) return 50;
  if (isPhrase) return 42;
  return name.includes(asked) ? 20 : 0;
}

/**
 * Zero is a known amount.
 */
const isKnown = (amount: number | null | undefined) => typeof amount === 'number';

export const hasEnergy = ({ kcalPer100g, kcalPerServing }: FoundFood) =>
  isKnown(kcalPer100g) || isKnown(kcalPerServing);
