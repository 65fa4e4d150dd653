/*
 * Gives the sessions of each week their weekdays, from what the plan says about when and how often
 * to train. A single week is first repeated as often as the rotation of its sessions needs, if no
 * length was told. The weeks are then placed in order, because each one hands on where the next
 * has to continue the rotation. Weeks are changed in place.
 */
import { ALL_DAYS } from '../values/readWeekdays.ts';
import type { Fact } from './Fact.ts';
import { isRestDay } from './readHead.ts';
import type { Session, Week } from './Week.ts';

/** On which days so many sessions lie apart. */
const SPREAD: Readonly<Record<number, readonly number[]>> = {
  1: [1],
  2: [1, 4],
  3: [1, 3, 5],
  4: [1, 2, 4, 5],
  5: [1, 2, 3, 5, 6],
  6: [1, 2, 3, 4, 5, 6],
  7: ALL_DAYS,
};

interface Calendar {
  weekdays: readonly number[];
  timesAWeek: number;
  isInTurn: boolean;
}

/** What is said of when to train in a week. The longest list of days counts: "Mon, Wed, Fri", and not "see you on Monday". */
function readCalendar(facts: readonly Fact[], week: number, length: number): Calendar {
  const often = facts.flatMap((fact) =>
    fact.is === 'often' && (!fact.weeks || fact.weeks(length).includes(week)) ? fact.often : [],
  );
  const lists = often.map(({ weekdays = [] }) => weekdays);
  // Several statements may hold for the same week; the highest number of times counts, or 0 if
  // none is told.
  return {
    weekdays: lists.reduce((longest, one) => (one.length > longest.length ? one : longest), []),
    timesAWeek: Math.max(0, ...often.map(({ timesAWeek = 0 }) => timesAWeek)),
    isInTurn: often.some(({ isInTurn }) => isInTurn),
  };
}

/** "Run it twice a week" does three sessions six times. */
const countSessions = (known: number, { weekdays, timesAWeek, isInTurn }: Calendar): number =>
  weekdays.length ||
  (timesAWeek > 1 && timesAWeek < known && timesAWeek * known < ALL_DAYS.length && !isInTurn
    ? timesAWeek * known
    : isInTurn
      ? timesAWeek
      : Math.max(timesAWeek, known));

/**
 * Greatest common divisor by Euclid's method.
 */
const greatestPart = (one: number, other: number): number => (other === 0 ? one : greatestPart(other, one % other));

/** Gives sessions the days that the plan names, and repeats them in turn as often as it says. */
export function placeSessions(weeks: Week[], facts: readonly Fact[], isLengthTold: boolean) {
  const [first] = weeks;
  // Counted before any placing, while the sessions still lack their weekdays.
  const open = first?.sessions.filter(isFree).length ?? 0;
  const calendar = readCalendar(facts, 1, weeks.length);
  const count = countSessions(open, calendar);
  // A, B and A need a second week with B, A and B.
  const turns = count > open || calendar.isInTurn ? open / greatestPart(open, count || open) : 1;
  if (!isLengthTold && weeks.length === 1 && first)
    for (let number = 2; number <= turns; number += 1) weeks.push({ ...structuredClone(first), number });
  // Week 1 with A, B, A returns 3, so week 2 starts at 3 % 2 = 1, which is B.
  let turn = 0;
  for (const week of weeks) turn += placeWeek(week, readCalendar(facts, week.number, weeks.length), turn);
}

const isFree = ({ weekday, entries }: Session) => weekday === undefined && entries.length > 0;

function placeWeek(week: Week, calendar: Calendar, turn: number): number {
  // Sessions without exercises go, except for rest days.
  week.sessions = week.sessions.filter(
    ({ entries, head }) => entries.length > 0 || isRestDay(head.title),
  );
  const free = week.sessions.filter(isFree);
  const placed = week.sessions.filter((session) => !free.includes(session));
  const taken = placed.flatMap(({ weekday }) => weekday ?? []);
  const isTold = calendar.weekdays.length > 0 || calendar.timesAWeek > 0;
  // Without a word on days or frequency, and with no session placed already, the sessions stay
  // without weekdays.
  if (free.length > 0 && (isTold || taken.length > 0)) {
    const left = calendar.weekdays.filter((weekday) => !taken.includes(weekday));
    // Named days that are still free set the count. Next to sessions with fixed days, each free
    // one is placed once; otherwise the frequency decides.
    const count = left.length || (taken.length > 0 ? free.length : countSessions(free.length, calendar));
    const days = left.length >= free.length ? left : spread(count, taken);
    // Goes round the free sessions from where the last week stopped. The copies matter, as one
    // session can appear twice in a week.
    const sessions = days.map((weekday, index): Session => ({
      ...structuredClone(free[(turn + index) % free.length] ?? free[0] ?? week.sessions[0] ?? NONE),
      weekday,
    }));
    week.sessions = [...placed, ...sessions];
    turn = sessions.length;
  } else turn = 0;
  // Sessions without a weekday sort first.
  if (week.sessions.some(({ weekday }) => weekday))
    week.sessions.sort((one, other) => (one.weekday ?? 0) - (other.weekday ?? 0));
  return turn;
}

const NONE: Session = { head: { id: 0, weekdays: [], name: '', title: '' }, entries: [], notes: [] };

function spread(count: number, taken: readonly number[]): readonly number[] {
  const usual = SPREAD[Math.min(count, ALL_DAYS.length)] ?? ALL_DAYS;
  // The usual pattern could fall on days already in use, so with some taken the first remaining
  // days are given out instead.
  if (taken.length === 0) return usual;
  return ALL_DAYS.filter((weekday) => !taken.includes(weekday)).slice(0, count);
}
