import type { LiftedSet } from './smoothing.ts';

/** From this share on, no estimate leads to the next weight: a dumbbell of 10 lb after one of 5. */
const BIG_STEP = 1.24;
const FIRST_REPS = 8;
/** Weights go through pounds and back. */
const SAME_KG = 0.01;

interface Room {
  mostReps: number;
  /** The next heavier weight that there is. */
  nextKg: number | null;
}

/**
 * After a day done as planned comes one repetition more, and at the top the next weight with fewer. Whoever has got there
 * stays, though an estimate from their repetitions would take them back.
 */
export function growLift(estimate: LiftedSet, held: LiftedSet, { mostReps, nextKg }: Room): LiftedSet {
  const isSame = Math.abs(estimate.loadKg - held.loadKg) < SAME_KG;
  if (isSame && held.reps >= mostReps && nextKg) {
    return { loadKg: nextKg, reps: Math.min(FIRST_REPS, Math.ceil(mostReps / 2)) };
  }
  if (isSame) return { ...estimate, reps: Math.min(mostReps, Math.max(estimate.reps, held.reps + 1)) };
  const isOnNext = nextKg && Math.abs(nextKg - held.loadKg) < SAME_KG && nextKg >= estimate.loadKg * BIG_STEP;
  return isOnNext ? { loadKg: nextKg, reps: Math.min(mostReps, held.reps + 1) } : estimate;
}
