import { roundTo } from '../units/numberText.ts';
import type { ProgressionContext } from './ProgressionContext.ts';
import { SAME_KG } from './performanceModel.ts';

/** The loads that an exercise can be done with, as far as anybody knows. */
export type LoadSteps = Pick<ProgressionContext, 'incrementKg' | 'availableLoadsKg'>;

export const DEFAULT_INCREMENT_KG = 2.5;

const stepOf = ({ incrementKg }: LoadSteps) =>
  incrementKg && incrementKg > 0 ? incrementKg : DEFAULT_INCREMENT_KG;

/** The heaviest existing load that isn't above the wanted one; 0 when even the lightest is. */
export function loadAtMost(wantedKg: number, steps: LoadSteps): number {
  if (steps.availableLoadsKg) return steps.availableLoadsKg.findLast((one) => one <= wantedKg + SAME_KG) ?? 0;
  const step = stepOf(steps);
  return roundTo(Math.floor((wantedKg + SAME_KG) / step) * step, 6);
}

/** The next load up; the same one where there is nothing heavier. */
export function loadAbove(loadKg: number, steps: LoadSteps): number {
  if (steps.availableLoadsKg) return steps.availableLoadsKg.find((one) => one > loadKg + SAME_KG) ?? loadKg;
  return roundTo(loadKg + stepOf(steps), 6);
}
