import { ALL_DAYS, SPREAD } from '../../values/readWeekdays.ts';
import { isActivity } from '../../names/isActivity.ts';
import { COMPOUNDS } from '../../names/lifts.ts';
import type { Fact } from '../Fact.ts';
import { isRestDay } from '../facts/readHead.ts';
import { isAround, isRun, isSameExercise } from './isSameExercise.ts';
import { type Calendar, countSessions, readCalendar } from './readCalendar.ts';
import { takeTurns } from './takeTurns.ts';
import type { Session, Week } from './Week.ts';

const MOST_WEEKS = 8;

/** After how many weeks a cycle begins on a Monday again. */
function weeksOfCycle(cycle: readonly boolean[], known: number): number {
  const days = (cycle.length * known) / greatestPart(known, cycle.filter(Boolean).length);
  return Math.min(MOST_WEEKS, days / greatestPart(days, ALL_DAYS.length));
}

const greatestPart = (one: number, other: number): number =>
  other === 0 ? one : greatestPart(other, one % other);

/** Gives sessions the days that the plan names, and repeats them in turn as often as it says. */
export function placeSessions(weeks: Week[], facts: readonly Fact[], isLengthTold: boolean, isApart = false) {
  const [first] = weeks;
  const told = first?.sessions.filter(isFree) ?? [];
  const isOnce = told.length > ALL_DAYS.length || (told.length > 0 && told.every(isOfSeries));
  if (weeks.length === 1 && first && isOnce) {
    const roomIn = (week: number) => {
      const { weekdays, timesAWeek } = readCalendar(facts, week, 1);
      return weekdays.length || timesAWeek || ALL_DAYS.length;
    };
    weeks.push(...partLongWeek(first, roomIn));
  }
  const isInTurn = readCalendar(facts, 1, weeks.length).isInTurn;
  const released = isInTurn ? releaseTurns(weeks) : [];
  const lifts = told.filter(({ entries }) => !entries.every(({ exerciseName }) => isActivity(exerciseName)));
  const calendarOf = (week: number): Calendar => {
    const read = readCalendar(facts, week, weeks.length);
    // "Two gym sessions a week, plus one run" does each of the three once.
    const isBeside = lifts.length > 1 && read.timesAWeek === lifts.length;
    const calendar = isBeside ? { ...read, timesAWeek: told.length } : read;
    // "Two sessions a week" of three go on with the third in the next week.
    const goesOn =
      calendar.isOfSessions && calendar.timesAWeek < told.length && calendar.weekdays.length === 0;
    return {
      ...calendar,
      isInTurn: calendar.isInTurn || goesOn,
      ...(released.length > 0 && { weekdays: released }),
    };
  };
  const calendar = calendarOf(1);
  if (calendar.isOneEach) for (const week of weeks) week.sessions = week.sessions.flatMap(partSession);
  for (const week of weeks)
    week.sessions = week.sessions.flatMap((session) => partRuns(session, calendarOf(week.number).timesAWeek));
  const open = first?.sessions.filter(isFree).length ?? 0;
  const count = countSessions(open, calendar);
  // A, B and A need a second week with B, A and B.
  const rounds = count > open || calendar.isInTurn ? open / greatestPart(open, count || open) : 1;
  const turns = calendar.isInTurn && calendar.cycle && open > 0 ? weeksOfCycle(calendar.cycle, open) : rounds;
  if (!isLengthTold && weeks.length === 1 && first)
    for (let number = 2; number <= turns; number += 1) weeks.push({ ...structuredClone(first), number });
  let turn = 0;
  for (const week of weeks) {
    turn += placeWeek(week, { ...calendarOf(week.number), isOnce, isApart }, turn);
  }
}

/** "Run 8" comes once, and "workout 3" again and again. */
const isOfSeries = ({ head }: Session): boolean => /^\W*(?:run|ride|swim|jog|walk)\s+\d/i.test(head.name);

