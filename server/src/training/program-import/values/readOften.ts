import { plain } from '@corvanta/shared/src/text/plain';
import type { Reading } from './Reading.ts';
import { inDigits } from './numbers.ts';
import { ALL_DAYS, readWeekdays, SPREAD } from './readWeekdays.ts';

/** What "for 4 weeks", "3x/week", "every other day" and "each session" tell. */
export interface Often {
  /** In weeks. */
  length?: number;
  timesAWeek?: number;
  weekdays?: readonly number[];
  /** "Week 6: only Monday", whatever the other weeks do. */
  isOnly?: true;
  /** How much lies between two steps. */
  every?: { weeks: number } | { sessions: number };
  isInTurn?: true;
  /** "Do all of them twice a week" */
  isWhole?: boolean;
  /** "One lift per day" */
  isOneEach?: true;
  /** "Two sessions a week", however many there are to do in turn */
  isOfSessions?: boolean;
  /** "3 days on, 1 off" goes on over the end of a week. */
  cycle?: readonly boolean[];
  /** "Sunday off" and "as well as our Wednesday class" */
  taken?: readonly number[];
}

const WEEK = String.raw`(?:we?e?ks?|semanas?|sem)\b`;
const COUNT = String.raw`(\d{1,2})(?:\s*(?:-|to|or|a|o)\s*(\d{1,2}))?`;
const A_WEEK = new RegExp(
  String.raw`^\D*${COUNT}.*?(?:\ba|per|each|every|this|that|\bin|(?:over|in|during|of) the|por|a la|en la|es[at]a|\/|(?<![a-z])x)\s*${WEEK}`,
);
/** "Twice weekly" */
const WEEKLY = new RegExp(String.raw`^\W*${COUNT}\s*(?:x|times)?\s*weekly`);
/** "Visits per week: 2-3" */
const COUNTED = new RegExp(String.raw`(?:\ba|per|por|a la|\/)\s*${WEEK}\s*[:=|]\s*${COUNT}\s*x?\W*$`);
const SESSIONS = new RegExp(
  String.raw`^\D*${COUNT}[\s-]*(?:more )?(?:(?:times )?through|x|times|days?|sessions?|workouts?|runs?|dias?|veces|sesiones|entrenos)\W*$`,
);
const LENGTH = new RegExp(
  String.raw`${COUNT}[\s-]*(?:more |full |whole |hard |mas )?(${WEEK}|months?|mes(?:es)?)`,
);
const EVERY = new RegExp(
  String.raw`^\W*${WEEK}\W*$|\b(?:an?|each|every|per|cada|por|a la|al)\s+(?:(\d|other|otra|second|segunda)\w*\s+)?${WEEK}|weekly`,
);
const EACH_TIME = /session|workout|\btime\b|visit|sesion|entreno|\bvez\b/;
/** "Every other session" and "cada 3 entrenos" */
const SOME_TIMES =
  /(?:every|each|cada) (\d|other|second|otra|dos)(?:nd|rd|th)? (?:sessions?|workouts?|times?|visits?|sesion(?:es)?|entrenos?)/;
const ONE_EACH =
  /^\W*(?:1|an?|un) (?:main |big )?(?:lift|exercise|movement|ejercicio|levantamiento) (?:a|per|each|every|al|por|cada) (?:day|session|workout|dia|sesion)/;
/** "5 days on, 2 off" and "2 dias si, 1 no" */
const ON_AND_OFF = /(\d) (?:days? |dias? )?(?:on|si)\b\D*(\d) (?:days? |dias? )?(?:off|no)\b/;
const OF_SESSIONS = /sessions?|workouts?|visits?|gym|sesion(?:es)?|entrenos?/;
const ONCE_A_DAY = /(?:(?:a|per|each|every|al|por) |\/ ?|x )(?:day|dia)\b/;
const EACH_THIRD = /(?:every|each|cada) (?:third|3(?:rd)?|tercer|tres) (?:days?|dias?)/;
const WEEKS_OF_MONTH = 4;

export function daysOnAndOff(text: string): readonly boolean[] {
  const [, on = 0, off = 0] = ON_AND_OFF.exec(inDigits(plain(text).toLowerCase())) ?? [];
  return Array.from({ length: Number(on) + Number(off) }, (_none, day) => day < Number(on));
}

