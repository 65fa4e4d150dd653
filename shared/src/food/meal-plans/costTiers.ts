/*
 * Turns an unchecked cost value into a tier, a band and a label. mealPlanCostLabel asks
 * mealPlanCostBand, which asks normalizeMealPlanCostTier, so a value that is no tier becomes null,
 * then no band, then "Cost not set".
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';

export const MEAL_PLAN_COST_TIERS = [1, 2, 3] as const;

export type MealPlanCostTier = (typeof MEAL_PLAN_COST_TIERS)[number];

export interface MealPlanCostBand {
  tier: MealPlanCostTier;
  glyphs: string;
  label: Phrase;
  estimate: Phrase;
}

/**
 * Needs a band for each tier, or a valid tier would be labelled as not set.
 */
export const MEAL_PLAN_COST_BANDS: readonly MealPlanCostBand[] = [
  { tier: 1, glyphs: '$', label: phrase('Budget'), estimate: phrase('Under $8 a day') },
  { tier: 2, glyphs: '$$', label: phrase('Mid-range'), estimate: phrase('$8 to $15 a day') },
  { tier: 3, glyphs: '$$$', label: phrase('Premium'), estimate: phrase('Over $15 a day') },
];

export const MEAL_PLAN_COST_BASIS = phrase('Estimated ingredient cost per person, per day.');

export const isMealPlanCostTier = (value: unknown): value is MealPlanCostTier =>
  MEAL_PLAN_COST_TIERS.some((tier) => tier === value);

export function normalizeMealPlanCostTier(value: unknown): MealPlanCostTier | null {
  // Rounding comes first: 2.4 gives tier 2, while 0.4 becomes 0 and 3.5 becomes 4, which both end
  // as null. A string such as "2" is not converted.
  const tier = typeof value === 'number' ? Math.round(value) : null;
  return isMealPlanCostTier(tier) ? tier : null;
}

export function mealPlanCostBand(value: unknown): MealPlanCostBand | null {
  const tier = normalizeMealPlanCostTier(value);
  return MEAL_PLAN_COST_BANDS.find((band) => band.tier === tier) ?? null;
}

/** "$ Budget, Under $8 a day" */
export function mealPlanCostLabel(value: unknown): Phrase {
  const band = mealPlanCostBand(value);
  if (!band) return phrase('Cost not set');
  const { glyphs, label, estimate } = band;
  return phrase('{glyphs} {label}, {estimate}', { glyphs, label, estimate });
}
