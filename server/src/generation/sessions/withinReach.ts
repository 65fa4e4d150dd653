import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { Planned } from './Session.ts';

const MOST_PUSH_UPS = 8;

/** Few women do set after set of twelve push-ups. */
export const withinReach = (
  moves: readonly Planned[],
  { gender, experienceLevel }: UserPrivateMeta,
  wanted: readonly Exercise[],
): readonly Planned[] =>
  gender !== 'Female' || experienceLevel === 'Advanced'
    ? moves
    : moves.map((one) =>
        one.exercise.exerciseCode === 'PUSH-UP' && one.move.reps && !wanted.includes(one.exercise)
          ? { ...one, move: { ...one.move, reps: Math.min(one.move.reps, MOST_PUSH_UPS) } }
          : one,
      );
