import type { IsExercise } from '../../values/Reading.ts';
import type { Entry, Group } from '../Entry.ts';
import type { Head, Place } from '../Fact.ts';

export interface Session {
  head: Head;
  /** From 1 for Monday. */
  weekday?: number | undefined;
  entries: Entry[];
  notes: string[];
}

export interface Week {
  number: number;
  title: string;
  notes: string[];
  sessions: Session[];
  /** Those that only this week does without. */
  left: Session[];
  /** Lighter on purpose: nothing grows in it, and the next one goes on from the week before it. */
  isEasier: boolean;
  /** "Same weights as in week 1" */
  weightsOf?: number | undefined;
}

/** What a plan is about, which may name its only lift. */
export interface Subject {
  titles: readonly string[];
  isExercise: IsExercise;
}

export const MOST_WEEKS = 52;

/** Whether something holds in a week of a plan of this length. */
export const holdsIn = ({ weeks }: Place, week: number, length: number): boolean =>
  weeks?.(length).includes(week) ?? true;

/** "Weeks 1-3: dips" are over with the third, and "not in week 4" with the third as well. What is told of one week goes on in the next. */
export function lastWeekOf({ weeks }: Place, from: number): number {
  const told = weeks?.(MOST_WEEKS) ?? [];
  if (told.length < 2) return Infinity;
  return Math.min(...told.filter((week) => week >= from && !told.includes(week + 1)));
}

/** Makes copies of exercises that still stand in their circuits together. */
export function createCopier(): (entry: Entry) => Entry {
  const groups = new Map<Group, Group>();
  return ({ group, ...entry }) => {
    const own = group && (groups.get(group) ?? structuredClone(group));
    if (group && own) groups.set(group, own);
    return { ...structuredClone(entry), ...(own && { group: own }) };
  };
}

export const openSession = (head: Partial<Head> = {}, weekday?: number): Session => ({
  head: { id: 0, weekdays: [], name: '', title: '', ...head },
  weekday,
  entries: [],
  notes: [],
});

export const listEntries = (sessions: readonly Session[]): Entry[] =>
  sessions.flatMap(({ entries }) => entries);

/** What each of "days 1, 3 and 5" is called. */
export const dayNamed = (number: number): string => `Day ${number}`;

/** Whether a session is on the day that a head opens. Two heads may be called the same. */
export const isOfDay = (head: Head | undefined, { weekday, head: own }: Session): boolean =>
  !head ||
  (head.weekdays.length > 0
    ? head.weekdays.includes(weekday ?? 0)
    : head.id === own.id ||
      head.numbers?.some((number) => own.name === dayNamed(number)) ||
      (head.name !== '' && head.name === own.name));
