import { clamp } from '../utils/clamp.ts';

interface Consumed {
  kcal?: number | null;
  proteinG?: number | null;
  carbG?: number | null;
  fatG?: number | null;
}

type Targets = Omit<Consumed, 'kcal'> & { dailyKcal?: number | null };

const WEIGHTS = [
  ['kcal', 'dailyKcal', 1.5],
  ['proteinG', 'proteinG', 1],
  ['carbG', 'carbG', 1],
  ['fatG', 'fatG', 1],
] as const;

/** Close enough to count as met. */
const LOW = 0.92;
const HIGH = 1.08;
/** So far above, nothing is left of the score. */
const TOO_MUCH = 1.5;

/** How close a day came to its targets, from 0 to 100. Null without any target. */
export function computeNutritionAdherenceScore(consumed: Consumed, targets: Targets): number | null {
  let [sum, weights] = [0, 0];
  for (const [eaten, wanted, weight] of WEIGHTS) {
    const target = Number(targets[wanted] ?? 0);
    if (!(target > 0)) continue;
    sum += weight * scoreOf(Number(consumed[eaten] ?? 0) / target);
    weights += weight;
  }
  return weights > 0 ? clamp(Math.round((100 * sum) / weights), 0, 100) : null;
}

function scoreOf(ratio: number): number {
  if (ratio < LOW) return ratio / LOW;
  return ratio <= HIGH ? 1 : Math.max(0, 1 - (ratio - HIGH) / (TOO_MUCH - HIGH));
}
