import { ALL_DAYS, isEachSecond, SPREAD, weekdaysIn } from '../../values/readWeekdays.ts';
import { daysOfCycle } from '../../values/readOften.ts';
import { isActivity } from '../../names/isActivity.ts';
import { COMPOUNDS } from '../../names/lifts.ts';
import type { Fact, PlanLine } from '../Fact.ts';
import { isRestDay } from '../facts/readHead.ts';
import { isAround, isRun, isSameExercise } from './addEntry.ts';
import { takeTurns } from './takeTurns.ts';
import type { Session, Week } from './Week.ts';

interface Calendar {
  weekdays: readonly number[];
  timesAWeek: number;
  isInTurn: boolean;
  /** "Push, pull, legs, rest, repeat" */
  cycle: readonly boolean[] | undefined;
  /** "Run it twice" */
  isWhole: boolean;
  isOneEach: boolean;
  isOfSessions: boolean;
  /** "Three times a week, starting Tuesday" */
  from: number;
  /** On which nothing of this is done. */
  taken: readonly number[];
  /** "Week 6: test on Monday, no Thursday" */
  isOnly: boolean;
}

/** What is said of when to train in a week. The longest list of days counts: "Mon, Wed, Fri", and not "see you on Monday". */
function readCalendar(facts: readonly Fact[], week: number, length: number): Calendar {
  const holds = (number: number) => (fact: Fact) =>
    fact.is === 'often' && (!fact.weeks || fact.weeks(length).includes(number));
  // "The first two weeks: 20 min, 3 times a week" says nothing else of the next.
  const last = Array.from({ length: week }, (_none, index) => week - index).find((number) =>
    facts.some(holds(number)),
  );
  const told = facts.filter(holds(last ?? week));
  // "Twice a week, and from March once a week only"
  const isOwn = (fact: Fact) => fact.weeks && fact.is === 'often' && fact.often.timesAWeek;
  const often = told.flatMap((fact) =>
    fact.is === 'often' && (!fact.often.timesAWeek || isOwn(fact) || !told.some(isOwn)) ? fact.often : [],
  );
  const only = often.find(({ isOnly }) => isOnly)?.weekdays;
  const lists = only ? [only] : often.map(({ weekdays = [] }) => weekdays);
  const timesAWeek = only ? 0 : Math.max(0, ...often.map((one) => one.timesAWeek ?? 0));
  // "Once a day, Monday to Friday"
  const some = lists.filter(({ length }) => length > 1 && length < ALL_DAYS.length);
  const longest = (some.length > 0 ? some : lists).reduce(
    (longest, one) => (one.length > longest.length ? one : longest),
    [],
  );
  // "Once a day, 4 days a week" and "three times a week, starting Monday"
  const isOther = longest.length === ALL_DAYS.length || (longest.length === 1 && timesAWeek > 1);
  const cycle = often.find((one) => one.cycle)?.cycle;
  const all = cycle ? daysOfCycle(cycle, week) : isOther && timesAWeek > 0 ? [] : longest;
  const taken = often.flatMap((one) => one.taken ?? []);
  const weekdays = all.filter((weekday) => !taken.includes(weekday));
  return {
    weekdays: facts.some(({ is, line }) => is === 'often' && isEachSecond(line.text))
      ? weekdaysIn(week, weekdays)
      : weekdays,
    from: (isOther && longest.length === 1 && longest[0]) || 1,
    timesAWeek,
    cycle,
    isWhole: often.some(({ isWhole }) => isWhole),
    isInTurn: often.some(({ isInTurn }) => isInTurn),
    isOneEach: often.some(({ isOneEach }) => isOneEach),
    isOfSessions: often.some(({ isOfSessions }) => isOfSessions),
    taken,
    isOnly: only !== undefined,
  };
}

/** "Run it twice a week" does three sessions six times. */
const countSessions = (known: number, { weekdays, timesAWeek, isInTurn, isWhole }: Calendar): number =>
  weekdays.length ||
  (isWhole && !isInTurn && timesAWeek * known <= ALL_DAYS.length ? timesAWeek * known : 0) ||
  (timesAWeek > 1 && timesAWeek < known && timesAWeek * known < ALL_DAYS.length && !isInTurn
    ? timesAWeek * known
    : isInTurn
      ? timesAWeek
      : Math.max(timesAWeek, known));

const MOST_WEEKS = 8;

/** After how many weeks a cycle begins on a Monday again. */
function weeksOfCycle(cycle: readonly boolean[], known: number): number {
  const days = (cycle.length * known) / greatestPart(known, cycle.filter(Boolean).length);
  return Math.min(MOST_WEEKS, days / greatestPart(days, ALL_DAYS.length));
}

const greatestPart = (one: number, other: number): number =>
  other === 0 ? one : greatestPart(other, one % other);

/** "Not all back to back" and "leave a day between" */
const APART =
  /(?<!\p{L})(?:not|don['’]?t|never|avoid|no|nunca)(?!\p{L})[^.;]*(?:back[\s-]to[\s-]back|consecutive|days?\s+(?:in\s+a\s+row|running)|d[ií]as\s+(?:seguidos|consecutivos))|(?<!\p{L})(?:days?|d[ií]as?)\s+(?:(?:off|rest|of\s+rest|libres?|de\s+(?:descanso|por\s+medio))\s+)?(?:in\s+)?(?:between|entre)(?!\p{L})/iu;
export const areApart = (lines: readonly PlanLine[]): boolean => lines.some(({ text }) => APART.test(text));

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
    const isBeside = lifts.length > 1 && read.timesAWeek === lifts.length && !read.isInTurn;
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
    run.sets.every(({ target, type, said }) => !type && !said && Object.keys(target).length === 1);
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
      !isAround(entry) &&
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
  if (week.sessions.some(({ weekday }) => weekday))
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
