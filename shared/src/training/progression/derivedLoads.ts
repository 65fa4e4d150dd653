import { roundTo } from '../../units/numberText.ts';
import { findMeasurement, isEmptyValue, readNumber } from '../measurements/measurementValue.ts';
import type { ExerciseSet, SetType } from '../measurements/WorkoutDataEntry.ts';
import { type LoadSteps, loadAtMost, nearestLoad } from './loadSteps.ts';
import { isLockedCell } from './progressionEntry.ts';
import { readShare } from './trainingMaxShares.ts';
import { withPlanned } from './withPlanned.ts';

/** How much a set takes of the load that it follows, or leads up to. */
const LOAD_FACTORS: Partial<Record<SetType, number>> = {
  warmup: 0.5,
  dropset: 0.8,
  myorep: 1,
};

/** Of several warm-ups each is heavier than the one before: 135 and 205 lead up to 275. */
const LAST_WARMUP = 0.75;

function warmupFactor(place: number, count: number): number {
  const { warmup: first = 0 } = LOAD_FACTORS;
  return count > 1 ? first + ((LAST_WARMUP - first) * place) / (count - 1) : first;
}

/** What a set is loaded with: as logged, else as planned. */
export function currentLoad(set: ExerciseSet): number | null {
  const weight = findMeasurement(set, 'WEIGHT');
  return readNumber(weight?.measurementValue) ?? readNumber(weight?.measurementPlaceholder);
}

/** Gives warm-ups, drop sets and the like their share of the working load, where they are still open. */
export function withDerivedLoads(
  sets: ExerciseSet[],
  workingLoadKg: number | null,
  steps: LoadSteps,
  locks: readonly string[],
): ExerciseSet[] {
  let runningKg = workingLoadKg;
  const warmups = sets.filter(({ setType }) => setType === 'warmup');
  return sets.map((set) => {
    const isWarmup = set.setType === 'warmup';
    const factor = isWarmup
      ? warmupFactor(warmups.indexOf(set), warmups.length)
      : set.setType && LOAD_FACTORS[set.setType];
    const referenceKg = isWarmup ? workingLoadKg : runningKg;
    const weight = findMeasurement(set, 'WEIGHT');
    const isOpen =
      weight &&
      !set.setCompleted &&
      isEmptyValue(weight.measurementValue) &&
      // A share of a maximum that nobody knows is no weight yet.
      !(isLockedCell(locks, set, 'WEIGHT') && readNumber(weight.measurementPlaceholder) !== null);
    if (!factor || !referenceKg || !isOpen) {
      if (!isWarmup) runningKg = currentLoad(set) ?? runningKg;
      return set;
    }
    const load = roundTo(loadAtMost(referenceKg * factor, steps), 6);
    if (load <= 0) return set;
    if (!isWarmup) runningKg = load;
    return withPlanned(set, { WEIGHT: load });
  });
}

/** Warm-ups and the like whose author wrote a share of the training maximum, as a weight. */
export const withSharesOfMax = (
  sets: ExerciseSet[],
  trainingMaxKg: number | undefined,
  steps: LoadSteps,
): ExerciseSet[] =>
  sets.map((set) => {
    const share = readShare(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder);
    return share && trainingMaxKg && !set.setCompleted
      ? withPlanned(set, { WEIGHT: nearestLoad(trainingMaxKg * share, steps) })
      : set;
  });
