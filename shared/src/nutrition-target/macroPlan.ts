import { type Phrase, phrase } from '../localization/phrase.ts';
import type { GoalType } from '../nutrition/GoalType.ts';
import { kcalPerDayOfRate, type Sex } from './energyNeeds.ts';

/** Kilocalories of a gram, by the Atwater general factors. */
export const ATWATER = { protein: 4, carb: 4, fat: 9 };

/** Energy and grams a day, in whole numbers. */
export interface MacroPlan {
  kcal: number;
  proteinG: number;
  carbG: number;
  fatG: number;
}

export type MacroPreset = 'balanced' | 'highProtein' | 'lowCarb' | 'keto' | 'mediterranean';

export const MACRO_PRESETS = [
  { key: 'balanced', label: phrase('Balanced') },
  { key: 'highProtein', label: phrase('High protein') },
  { key: 'lowCarb', label: phrase('Low carb') },
  { key: 'keto', label: phrase('Keto') },
  { key: 'mediterranean', label: phrase('Mediterranean') },
] as const satisfies readonly { key: MacroPreset; label: Phrase }[];

/** Grams per kilogram of body weight. Eating less takes more protein to keep the muscles. */
const PROTEIN_PER_KG = { LOSE: 2, GAIN: 1.8, MAINTAIN: 1.6 };
export const defaultProteinPerKg = (goal: GoalType) => PROTEIN_PER_KG[goal];
export const defaultFatPerKg = () => 0.8;

const HIGH_PROTEIN_PER_KG = 2.2;
/** The least share of the energy that comes from fat. */
const FAT_SHARE = 0.2;
const MEDITERRANEAN_FAT_SHARE = 0.35;
const KETO_CARB_G = 30;
/** The largest share of the energy that comes from carbohydrate. */
const LOW_CARB_SHARE = 0.25;
/** Nobody is advised to eat less. */
export const LEAST_KCAL = { female: 1200, male: 1500 };

interface Split {
  weightKg: number;
  proteinPerKg: number;
  fatPerKg: number;
  preset?: MacroPreset | undefined;
}

interface Pace extends Split {
  tdee: number;
  sex?: Sex | null | undefined;
  goal: GoalType;
  /** Its sign doesn't count, since the goal gives the direction. */
  ratePctPerWeek: number;
}

const DIRECTIONS = { LOSE: -1, GAIN: 1, MAINTAIN: 0 };

/** What to eat a day so that the weight changes at a pace. */
export function planFromRate({ tdee, sex, goal, ratePctPerWeek, ...split }: Pace): MacroPlan {
  const change = DIRECTIONS[goal] * kcalPerDayOfRate(ratePctPerWeek, split.weightKg);
  const kcal = Math.max(Math.round(tdee + change), LEAST_KCAL[sex ?? 'male']);
  return planForCalories({ ...split, kcal });
}

/** Splits a day's energy. The plan may lie above it when protein and fat alone do. */
export function planForCalories({
  kcal,
  weightKg,
  proteinPerKg,
  fatPerKg,
  preset = 'balanced',
}: Split & { kcal: number }): MacroPlan {
  const leastProtein = preset === 'highProtein' ? HIGH_PROTEIN_PER_KG : 0;
  const proteinG = Math.round(Math.max(proteinPerKg, leastProtein) * weightKg);
  const fatShare = preset === 'mediterranean' ? MEDITERRANEAN_FAT_SHARE : FAT_SHARE;
  const fatG = Math.round(Math.max(fatPerKg * weightKg, (kcal * fatShare) / ATWATER.fat));
  const left = kcal - proteinG * ATWATER.protein;
  const carbG = Math.max(0, Math.round((left - fatG * ATWATER.fat) / ATWATER.carb));
  const cap = carbCapOf(preset, kcal);
  if (carbG <= cap) return withKcal({ proteinG, carbG, fatG });
  // Fat takes over the energy that carbohydrate gives up.
  return withKcal({ proteinG, carbG: cap, fatG: Math.round((left - cap * ATWATER.carb) / ATWATER.fat) });
}

function carbCapOf(preset: MacroPreset, kcal: number): number {
  if (preset === 'keto') return KETO_CARB_G;
  return preset === 'lowCarb' ? Math.round((kcal * LOW_CARB_SHARE) / ATWATER.carb) : Infinity;
}

type Grams = Omit<MacroPlan, 'kcal'>;

export const kcalOf = ({ proteinG, carbG, fatG }: Grams) =>
  proteinG * ATWATER.protein + carbG * ATWATER.carb + fatG * ATWATER.fat;

export const withKcal = (grams: Grams): MacroPlan => ({ ...grams, kcal: Math.round(kcalOf(grams)) });