/** "Day 1" to "day 10", and eight runs "every other day", go on in the weeks that it returns. */
function partLongWeek(week: Week, roomIn: (week: number) => number): Week[] {
  const later = week.sessions.filter(isFree).slice(roomIn(week.number));
  if (later.length === 0) return [];
  const placed = structuredClone(week.sessions.filter((session) => !isFree(session)));
  week.sessions = week.sessions.filter((session) => !later.includes(session));
  const next: Week = { ...week, number: week.number + 1, sessions: [...placed, ...later] };
  const others = partLongWeek(next, roomIn);
  takeTurns(next);
  return [next, ...others];
}

/** "Mon A, Wed B, Fri A, and swap them each week" are two sessions that take turns on three days, which it returns. */
function releaseTurns(weeks: readonly Week[]): readonly number[] {
  const [first] = weeks;
  // The runs between them stay where they are.
  const named = (first?.sessions ?? []).filter(({ head }) => head.title);
  const weekdays = named.flatMap(({ weekday }) => weekday ?? []);
  const titles = new Set(named.map(({ head }) => head.title));
  if (weekdays.length !== named.length || titles.size < 2 || titles.size === weekdays.length) return [];
  for (const week of weeks)
    week.sessions = week.sessions
      .filter(
        ({ head }, index, all) =>
          !head.title || all.findIndex((one) => one.head.title === head.title) === index,
      )
      .map((session) => (session.head.title ? { ...session, weekday: undefined } : session));
  return weekdays.toSorted((one, other) => one - other);
}

const isFree = ({ weekday, entries }: Session) => weekday === undefined && entries.length > 0;

/** "One lift per day", with what all days begin and end with */
function partSession(session: Session): Session[] {
  const main = session.entries.filter((entry) => !entry.isFrame && !isAround(entry));
  if (!isFree(session) || main.length < 2) return [session];
  return main.map((own, index) => ({
    ...session,
    head: { ...session.head, id: session.head.id + index / main.length, title: own.called },
    entries: session.entries
      .filter((entry) => entry === own || !main.includes(entry))
      .map((entry) => structuredClone(entry)),
  }));
}

/** "3 runs: 3 km, 4 km, 5 km" are done on three days. */
function partRuns(session: Session, timesAWeek: number): Session[] {
  const run = session.entries.find((entry) => isRun(entry) && entry.sets.length === timesAWeek);
  const isEach =
    isFree(session) &&
    run !== undefined &&
    new Set(run.sets.map(({ target }) => JSON.stringify(target))).size > 1 &&
    run.sets.every(({ said }) => !said);
  if (!isEach) return [session];
  return run.sets.map((set, index) => ({
    ...session,
    head: { ...session.head, id: session.head.id + index / timesAWeek },
    entries: session.entries.map((entry) =>
      entry === run ? { ...run, sets: [set], isCounted: false } : entry,
    ),
  }));
}

/** Who squats in each of three sessions needs days between them. */
const shareLift = ([first, ...others]: readonly Session[]): boolean =>
  first?.entries.some(
    (entry) =>
      COMPOUNDS.test(entry.exerciseName) &&
      others.every(({ entries }) => entries.some((one) => isSameExercise(one, entry))),
  ) ?? false;

const TOMORROW = /^\W*(?:tomorrow|mañana)/iu;
const listFree = (taken: readonly number[]) => ALL_DAYS.filter((weekday) => !taken.includes(weekday));

