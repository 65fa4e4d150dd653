import type { DayHead, PlanEntry } from './Told.ts';

export interface PlanDay {
  head: DayHead;
  weekday?: number | undefined;
  notes: string[];
  entries: PlanEntry[];
  /** Such as a test, also where all others are done twice a week. */
  isOnce?: boolean;
}

export interface PlanWeek {
  number: number;
  title: string;
  notes: string[];
  days: PlanDay[];
  /** Lighter on purpose: nothing grows in it. */
  isEasier: boolean;
  /** It begins with "Mon: same", which is the Monday before. */
  isAgain: boolean;
  /** It alone is otherwise, and the next one as written. */
  isFirst: boolean;
  /** "Back to 12 km": what grows goes on from the week before. */
  isBack: boolean;
  /** "Back to 5 reps with 5 kg more" */
  startsReps: boolean;
  /** "Half the sets, same weights" */
  keepsWeights: boolean;
  /** How much more is lifted than in the week that this one begins from. */
  added?: number | undefined;
  start?: PlanWeek | undefined;
}
