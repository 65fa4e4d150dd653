import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';

/** A workout, written as a coach would, for people who ask for it in these words. */
export interface Session {
  minutes: number;
  /** All of it is done one after the other, so many times. */
  rounds: number | null;
  effort: 'light' | 'heavy' | null;
  asks: readonly Ask[];
  moves: readonly Move[];
}

export interface Ask {
  text: string;
  person: Pick<UserPrivateMeta, 'gender' | 'experienceLevel' | 'age'>;
}

export interface Move {
  name: string;
  sets: number;
  /** Or else it lasts so long. */
  reps: number | null;
  seconds: number | null;
  restSeconds: number | null;
  /** It takes turns with the one before. */
  isPaired: boolean;
  /** "seated", "backpack": in what way it is done. */
  way: string | null;
}

/** What is done of a session. */
export interface Planned {
  exercise: Exercise;
  move: Move;
}
