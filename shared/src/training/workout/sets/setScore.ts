import { BAND_INVERSION_BASE, isBandMeasurement } from '../../measurements/bands.ts';
import type { MeasurementCode } from '../../measurements/measurementData.table.ts';
import type { ExerciseSet, MeasurementValue } from '../../measurements/WorkoutDataEntry.ts';

/** These say how a set was done and don't count as results. Assistance counts reversed, because less is better. */
const NOT_SCORED: ReadonlySet<string> = new Set<MeasurementCode>([
  'REST',
  'RPE',
  'TEMPO',
  'HEART_RATE',
  'BODYWEIGHT_MINUS_ASSISTANCE',
]);

export const isScoredMeasurement = (code: string) => !NOT_SCORED.has(code);

export const isLowerBetterMeasurement = (code: string) => code === 'ASSISTED_RESISTANCE_BAND';

/** The factor with which a value enters its set's score. Without an added weight the body's own is all there is. */
export function getMeasurementScoreValue(code: string, value: MeasurementValue | undefined): number {
  const number = typeof value === 'string' ? Number.parseFloat(value) : value;
  if (typeof number !== 'number' || Number.isNaN(number)) return 1;
  if (code === 'BODYWEIGHT_PLUS_WEIGHT' && number === 0) return 1;
  return isBandMeasurement(code) ? Math.max(0, BAND_INVERSION_BASE - number) : number;
}

/** The product of the set's scored values, or the caller's fallback if it has none. */
export function calculateSetScore({ setMeasurements = [] }: ExerciseSet, withoutValues = 0): number {
  const scored = setMeasurements.filter(
    ({ measurementCode, measurementValue }) =>
      isScoredMeasurement(measurementCode) && measurementValue !== null && measurementValue !== undefined,
  );
  if (scored.length === 0) return withoutValues;
  return scored.reduce(
    (score, { measurementCode, measurementValue }) =>
      score * getMeasurementScoreValue(measurementCode, measurementValue),
    1,
  );
}

/** The highest-scoring set, the earliest of equals. */
export function getBestSet<S extends ExerciseSet>(sets: readonly S[] | null | undefined): S | null {
  let best: S | null = null;
  let bestScore = -Infinity;
  for (const set of sets ?? []) {
    const score = calculateSetScore(set);
    if (best && score <= bestScore) continue;
    best = set;
    bestScore = score;
  }
  return best;
}

/** The best of the sets that aren't marked as incomplete, or of all sets if every one is. */
export function getBestCompletedSet<S extends ExerciseSet>(sets: readonly S[] | null | undefined): S | null {
  const completed = sets?.filter((set) => set.setCompleted !== false);
  return getBestSet(completed?.length ? completed : sets);
}
