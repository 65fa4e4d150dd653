import { type Phrase, phrase } from '../../localization/phrase.ts';
import { ATWATER } from '../nutrition-target/macroPlan.ts';
import { DEFAULT_MACRO_TARGETS } from '../nutrition-target/resolveTargets.ts';
import type { NutritionTarget } from '../nutrition/NutritionTarget.ts';
import { clamp } from '../../utils/clamp.ts';
import { distribute } from './distribute.ts';
import type { PlanTargets } from './MealPlanDocument.ts';

/** Whole percentages of the energy that add up to 100. */
export interface MacroSplit {
  proteinPct: number;
  carbPct: number;
  fatPct: number;
}

interface MacroSplitPreset {
  key: string;
  label: Phrase;
  detail: Phrase;
  split: MacroSplit;
}

const toSplit = ([proteinPct = 0, carbPct = 0, fatPct = 0]: readonly number[]): MacroSplit => ({
  proteinPct,
  carbPct,
  fatPct,
});

export const MACRO_SPLIT_PRESETS: readonly MacroSplitPreset[] = [
  {
    key: 'default',
    label: phrase('Balanced'),
    detail: phrase('A solid everyday split'),
    split: toSplit([30, 40, 30]),
  },
  {
    key: 'high-protein',
    label: phrase('High protein'),
    detail: phrase('Building or holding muscle'),
    split: toSplit([40, 30, 30]),
  },
  {
    key: 'lower-carb',
    label: phrase('Lower carb'),
    detail: phrase('Fewer carbs, more fat'),
    split: toSplit([35, 20, 45]),
  },
  { key: 'keto', label: phrase('Keto'), detail: phrase('Very low carb'), split: toSplit([25, 5, 70]) },
  {
    key: 'endurance',
    label: phrase('Endurance'),
    detail: phrase('Fuelling long sessions'),
    split: toSplit([20, 55, 25]),
  },
];

const FALLBACK = toSplit([30, 40, 30]);
const LOW_FAT_PCT = 15;
const LOW_PROTEIN_PCT = 10;

interface Grams {
  proteinG?: number | null;
  carbG?: number | null;
  fatG?: number | null;
}

const partsOf = ({ proteinPct, carbPct, fatPct }: Partial<MacroSplit>) =>
  [proteinPct, carbPct, fatPct].map((part) => clamp(toWhole(part), 0, 100));

/** Whole percents or steps of them; 0 for what is none. */
export const toWhole = (value: number | undefined) =>
  value !== undefined && Number.isFinite(value) ? Math.round(value) : 0;

export function normalizeSplit(split: Partial<MacroSplit>): MacroSplit {
  const parts = partsOf(split);
  const sum = parts.reduce((all, part) => all + part, 0);
  if (sum === 0) return FALLBACK;
  return toSplit(sum === 100 ? parts : distribute(parts, 100));
}

const kcalOf = ({ proteinG, carbG, fatG }: Grams) => [
  (proteinG || 0) * ATWATER.protein,
  (carbG || 0) * ATWATER.carb,
  (fatG || 0) * ATWATER.fat,
];

export const macroKcal = (grams: Grams) => kcalOf(grams).reduce((sum, kcal) => sum + kcal, 0);

export const macroSplitOf = (grams: Grams): MacroSplit =>
  macroKcal(grams) > 0 ? toSplit(distribute(kcalOf(grams), 100)) : FALLBACK;

export function gramsFromSplit(kcal: number, split: Partial<MacroSplit>) {
  const energy = Math.max(0, Math.round(kcal));
  const { proteinPct, carbPct, fatPct } = normalizeSplit(split);
  const grams = (percent: number, kcalPerGram: number) => Math.round((energy * percent) / 100 / kcalPerGram);
  return {
    proteinG: grams(proteinPct, ATWATER.protein),
    carbG: grams(carbPct, ATWATER.carb),
    fatG: grams(fatPct, ATWATER.fat),
  };
}

const PARTS = ['proteinPct', 'carbPct', 'fatPct'] as const;

/** The other two share what is left in proportion to what they had. */
export function setSplitPart(
  split: Partial<MacroSplit>,
  part: keyof MacroSplit,
  percent: number,
): MacroSplit {
  const before = normalizeSplit(split);
  const share = clamp(toWhole(percent), 0, 100);
  const others = PARTS.filter((one) => one !== part);
  const rest = distribute(
    others.map((one) => before[one]),
    100 - share,
  );
  const next = { ...before, [part]: share };
  for (const [place, one] of others.entries()) next[one] = rest[place] ?? 0;
  return next;
}

/** One warning at most. */
export function splitAdvice(split: Partial<MacroSplit>): Phrase | null {
  const { fatPct, proteinPct } = normalizeSplit(split);
  if (fatPct < LOW_FAT_PCT) {
    return phrase(
      'Fat at {percent}% is low. Under about {least}% makes hormones and vitamin absorption harder work.',
      { percent: fatPct, least: LOW_FAT_PCT },
    );
  }
  if (proteinPct < LOW_PROTEIN_PCT) {
    return phrase('Protein at {percent}% is low for someone tracking macros. Most goals want more.', {
      percent: proteinPct,
    });
  }
  return null;
}

export const targetsFromSplit = (
  kcal: number,
  split: Partial<MacroSplit>,
  base?: PlanTargets | null,
): PlanTargets => ({
  kcal: Math.max(0, Math.round(kcal)),
  ...gramsFromSplit(kcal, split),
  fiberG: base?.fiberG ?? null,
  nutritionTargetId: base?.nutritionTargetId ?? null,
  capturedAt: base?.capturedAt ?? null,
});

/** The person's own target as a plan keeps it, or null while they have none. */
export function targetsFromNutritionTarget(
  target: NutritionTarget | null | undefined,
  now = new Date(),
): PlanTargets | null {
  const kcal = Number(target?.dailyKcal ?? 0);
  if (!target || !Number.isFinite(kcal) || kcal <= 0) return null;
  const grams = (value: number | null | undefined) => Math.max(0, Math.round(Number(value ?? 0)) || 0);
  return {
    kcal: Math.round(kcal),
    proteinG: grams(target.proteinG),
    carbG: grams(target.carbG),
    fatG: grams(target.fatG),
    fiberG: null,
    nutritionTargetId: target.nutritionTargetId ?? null,
    capturedAt: now.toISOString(),
  };
}

/** What a plan reckons with while its person has no target. */
export const USUAL_TARGETS: PlanTargets = {
  kcal: DEFAULT_MACRO_TARGETS.kcal,
  proteinG: DEFAULT_MACRO_TARGETS.protein,
  carbG: DEFAULT_MACRO_TARGETS.carb,
  fatG: DEFAULT_MACRO_TARGETS.fat,
  fiberG: null,
  nutritionTargetId: null,
  capturedAt: null,
};

export function matchingPresetKey(split: Partial<MacroSplit>): string | null {
  const { proteinPct, carbPct, fatPct } = normalizeSplit(split);
  const isSame = (preset: MacroSplitPreset) =>
    preset.split.proteinPct === proteinPct &&
    preset.split.carbPct === carbPct &&
    preset.split.fatPct === fatPct;
  return MACRO_SPLIT_PRESETS.find(isSame)?.key ?? null;
}

export function targetsDifferFromDaily(targets?: PlanTargets | null, daily?: PlanTargets | null): boolean {
  if (!targets || !daily) return false;
  return (['kcal', 'proteinG', 'carbG', 'fatG'] as const).some(
    (key) => Math.round(targets[key]) !== Math.round(daily[key]),
  );
}
