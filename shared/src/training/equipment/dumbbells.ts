/*
 * Fits a load in kilograms to a dumbbell of the person's system. Both ladders hold kilograms.
 * Snapping searches the metric ladder but counts whole 5 lb steps for imperial, so the two
 * branches round differently.
 */
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { roundTo } from '../../units/numberText.ts';
import { convertGymLbsToKg, convertKgToGymLbs } from '../../units/pounds.ts';
import { range } from '../../utils/range.ts';

/** What stands on a gym's rack, in kilograms. */
export const METRIC_DUMBBELL_LADDER_KG: readonly number[] = [
  ...new Set([...range(1, 10, 1), ...range(2.5, 97.5, 2.5)]),
].sort((a, b) => a - b);

const STEP_LB = 5;
const poundsToKg = (pounds: number) => roundTo(convertGymLbsToKg(pounds), 5);
const IMPERIAL_LADDER_KG: readonly number[] = range(STEP_LB, 200, STEP_LB).map(poundsToKg);

/**
 * A fresh array each time, so a caller that changes it leaves the shared ladder alone.
 */
export const standardDumbbellLoadsKg = (system: MeasurementSystem): number[] => [
  ...(system === 'imperial' ? IMPERIAL_LADDER_KG : METRIC_DUMBBELL_LADDER_KG),
];

/** Loads come out of divisions: 20 kg may read 19.999999999. */
const SAME_KG = 1e-9;

/** The dumbbell for a weight, or null if even the lightest is too heavy. */
export function snapToStandardDumbbellWeight(
  loadKg: number,
  system: MeasurementSystem,
  mode: 'nearest' | 'atOrBelow',
): number | null {
  if (system === 'imperial') {
    const steps = convertKgToGymLbs(loadKg) / STEP_LB;
    // The slack counts in steps here: 3.9999999999 still floors to 4, not 3.
    const whole = mode === 'nearest' ? Math.round(steps) : Math.floor(steps + SAME_KG);
    return whole > 0 ? poundsToKg(whole * STEP_LB) : null;
  }
  if (mode === 'atOrBelow') {
    return METRIC_DUMBBELL_LADDER_KG.findLast((one) => one <= loadKg + SAME_KG) ?? null;
  }
  const [lightest = 1] = METRIC_DUMBBELL_LADDER_KG;
  // 0.4 kg gives null, while 0.5 kg still gets the 1 kg dumbbell.
  if (loadKg < lightest / 2) return null;
  const distance = (one: number) => Math.abs(one - loadKg);
  // On a tie the lighter one stays: 11.25 kg gives 10, not 12.5.
  return METRIC_DUMBBELL_LADDER_KG.reduce((best, one) =>
    distance(one) < distance(best) - SAME_KG ? one : best,
  );
}
