import type { Facts } from './tellFacts.ts';
import type { Movement } from './movements.table.ts';

/** What is best done with something, before all that the movements' table knows. Written as there. */
export type Better = Partial<Record<Movement, string>>;

/** What somebody is here for. */
export interface Day {
  /** What each part of the day needs, the most important first. */
  parts: readonly (readonly Movement[])[];
  /** So many of the first three movements of each part must be possible. */
  least: number;
  isGym: boolean;
  /** They have something to lift or to pull. */
  hasLoad: boolean;
  /** What this person does before all that the movements' table knows. */
  better?: Better;
  /** With this they begin, for so much of the time. */
  ride: 'ride' | 'march' | null;
  rideShare: number;
  /** They end with it as well. */
  coolsDown: boolean;
  minutes: number;
  /** So hard it is, whatever their words sound like: who has tired legs may press as usual. */
  effort?: 'easy' | 'usual' | 'heavy';
  /** What the first part needs first leads the day, wherever others have it. */
  isLed?: boolean;
  /** So many exercises at most, where the time alone doesn't tell. */
  most?: number;
  /** So many sets at least are not too many, where most of them are light. */
  mostSets?: number;
  /** All that their words ask for was thought of, but for what they own. */
  isThoughtOut?: boolean;
  /** In rounds, all of it takes turns in the order of the parts. Without a pace, it is done in sets with rests. */
  pace?: 'rounds' | 'stretches';
  /** They strain what hurts, and are done all the same, but light. */
  light?: Movement | readonly Movement[] | undefined;
  /** With light weights everything is done so often. */
  reps?: number;
  /** It is for what ails them, whatever else they own. */
  isCare?: boolean;
  /** Two calm sets of each do them good, and more would cost them days. */
  isCalm?: boolean;
}

/** Knows one kind of people, and what a good coach would plan for them today. Null for all others. */
export type Planner = (facts: Facts) => Day | null;
