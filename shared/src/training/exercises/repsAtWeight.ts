import { roundTo } from '../../units/numberText.ts';

/** The most repetitions done with a load or a heavier one. */
export interface RepsAtWeight {
  /** Kilograms, to the hundredth. */
  weight: number;
  reps: number;
}

/** Past this many, more repetitions are endurance and no news. */
export const REPS_AT_WEIGHT_MAX_REPS = 30;

const MIN_REPS = 1;

/**
 * The table with one more performance. A higher weight always has fewer repetitions, because entries that another
 * one beats are removed.
 */
export function addRepsAtWeight(table: RepsAtWeight[], entry: RepsAtWeight): RepsAtWeight[] {
  if (!Number.isFinite(entry.weight) || entry.weight <= 0) return table;
  if (!Number.isFinite(entry.reps) || entry.reps < MIN_REPS) return table;
  const weight = roundTo(entry.weight, 2);
  const reps = Math.min(Math.round(entry.reps), REPS_AT_WEIGHT_MAX_REPS);
  if ((bestRepsAtOrAbove(table, weight) ?? 0) >= reps) return table;
  const unbeaten = table.filter((held) => held.weight > weight || held.reps > reps);
  return [...unbeaten, { weight, reps }].sort((a, b) => a.weight - b.weight);
}

export function bestRepsAtOrAbove(
  table: readonly RepsAtWeight[] | null | undefined,
  weight: number,
): number | null {
  const least = roundTo(weight, 2);
  const reps = (table ?? []).filter((entry) => entry.weight >= least).map((entry) => entry.reps);
  return reps.length > 0 ? Math.max(...reps) : null;
}
