import type { EntryMacros } from '@corvanta/shared/src/food/nutrition/diary/entryMacros';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { NUTRIENT_UNITS } from '@corvanta/shared/src/food/nutrition/nutrients';
import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { TileKey } from './tilePreferences';

export interface NutrientTileRecord {
  key: TileKey;
  label: Phrase;
  color: string;
  value: number;
  goal: number | null;
  /** Empty for energy, whose label says it all. */
  unit: string;
}

interface Nutrient {
  label: Phrase;
  color: string | null;
  amount: keyof EntryMacros;
  goal?: 'dailyKcal' | 'proteinG' | 'carbG' | 'fatG' | 'fiber';
}

/** Energy is drawn in the screen's own colour. */
const NUTRIENTS: Record<TileKey, Nutrient> = {
  kcal: { label: phrase('Cal'), color: null, amount: 'kcal', goal: 'dailyKcal' },
  protein: {
    label: phrase('Protein'),
    color: MACRO_COLORS.protein,
    amount: 'proteinG',
    goal: 'proteinG',
  },
  carb: { label: phrase('Carbs'), color: MACRO_COLORS.carbs, amount: 'carbG', goal: 'carbG' },
  fat: { label: phrase('Fat'), color: MACRO_COLORS.fat, amount: 'fatG', goal: 'fatG' },
  fiber: { label: phrase('Fiber'), color: MACRO_COLORS.fiber, amount: 'fiberG', goal: 'fiber' },
  sugar: { label: phrase('Sugar'), color: MACRO_COLORS.sugar, amount: 'sugarG' },
  satfat: { label: phrase('Sat. fat'), color: MACRO_COLORS.satfat, amount: 'saturatedFatG' },
  sodium: { label: phrase('Sodium'), color: MACRO_COLORS.sodium, amount: 'sodiumMg' },
};

export const nutrientAmount = (key: TileKey) => NUTRIENTS[key].amount;
export const nutrientLook = (key: TileKey, accent: string) => ({
  label: NUTRIENTS[key].label,
  color: NUTRIENTS[key].color ?? accent,
});

/** One nutrient of a day against its goal, or null for one that isn't known. */
export function nutrientTileFor(
  key: string,
  totals: EntryMacros,
  target: NutritionTarget | null,
  fiberTargetG: number,
  accent: string,
): NutrientTileRecord | null {
  if (!isTileKey(key)) return null;
  const { label, color, amount, goal } = NUTRIENTS[key];
  const wanted = goal === 'fiber' ? fiberTargetG : goal && target?.[goal];
  return {
    key,
    label,
    color: color ?? accent,
    value: Math.round(totals[amount]),
    goal: typeof wanted === 'number' && wanted > 0 ? Math.round(wanted) : null,
    unit: amount === 'kcal' ? '' : NUTRIENT_UNITS[amount],
  };
}

const isTileKey = (key: string): key is TileKey => Object.hasOwn(NUTRIENTS, key);
