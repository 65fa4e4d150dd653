import type { ExerciseGroupType } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import type { ProgramDayType } from '@corvanta/shared/src/workout/Workout';
import type { StepUnit } from '../lines/measures.ts';
import { readDayHeader } from '../lines/planHeaders.ts';
import type { WrittenEntry as Entry } from '../sets/exerciseLine.ts';

export interface Day {
  title: string;
  type: ProgramDayType;
  /** From 1 for Monday. */
  weekday?: number;
  /** "Day 1" begins it, so that its title isn't the plan's. */
  isNumbered?: boolean;
  /** Nothing in the text begins this day. */
  isUnannounced?: boolean;
  notes: string[];
  entries: Entry[];
}

export interface Block {
  from: number;
  to: number;
  title: string;
  notes: string;
  days: Day[];
  /** The week from which its weights grow, if that is an earlier one. */
  since?: number | undefined;
  /** "Back to 12 km" */
  setBack?: StepUnit | undefined;
  /** What went back in a week since then grows on from before it. */
  paused?: readonly StepUnit[];
  /** What the week is when nothing more is said of it: an easier one like the week before. */
  otherwise?: Day[];
  /** What "Weeks 3-4: 4 sets" is without days of its own: an earlier one with this change. */
  copy?: () => Day[];
  /** The number that the text gives it. */
  named?: number | undefined;
  /** Nothing in the text begins this week. */
  isUnannounced?: boolean;
  /** The week is another one with so much more weight. */
  added?: { amount: number; base: readonly Day[] };
}

/** Weeks follow each other, also where a second phase begins at "Week 1" again, or "Week 4" is one of "Weeks 1-4". */
export function placeWeeks(before: Block | undefined, from: number | undefined, to: number | undefined) {
  const next = (before?.to ?? 0) + 1;
  const isWithin = before && from && from > before.from && from < next;
  if (isWithin) before.to = from - 1;
  const first = from && (isWithin || from > next) ? from : next;
  return { from: first, to: first + Math.max(0, (to ?? 0) - (from ?? 0)) };
}

/** "Week 4", and nothing more so far. */
export const saysNothing = ({ named, days, title, copy }: Block): boolean =>
  named !== undefined && days.length === 0 && !title && !copy;

export const daysOf = ({ days, copy }: Block): Day[] => (days.length > 0 ? days : (copy?.() ?? []));

export interface ExerciseGroup {
  type: ExerciseGroupType;
  name: string;
  /** Seconds of rest behind its last exercise. */
  pause?: number | undefined;
  /** Seconds of rest behind each exercise. */
  between?: number | undefined;
}

/** The day that "day 2", "Push" or "Monday" names. */
export function findDay(days: readonly Day[], name: string): Day | undefined {
  const wanted = name.toLowerCase().trim();
  const number = Number(/^d(?:ay|[ií]a)\s*(\d)/.exec(wanted)?.[1]);
  const [named] = readDayHeader(wanted)?.weekdays ?? [];
  return (
    days[number - 1] ??
    days.find(({ title }) => title && `${wanted} `.startsWith(`${title.toLowerCase()} `)) ??
    days.find(({ weekday }) => weekday && weekday === named)
  );
}
