import type { OptimExerciseProfile } from './profiles.ts';

export interface ScoredCandidate {
  exercise: OptimExerciseProfile;
  score: number;
}

/** How far below the best a candidate may lie and still be taken. */
const SELECTION = { classic: { competitive: 0.6, nearTie: 0.3, cardio: 0.15 } } as const;
export type SelectionProfile = keyof typeof SELECTION;
/** Sums of fractions differ in their last digits. */
const EPSILON = 1e-9;

interface InUse {
  equipment: ReadonlySet<string>;
  patterns: ReadonlySet<string>;
}

/** The entry that a seed picks of several as good ones. */
export const pickSeeded = <Item>(items: readonly Item[], seed: number, slot: number): Item | undefined =>
  items[Math.abs(Math.trunc(seed * 31 + slot)) % items.length];

/** The best candidate that fits, with a new movement and equipment that is there already where scores are close. */
export function chooseSeededCandidate(
  candidates: readonly ScoredCandidate[],
  isAcceptable: (exercise: OptimExerciseProfile) => boolean,
  seed: number,
  slot: number,
  { equipment, patterns }: InUse,
  selection: SelectionProfile = 'classic',
): ScoredCandidate | null {
  const accepted = candidates.filter(({ exercise }) => isAcceptable(exercise));
  const [top] = accepted;
  if (!top) return null;
  const { competitive, nearTie } = SELECTION[selection];
  const close = accepted.filter(({ score }) => score >= top.score - competitive - EPSILON);
  const isNew = ({ exercise: { movementPattern } }: ScoredCandidate) =>
    movementPattern !== null && !patterns.has(movementPattern);
  const withNewPattern = patterns.size > 0 ? close.filter(isNew) : [];
  const varied = withNewPattern.length > 0 ? withNewPattern : close;

  const continuity = ({ exercise: { equipmentCodes } }: ScoredCandidate) => {
    if (equipment.size === 0) return 0;
    if (equipmentCodes.some((code) => equipment.has(code))) return 1;
    return equipmentCodes.length === 0 ? 0.5 : 0;
  };
  const best = Math.max(...varied.map(continuity));
  const kept = varied.filter((one) => continuity(one) === best);
  const [leader] = kept;
  if (!leader || seed === 0) return leader ?? null;
  return (
    pickSeeded(
      kept.filter(({ score }) => score >= leader.score - nearTie - EPSILON),
      seed,
      slot,
    ) ?? leader
  );
}

/** Any of the cardio exercises that are about as good as the best. */
export function chooseCardioCandidate(
  candidates: readonly OptimExerciseProfile[],
  seed: number,
  slot: number,
  selection: SelectionProfile = 'classic',
): OptimExerciseProfile | null {
  const valued = candidates
    .map((exercise) => ({
      exercise,
      value: exercise.rating + (exercise.source.isFavorited ? 0.2 : 0) + (exercise.isDistance ? 0.05 : 0),
    }))
    .sort((a, b) => b.value - a.value || byCode(a.exercise, b.exercise));
  const best = valued[0]?.value ?? 0;
  const pool = valued.filter(({ value }) => value >= best - SELECTION[selection].cardio - EPSILON);
  return pickSeeded(pool, seed, slot)?.exercise ?? null;
}

/** An order that doesn't depend on the device's language. */
export const byCode = (a: { code: string }, b: { code: string }) =>
  a.code < b.code ? -1 : a.code > b.code ? 1 : 0;
