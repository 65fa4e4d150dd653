import { ON_TARGET } from './dayPillVerdict.ts';
import { type DayTotal, isCompleteDay } from './dayTotals.ts';
import { sumOf } from './energyBalance.ts';

/** How many days lay below, on and above the target. */
export interface TargetAdherence {
  under: number;
  onTarget: number;
  over: number;
  countedDays: number;
}

export function targetAdherence(days: readonly DayTotal[], targetKcal: number): TargetAdherence {
  const counted = targetKcal > 0 ? days.filter((day) => isCompleteDay(day, targetKcal)) : [];
  const over = counted.filter(({ kcal }) => kcal / targetKcal > ON_TARGET.most).length;
  const under = counted.filter(({ kcal }) => kcal / targetKcal < ON_TARGET.least).length;
  return { under, onTarget: counted.length - under - over, over, countedDays: counted.length };
}

export interface MacroAverages {
  countedDays: number;
  kcal: number;
  proteinG: number;
  carbG: number;
  fatG: number;
  fiberG: number;
  /** Days with enough protein, or null without a goal for it. */
  proteinHitDays: number | null;
}

/** An average day. */
export function macroAverages(
  days: readonly DayTotal[],
  targetKcal: number,
  proteinTargetG?: number | null,
): MacroAverages | null {
  const counted = days.filter((day) => isCompleteDay(day, targetKcal));
  if (counted.length === 0) return null;
  const mean = (field: 'kcal' | 'proteinG' | 'carbG' | 'fatG' | 'fiberG') =>
    sumOf(counted, (day) => day[field]) / counted.length;
  const enough = (proteinTargetG ?? 0) * ON_TARGET.least;
  return {
    countedDays: counted.length,
    kcal: mean('kcal'),
    proteinG: mean('proteinG'),
    carbG: mean('carbG'),
    fatG: mean('fatG'),
    fiberG: mean('fiberG'),
    proteinHitDays: enough > 0 ? counted.filter(({ proteinG }) => proteinG >= enough).length : null,
  };
}
