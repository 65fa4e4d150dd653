import type { MarkedLine } from '../marks/tags.ts';
import type { Unit } from '../marks/toUnits.ts';
import type { Often } from '../values/readOften.ts';
import type { WeightChange } from '../values/readWeightChange.ts';
import type { Weeks } from '../values/readWeeks.ts';
import type { Entry, Group } from './Entry.ts';

export type PlanLine = MarkedLine & Unit;

/** What a day is called by. */
export interface Head {
  /** Two days may be called the same. */
  id: number;
  /** From 1 for Monday. */
  weekdays: readonly number[];
  /** "Tue, Thu and Sat", and not "every other day" */
  areNamed?: true;
  /** "Day 1" */
  name: string;
  /** "Days 1, 3 and 5" */
  numbers?: readonly number[];
  /** "Push" */
  title: string;
  /** "Twice a week, after a run" */
  timesAWeek?: number;
  /** "Thursdays (weeks 1 to 5)" */
  isOfWeeks?: boolean;
  /** "On your days off", for which no rule of the training holds */
  isOff?: boolean;
}

/** A day that only its place in the week tells. */
export const onWeekdays = (weekdays: readonly number[]): Head => ({ id: 0, weekdays, name: '', title: '' });

/** Where something holds. What is left open holds everywhere. */
export interface Place {
  weeks?: Weeks | undefined;
  head?: Head | undefined;
}

/** When in a session something is done. */
export type When = 'before' | 'after' | 'around';

/** What is said of exercises that stand elsewhere. */
export interface Saying {
  /** "Squat", "the first two", "everything else". Without any it is for all that lack it. */
  of: readonly string[];
  /** "3x8", "60 kg" and "RPE 8" */
  sets?: Entry;
  /** "2.5 kg more" */
  change?: WeightChange;
  /** How often that is done again. */
  every?: Often['every'];
  rounds?: number;
  /** "40 s on, 20 s off, 3 rounds" */
  group?: Group;
  /** "Then 5x10 of the same lift" comes behind its other sets. */
  isFurther?: boolean;
  /** They weigh as much as the first set does in each week. */
  isAsFirst?: boolean;
  /** "Back to 8 reps" goes back to the first week. */
  isBack?: boolean;
  /** "The last set to failure" and "the last one is a drop set" */
  last?: 'failure' | 'dropset';
  /** "Back-off sets are 10% less" */
  isBackOff?: boolean;
  /** "Test your max" */
  isTest?: boolean;
  /** "No accessories" */
  isOff?: boolean;
  /** "Only the main sets" */
  isOnly?: boolean;
  /** "Swap dips for push-ups" */
  isInstead?: boolean;
  /** "When you get all reps" is for whoever does, and changes nothing by itself. */
  isPerhaps?: boolean;
  /** "Only 2 sets" are over with their week. */
  isPassing?: boolean;
  /** "4 sets instead of 3" and "12 reps instead of 10" are for those that have three sets, or ten reps. */
  insteadOf?: number;
  /** Who is told otherwise in the same line. */
  but?: readonly string[];
  /** Whom it names, each by itself. */
  named?: readonly Entry[];
}

/** How long somebody rests. */
export interface Rest {
  /** Without any it is as long as one likes. */
  seconds?: number | undefined;
  /** Of exercises that take turns, "behind a set" is behind all of them, and "after each one" behind each. */
  behind: 'set' | 'exercise' | 'round' | 'each';
  /** "Squats", "the first two", "everything else". Without any it is for all. */
  of: readonly string[];
  but: readonly string[];
  /** "The small stuff" is what nobody calls an exercise, and may be all others. */
  isKind: boolean;
}

export type Told =
  | { is: 'day' }
  | { is: 'work'; entries: Entry[]; when?: When | undefined }
  /** "Walk 30 minutes a day", whatever else is done */
  | { is: 'daily'; entries: Entry[] }
  | { is: 'said'; saying: Saying }
  | ({ is: 'rest' } & Rest)
  /** "Same as Monday" and "same as week 1" */
  | { is: 'same'; as: string; isPart?: boolean; isPlus?: boolean }
  /** "Mon/Wed/Fri", "3x a week" and "alternate them" */
  | { is: 'often'; often: Often }
  | { is: 'title'; title: string }
  /** What stays as it was written. */
  | { is: 'note' };

/** One thing that the plan tells, and where it holds. */
export type Fact = Place &
  Told & {
    line: PlanLine;
    /** It told some exercise something. */
    isHeard?: boolean;
  };

/** All exercises that these facts tell. */
export const listWork = (facts: readonly Fact[]): Entry[] =>
  facts.flatMap((fact) => (fact.is === 'work' ? fact.entries : []));
