import { clamp } from '../../utils/clamp.ts';
import { ATWATER, kcalOf, type MacroPlan, withKcal } from './macroPlan.ts';

export type MacroField = 'proteinG' | 'carbG' | 'fatG';

const KCAL_PER_G = { proteinG: ATWATER.protein, carbG: ATWATER.carb, fatG: ATWATER.fat };

/** Who makes room when one is changed. Protein last: it is what people plan around. */
const MAKES_ROOM: Record<MacroField, readonly MacroField[]> = {
  proteinG: ['carbG', 'fatG'],
  carbG: ['fatG', 'proteinG'],
  fatG: ['carbG', 'proteinG'],
};

/** Grams per kilogram of body weight between which people may choose. */
const LEAST_PROTEIN = 0.8;
const MOST_PROTEIN = 3;
const LEAST_FAT = 0.4;

type SplitBounds = Record<MacroField, { min: number; max: number }>;

/** How far each macro can be moved at an energy target. The plan itself always lies within. */
export function macroSplitBounds(plan: MacroPlan, weightKg: number, targetKcal: number): SplitBounds {
  const least = {
    proteinG: Math.min(plan.proteinG, Math.round(LEAST_PROTEIN * weightKg)),
    carbG: 0,
    fatG: Math.min(plan.fatG, Math.round(LEAST_FAT * weightKg)),
  };
  /** What fits into the target when the others are at their least. */
  const mostOf = (field: MacroField) => {
    const others = kcalOf({ ...least, [field]: 0 });
    return Math.max(0, Math.floor((targetKcal - others) / KCAL_PER_G[field]));
  };
  const mostProtein = Math.min(Math.round(MOST_PROTEIN * weightKg), mostOf('proteinG'));
  return {
    proteinG: { min: least.proteinG, max: Math.max(plan.proteinG, mostProtein) },
    carbG: { min: least.carbG, max: Math.max(plan.carbG, mostOf('carbG')) },
    fatG: { min: least.fatG, max: Math.max(plan.fatG, mostOf('fatG')) },
  };
}

/** Changes one macro and has the others make room, as far as they can. */
export function rebalanceMacros(
  plan: MacroPlan,
  field: MacroField,
  grams: number,
  weightKg: number,
  targetKcal: number,
): MacroPlan {
  const bounds = macroSplitBounds(plan, weightKg, targetKcal);
  const hold = (name: MacroField, wanted: number) =>
    clamp(Math.round(wanted), bounds[name].min, bounds[name].max);
  const next = { proteinG: plan.proteinG, carbG: plan.carbG, fatG: plan.fatG, [field]: hold(field, grams) };
  for (const other of MAKES_ROOM[field]) {
    const wanted = Math.round(next[other] + (targetKcal - kcalOf(next)) / KCAL_PER_G[other]);
    next[other] = hold(other, wanted);
    if (next[other] === wanted) break;
  }
  return withKcal(next);
}
