import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { Planned } from './Session.ts';

/** So often those who have trained for a while do it in each of several sets. */
const MOST_REPS: readonly (readonly [codes: RegExp, woman: number, man: number])[] = [
  [/^(?:DECLINE\.|WIDE\.|DIAMOND\.)?PUSH-UP$/, 8, 20],
  [/^(?:PULL|CHIN)-UP$/, 5, 8],
  [/^NORDIC\.CURL$/, 4, 6],
];

/** And so often those who have trained for years, unless they are old or heavy. */
const LEAST_REPS: typeof MOST_REPS = [
  [/^(?:DECLINE\.|WIDE\.|DIAMOND\.)?PUSH-UP$/, 10, 15],
  [/^(?:PULL|CHIN)-UP$/, 5, 8],
  [/^CHEST\.DIP$/, 6, 12],
];
const [LATE_AGE, HEAVY_KG] = [50, 95];

/** Nobody does set after set of twelve pull-ups who isn't very strong, and nobody who is needs sets of four. */
export const withinReach = (
  moves: readonly Planned[],
  { gender, experienceLevel, age, weightKg }: UserPrivateMeta,
  wanted: readonly Exercise[],
): readonly Planned[] => {
  const isAdvanced = experienceLevel === 'Advanced';
  if (isAdvanced && ((age ?? 0) >= LATE_AGE || (weightKg ?? 0) >= HEAVY_KG)) return moves;
  const [limits, choose] = isAdvanced ? [LEAST_REPS, Math.max] : [MOST_REPS, Math.min];
  return moves.map((one) => {
    const limit = limits.find(([codes]) => codes.test(one.exercise.exerciseCode));
    if (!limit || !one.move.reps || wanted.includes(one.exercise)) return one;
    const [, woman, man] = limit;
    return { ...one, move: { ...one.move, reps: choose(one.move.reps, gender === 'Female' ? woman : man) } };
  });
};
