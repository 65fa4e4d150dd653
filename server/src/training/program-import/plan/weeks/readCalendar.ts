import { anyOf } from '@corvanta/shared/src/text/anyOf';
import { daysOfCycle } from '../../values/readOften.ts';
import { ALL_DAYS, isEachSecond, weekdaysIn } from '../../values/readWeekdays.ts';
import type { Fact, PlanLine } from '../Fact.ts';
import { holdsIn } from './Week.ts';

/** When to train in a week */
export interface Calendar {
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
export function readCalendar(facts: readonly Fact[], week: number, length: number): Calendar {
  const holds = (number: number) => (fact: Fact) => fact.is === 'often' && holdsIn(fact, number, length);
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
export function countSessions(known: number, { weekdays, timesAWeek, isInTurn, isWhole }: Calendar): number {
  if (weekdays.length > 0) return weekdays.length;
  if (isInTurn) return timesAWeek;
  const all = timesAWeek * known;
  const isEach = isWhole
    ? all > 0 && all <= ALL_DAYS.length
    : timesAWeek > 1 && timesAWeek < known && all < ALL_DAYS.length;
  return isEach ? all : Math.max(timesAWeek, known);
}

const IN_A_ROW = anyOf`
  back[\s-]to[\s-]back|consecutive|days?\s+(?:in\s+a\s+row|running)|d[ií]as\s+(?:seguidos|consecutivos)
`;
const FREE = String.raw`(?:off|rest|of\s+rest|libres?|de\s+(?:descanso|por\s+medio))`;
/** "Not all back to back" and "leave a day between" */
const APART = new RegExp(
  anyOf`
    (?<!\p{L})(?:not|don['’]?t|never|avoid|no|nunca)(?!\p{L})[^.;]*${IN_A_ROW}
    (?<!\p{L})(?:days?|d[ií]as?)\s+(?:${FREE}\s+)?(?:in\s+)?(?:between|entre)(?!\p{L})
  `,
  'iu',
);
export const areApart = (lines: readonly PlanLine[]): boolean => lines.some(({ text }) => APART.test(text));
