import type { Entry } from '../Entry.ts';
import type { Fact } from '../Fact.ts';
import type { Session, Subject, Week } from './Week.ts';

export type Said = Extract<Fact, { is: 'said' }>;

/** What a day's exercises are told. */
export interface Told extends Subject {
  week: Week;
  session: Session;
  fact: Said;
  saying: Said['saying'];
  /** The exercises that it is said of. */
  meant: readonly Entry[];
  /** Some day has them: "in week 3 hold the plank for 30 s" adds none to the others. */
  isKnown: boolean;
  /** Those that no other words of the line change. */
  changed: readonly Entry[];
}