function placeWeek(
  week: Week,
  calendar: Calendar & { isOnce: boolean; isApart: boolean },
  turn: number,
): number {
  week.sessions = week.sessions.filter(({ entries, head }) => entries.length > 0 || isRestDay(head.title));
  // "Twice a week, after a run: press-ups, squats"
  const free = week.sessions
    .filter(isFree)
    .flatMap((session) => Array.from({ length: session.head.timesAWeek ?? 1 }, () => session));
  const placed = week.sessions.filter((session) => !free.includes(session));
  const taken = placed.flatMap(({ weekday }) => weekday ?? []);
  if (calendar.isOnly && calendar.weekdays.every((weekday) => taken.includes(weekday))) {
    week.sessions = placed;
    return 0;
  }
  const isTold = calendar.weekdays.length >= free.length || calendar.timesAWeek > 0;
  // Nobody trains on two days running and then rests for five, unless "day 3: rest" counts them.
  const areFew =
    (free.length === 2 || (free.length === 3 && shareLift(free))) &&
    placed.every(({ weekday }) => weekday !== undefined);
  const isPlaced = free.length > 0 && (isTold || taken.length > 0 || areFew || calendar.isApart);
  if (isPlaced) {
    // "A and B in turn on Mon, Wed and Fri, and curls on Fridays"
    const all = calendar.isInTurn
      ? calendar.weekdays
      : calendar.weekdays.filter((weekday) => !taken.includes(weekday));
    // Two sessions don't take turns on "Saturdays".
    const left = all.length < free.length && !calendar.isInTurn ? [] : all;
    const isCounted =
      !isTold || free.some(({ head }) => head.timesAWeek) || (taken.length > 0 && free.every(isOfSeries));
    const count = left.length || (isCounted ? free.length : countSessions(free.length, calendar));
    const kept = [...taken, ...calendar.taken];
    // "Today" and "tomorrow" come one after the other.
    const next = free.some(({ head }) => TOMORROW.test(head.name)) ? listFree(kept).slice(0, count) : [];
    const days =
      left.length >= free.length ? left : next.length > 0 ? next : spread(count, kept, calendar.from);
    // Who does each of them once begins with the first, however many there were in the week before.
    const from = !calendar.isInTurn && days.length === free.length ? 0 : turn;
    const sessions = (calendar.isOnce ? days.slice(0, free.length) : days).flatMap(
      (weekday, index): Session[] => {
        const session = free[(from + index) % free.length];
        if (!session) return [];
        const own = structuredClone(session);
        // A day that the plan names is called so.
        return [{ ...own, head: days === left ? { ...own.head, weekdays: [weekday] } : own.head, weekday }];
      },
    );
    week.sessions = [...placed, ...sessions];
    turn = sessions.length;
  }
  week.sessions.sort((one, other) => (one.weekday ?? 0) - (other.weekday ?? 0));
  return isPlaced ? turn : 0;
}

function spread(count: number, taken: readonly number[], from: number): readonly number[] {
  const usual = SPREAD[Math.min(count, ALL_DAYS.length)] ?? ALL_DAYS;
  if (taken.length === 0)
    return usual
      .map((weekday) => ((weekday + from - 2) % ALL_DAYS.length) + 1)
      .toSorted((one, other) => one - other);
  const free = listFree(taken);
  const sumOf = (weekdays: readonly number[]) =>
    gapsBetween(weekdays).reduce((sum, gap) => sum + gap * gap, 0);
  // How far they lie from each other counts more than what else is done.
  const distanceOf = (weekdays: readonly number[]) =>
    ALL_DAYS.length * sumOf(weekdays) + sumOf([...taken, ...weekdays]);
  return choose(free, count).reduce((best, one) => (distanceOf(one) < distanceOf(best) ? one : best));
}

/** How many days lie from each to the next, over the end of the week as well. */
function gapsBetween(weekdays: readonly number[]): readonly number[] {
  const days = ALL_DAYS.filter((weekday) => weekdays.includes(weekday));
  return days.map((day, index) => (days[index + 1] ?? (days[0] ?? 0) + ALL_DAYS.length) - day);
}

/** All ways to take so many of them. */
const choose = (from: readonly number[], count: number): readonly (readonly number[])[] =>
  count === 0 || from.length <= count
    ? [from.slice(0, count)]
    : [
        ...choose(from.slice(1), count - 1).map((others) => [...from.slice(0, 1), ...others]),
        ...choose(from.slice(1), count),
      ];
