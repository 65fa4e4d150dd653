import type { ExerciseGroupType } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import type { MarkedLine } from '../marks/tags.ts';
import type { WrittenEntry } from '../values/WrittenSet.ts';
import type { WeightChange } from '../values/readWeightChange.ts';
import type { Weeks } from './heads.ts';

/** A line of a plan with its place on the page. */
export interface PlanLine extends MarkedLine {
  isApart: boolean;
  /** More of the same line stands before it. */
  isFurther?: boolean;
  /** It tells a day of its week, and what follows belongs to neither. */
  isAlone?: boolean;
  /** It stands beside the runs that it is about. */
  isTold?: boolean;
  depth: number;
}

/** Exercises that belong together within a day. */
export interface Group {
  id: number;
  type: ExerciseGroupType;
  name: string;
  rounds: number;
  /** Seconds of rest behind its last exercise. */
  pause?: number;
  /** Seconds of rest before what comes after all its rounds. */
  behind?: number;
  /** Seconds of rest behind each exercise. */
  between?: number;
}

/** An exercise as the plan tells it so far. */
export interface PlanEntry extends WrittenEntry {
  /** All that was said of it, to be read once more with what is said elsewhere. */
  line: Pick<MarkedLine, 'text' | 'marks'>;
  /** What weeks changed of that, such as half the sets. */
  changes?: WeightChange[];
  /** Each session begins or ends with it, whatever else is told. */
  isOfEach?: boolean;
  /** What a day tells of it in several lines, such as "65% x 5" and then "5x10 @ 50%". */
  parts?: PlanEntry[];
  /** What the last week said of how it is done, such as "heavy". */
  ofWeek?: readonly string[];
  /** The weeks whose lines began it, such as "2": what else they tell of its day comes behind. */
  begunIn?: string;
  /** No line names it, but the weeks are about it. */
  isSubject?: boolean;
  /** The weeks tell the sets of the main lifts, and this is one of them. */
  isMain?: boolean;
  group?: Group;
}

export interface DayHead {
  /** From 1 for Monday. */
  weekdays: readonly number[];
  /** "Push" */
  title: string;
  /** "Day 1" */
  name: string;
}

/** The weeks and the day that something is said for. Without them it is for all. */
export interface Place {
  weeks?: Weeks | undefined;
  day?: DayHead | undefined;
}

export interface Growing {
  /** "Weeks 1-3: a rep more each week" goes up no further in the fourth. */
  growsIn?: Weeks | undefined;
}

export type Told = Place &
  (
    | { is: 'entries'; entries: PlanEntry[] }
    /** Sets without an exercise, for those that are named elsewhere: for the last ones above, by their lines, or for all. */
    | {
        is: 'sets';
        line: PlanLine;
        of?: readonly string[] | undefined;
        group?: Group | undefined;
        /** For the lift that each day is called by. */
        isOfMain?: boolean;
        mainLifts?: readonly string[];
      }
    /** "Deload, half the sets" and "same as week 1, +5 kg". "In weeks 2 and 3 add 5 kg" is done in each of them. */
    | { is: 'change'; line: PlanLine; isOfEach?: boolean }
    /** "Deload = half the sets" */
    | { is: 'lighter'; line: PlanLine }
    /** "Week 4: no Thursday", "only Thursday", or without a day nothing at all */
    | { is: 'off'; areOthers?: boolean }
    /** A day is there, also when nothing is done in it. */
    | { is: 'day' }
    | { is: 'week'; title: string }
    | { is: 'note'; text: string; isUnread?: boolean }
  );

/** What is said of the whole plan. */
export interface PlanRules {
  titles: string[];
  notes: string[];
  lines: (PlanLine & Place & Growing)[];
  /** What every session begins or ends with. */
  frames: (PlanLine & Pick<Place, 'weeks'> & { isOfRepeats?: boolean })[];
}
