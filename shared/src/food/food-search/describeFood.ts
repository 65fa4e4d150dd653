import { type Phrase, phrase } from '../../localization/phrase.ts';
import { defaultServing } from '../nutrition/defaultServing.ts';
import type { FoundFood } from '../nutrition/FoundFood.ts';
import { amountPhrase } from '../nutrition/amountPhrase.ts';
import { roundTo } from '../../units/numberText.ts';
import { normalizeText } from '../../text/foodWords.ts';

/** What a row of the food search shows. */
export interface FoodMeta {
  /** Foods with the same key are the same food. */
  key: string;
  relevance: number;
  /** It has no brand. */
  isGeneric: boolean;
  verified: boolean;
  /** A whole number. */
  kcal: number | null;
  kcalBasis: '100g' | 'serving' | null;
  /** Protein, carbohydrate and fat of the shown serving, in grams. */
  macros: { p: number | null; c: number | null; f: number | null };
  servingGrams: number | null;
  /** The serving is a guess, and not the plain 100 g. */
  servingEstimated: boolean;
  servingText: Phrase | null;
  sourceLabel: Phrase | null;
  useImage: boolean;
}

export function describeFood(food: FoundFood, relevance: number): FoodMeta {
  const { grams, label, estimated } = defaultServing(food);
  const isPlain = estimated && grams === 100;
  const kcal = energyOf(food, grams, estimated);
  const hasKcal = kcal !== null;
  return {
    key: keyOf(food),
    relevance,
    isGeneric: !food.brand,
    verified: Boolean(food.isVerified),
    kcal,
    kcalBasis: hasKcal ? (isPlain ? '100g' : 'serving') : null,
    macros: macrosOf(food, grams),
    servingGrams: hasKcal ? grams : null,
    servingEstimated: estimated && !isPlain,
    servingText: hasKcal ? toServingText(label, estimated, isPlain) : null,
    sourceLabel: food.isCustom ? phrase('Custom', 'food') : food.isVerified ? phrase('Verified') : null,
    useImage: Boolean(food.brand && food.imageUrl),
  };
}

const keyOf = ({ gtin, foodItemId, offFoodId, customFoodId, name, brand }: FoundFood) =>
  gtin || foodItemId || offFoodId || customFoodId || `${normalizeText(name)}|${normalizeText(brand)}`;

function energyOf({ kcalPer100g, kcalPerServing }: FoundFood, grams: number, estimated: boolean) {
  const ofWeight = typeof kcalPer100g === 'number' ? (kcalPer100g * grams) / 100 : null;
  const kcal = estimated ? (ofWeight ?? kcalPerServing) : (kcalPerServing ?? ofWeight);
  return typeof kcal === 'number' ? Math.round(kcal) : null;
}

function macrosOf({ proteinPer100g, carbPer100g, fatPer100g }: FoundFood, grams: number) {
  const isUnknown = [proteinPer100g, carbPer100g, fatPer100g].every((amount) => typeof amount !== 'number');
  if (isUnknown) return { p: null, c: null, f: null };
  const scale = (per100g: number | null | undefined) => roundTo(((per100g ?? 0) * grams) / 100, 1);
  return { p: scale(proteinPer100g), c: scale(carbPer100g), f: scale(fatPer100g) };
}

function toServingText(label: string, estimated: boolean, isPlain: boolean): Phrase {
  if (isPlain) return phrase('per 100 g');
  return estimated ? phrase('~ {serving}', { serving: label }) : amountPhrase(compactServingLabel(label));
}

const LONG_LABEL = 18;
const SEPARATORS = [' - ', ' – ', ' — ', '; ', ' (', ', ', ' or '];

/** "1 container (170 g) plain" is "1 container" on a row. */
export function compactServingLabel(label: string): string {
  const text = label.trim().replace(/\s+/g, ' ');
  if (text.length <= LONG_LABEL) return text;
  const cuts = SEPARATORS.map((separator) => text.indexOf(separator, 3)).filter((at) => at >= 0);
  return text.slice(0, Math.min(...cuts, text.length)).trim();
}
