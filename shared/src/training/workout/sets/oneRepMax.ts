import { roundTo } from '../../../units/numberText.ts';

/** The effort written for an estimate from a set that was not rated: nothing left in reserve. */
export const UNRATED_RPE = 10;

/** Past this many repetitions endurance tells more than strength. */
const MAX_EFFECTIVE_REPS = 15;

export interface LiftedSet {
  weight: number | null | undefined;
  reps: number | null | undefined;
  rpe?: number | null | undefined;
  setCompleted?: boolean | undefined;
}

/** The Epley formula, for repetitions done plus those left in reserve. */
export const epleyOneRepMax = (weight: number, reps: number) => weight * (1 + reps / 30);

/** The estimated one-rep max in the unit of the weight, or null if the set isn't suitable. */
export function estimateOneRepMax({ weight, reps, rpe, setCompleted }: LiftedSet): number | null {
  if (setCompleted === false || !isPositive(weight) || !isPositive(reps) || !Number.isInteger(reps)) {
    return null;
  }
  const withReserve = reps + repsInReserve(rpe);
  const effectiveReps = withReserve > MAX_EFFECTIVE_REPS ? reps : withReserve;
  const isTheLiftItself = effectiveReps === 1 || effectiveReps > MAX_EFFECTIVE_REPS;
  return roundTo(isTheLiftItself ? weight : epleyOneRepMax(weight, effectiveReps), 2);
}

const isPositive = (value: number | null | undefined): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value > 0;

const repsInReserve = (rpe: number | null | undefined) =>
  typeof rpe === 'number' && rpe >= 6 && rpe <= 10 ? 10 - rpe : 0;
