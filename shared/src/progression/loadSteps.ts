import { roundTo } from '../units/numberText.ts';
import type { ProgressionContext } from './ProgressionContext.ts';
import { SAME_KG } from './performanceModel.ts';

/** The weights that are possible for an exercise, as far as that is known. */
export type LoadSteps = Pick<ProgressionContext, 'incrementKg' | 'availableLoadsKg'>;

export const DEFAULT_INCREMENT_KG = 2.5;

const stepOf = ({ incrementKg }: LoadSteps) =>
  incrementKg && incrementKg > 0 ? incrementKg : DEFAULT_INCREMENT_KG;

/** The heaviest possible weight up to the wanted one, or 0 if there is none. */
export function loadAtMost(wantedKg: number, steps: LoadSteps): number {
  if (steps.availableLoadsKg) return steps.availableLoadsKg.findLast((one) => one <= wantedKg + SAME_KG) ?? 0;
  const step = stepOf(steps);
  return roundTo(Math.floor((wantedKg + SAME_KG) / step) * step, 6);
}

/** The next heavier weight, or the same one if there is none. */
export function loadAbove(loadKg: number, steps: LoadSteps): number {
  if (steps.availableLoadsKg) return steps.availableLoadsKg.find((one) => one > loadKg + SAME_KG) ?? loadKg;
  return roundTo(loadKg + stepOf(steps), 6);
}

/** A share of a maximum as it can be loaded. Programs expect the nearest weight: rounding down would lose a step each week. */
export const nearestLoad = (wantedKg: number, steps: LoadSteps): number =>
  loadAtMost(wantedKg + (loadAbove(wantedKg, steps) - wantedKg) / 2, steps);
