import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { Planned } from './Session.ts';

/** So often those who have trained for a while do it in each of several sets. */
const MOST_REPS: readonly (readonly [codes: RegExp, woman: number, man: number])[] = [
  [/^PUSH-UP$/, 8, 20],
  [/^(?:PULL|CHIN)-UP$/, 5, 8],
];

/** Nobody does set after set of twelve pull-ups who isn't very strong. */
export const withinReach = (
  moves: readonly Planned[],
  { gender, experienceLevel }: UserPrivateMeta,
  wanted: readonly Exercise[],
): readonly Planned[] =>
  experienceLevel === 'Advanced'
    ? moves
    : moves.map((one) => {
        const [, woman = Infinity, man = Infinity] =
          MOST_REPS.find(([codes]) => codes.test(one.exercise.exerciseCode)) ?? [];
        const most = gender === 'Female' ? woman : man;
        return one.move.reps && !wanted.includes(one.exercise)
          ? { ...one, move: { ...one.move, reps: Math.min(one.move.reps, most) } }
          : one;
      });