export function readOften(text: string, { pick }: Pick<Reading, 'pick'>): Often {
  // "Three times before Tuesday"
  const said = inDigits(plain(text).toLowerCase()).replace(
    /^(\W*\d+ (?:times|veces)) (?:before|antes)\b.*$/,
    '$1',
  );
  const count = ([, low, high = low]: RegExpExecArray) => pick(Number(low), Number(high));
  const aWeek = COUNTED.exec(said) ?? A_WEEK.exec(said) ?? WEEKLY.exec(said) ?? SESSIONS.exec(said);
  // "3 days a week, alternating"
  if (/altern(?!ate days|os)|rotat|take turns|back and forth|in turn|^\W*swap/.test(said))
    return { isInTurn: true, ...(A_WEEK.test(said) && aWeek && { timesAWeek: count(aWeek) }) };
  if (ONE_EACH.test(said)) return { isOneEach: true };
  const cycle = EACH_THIRD.test(said) ? [true, false, false] : daysOnAndOff(said);
  if (cycle.length > 0) return { cycle, weekdays: daysOfCycle(cycle, 1) };
  const weekdays = readWeekdays(said);
  if (weekdays.length > 1) return { weekdays };
  // "Each Sunday"
  if (weekdays.length === 1 && /each|every|cada/.test(said)) return { every: { weeks: 1 } };
  // "For the next 30 days"
  const [, days] = /(?<!\d)(1[4-9]|[2-9]\d)\s+(?:days|dias)\b/.exec(said) ?? [];
  if (days) return { length: Math.round(Number(days) / ALL_DAYS.length) };
  const every = EVERY.exec(said);
  if (aWeek && !/^\W*(?:every|each|cada)/.test(said))
    return { timesAWeek: count(aWeek), ...(OF_SESSIONS.test(said) && { isOfSessions: true }) };
  const [, twice] = /x ?(\d)\W*$/.exec(said) ?? [];
  // "Twice before we meet"
  if (/^\W*2\W*$/.test(said)) return { timesAWeek: 2 };
  if (twice) return { timesAWeek: Number(twice) };
  if (/once a week|1 vez (?:por|a la) semana/.test(said)) return { timesAWeek: 1 };
  if (every) return { every: { weeks: /o/.test(every[1] ?? '') ? 2 : Number(every[1] ?? 1) } };
  // "Go up next time" is said once.
  if (/next (?:time|session|workout|visit)|proxima (?:vez|sesion)/.test(said)) return {};
  // "Una vez al día"
  if (ONCE_A_DAY.test(said)) return { weekdays: ALL_DAYS };
  const [, sessions] = SOME_TIMES.exec(said) ?? [];
  if (sessions) return { every: { sessions: Number(sessions) || 2 } };
  if (EACH_TIME.test(said)) return { every: { sessions: 1 } };
  const length = LENGTH.exec(said);
  return length ? { length: count(length) * (length[3]?.startsWith('m') ? WEEKS_OF_MONTH : 1) } : {};
}

/** The days of a week on which "3 days on, 1 off" trains. */
export const daysOfCycle = (cycle: readonly boolean[], week: number): readonly number[] =>
  ALL_DAYS.filter((day) => cycle[((week - 1) * ALL_DAYS.length + day - 1) % cycle.length]);

/** The days of what is done "every other day" and "twice a week". */
export const listDaysOf = ({ weekdays, timesAWeek = 0 }: Often): readonly number[] =>
  weekdays ?? SPREAD[timesAWeek] ?? [];

/** "Three times a day", "4 x day" and "morning and evening": no program has a day twice. */
export const isWithinDay = (text: string): boolean =>
  /(?:every|each|cada)\s+(?:(?:\d+|two|three|four|few|dos|tres|cuatro)\s+)?(?:hours?|horas?)|hourly|(?:times|twice|(?<!\d)[2-9]\s?x?)\s*(?:(?:an?|per|each)\s+|[/x]\s*)day|(?:times|twice|[2-9]\s?x|x\s?[2-9])\s+daily|veces\s+al\s+d[ií]a|(?:morning|ma[ñn]ana)\s+(?:and|y)\s/i.test(
    text,
  );
