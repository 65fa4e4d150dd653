import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { readRest } from '../../values/readRest.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import type { Fact, PlanLine } from '../Fact.ts';
import { LEAST_LEFT, listLeft } from '../facts/listRemarks.ts';
import { areAll, findMeant } from './findMeant.ts';
import { isRace } from './holdEvents.ts';
import { isAdvice, isSmallTalk } from './isAdvice.ts';
import { readBehind } from '../facts/readRests.ts';
import { holdsIn, isOfDay, type Session, type Week } from './Week.ts';

const FULL_NAME =
  /(?<!\p{L})(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?)(?!\p{L})/giu;

const ANSWER = /^\W*(?:yes|yep|no|nope|only|s[ií])(?!\p{L})/iu;

/** "Hi Priya," and "Cheers, Tom" say nothing. */
const LEAST_WORDS = 4;
const countWords = (text: string): number => text.match(/[\p{L}\d]+/gu)?.length ?? 0;

export interface Kept {
  /** What is said of all, once. */
  description: string[];
  /** What asked for something and changed nothing. */
  unread: string[];
}

/** What a line asks for by itself. */
const asks = ({ marks }: PlanLine): boolean =>
  marks.some(({ tag, text }) =>
    // "Take as long as you like"
    tag === 'rest'
      ? readRest(text).length > 0
      : ['sets', 'reps', 'load', 'step', 'time', 'distance', 'rounds'].includes(tag),
  );

const isHeard = (fact: Fact): boolean => fact.isHeard === true;

/** Keeps the lines that no set can hold as they were written: beside their exercise, on their day, or on all days. */
export function keepNotes(weeks: readonly Week[], facts: readonly Fact[]): Kept {
  const kept: Kept = { description: [], unread: [] };
  const lines = Map.groupBy(facts, ({ line }) => line);
  const order = [...lines.keys()];
  for (const [line, told] of lines) {
    // Of "squat 140, bench 100" the maximum of a lift that nobody does says nothing.
    const isNeedless = (fact: Fact) =>
      fact.is === 'said' && Boolean(fact.saying.sets?.trainingMaxKg) && told.some(isHeard);
    const isLeft = told.some(
      (fact) =>
        fact.is === 'note' ||
        ((fact.is === 'said' || fact.is === 'rest') && !fact.isHeard && !isNeedless(fact)),
    );
    if (!isLeft) continue;
    const isDone = told.some((fact) => fact.is === 'rest' && fact.isHeard);
    if (asks(line) && !isDone) kept.unread.push(line.text.trim());
    // "Can I add curls?" stands with its answer.
    const isAsked = line.text.endsWith('?') && ANSWER.test(order[order.indexOf(line) + 1]?.text ?? '');
    // "Hi-vis on Tuesday, it's getting dark" and "the long run is between 5:45 and 6:00"
    const isPlaced =
      !isSmallTalk(line.text) &&
      (told.some(({ head }) => head) ||
        (line.role === 'rule' && hasTag(line, 'exercise', 'of') && listLeft(line, 2).length > 0) ||
        isOfSomeDays(line, weeks));
    if (isAsked || isPlaced || asks(line) || hasTag(line, 'note') || isAdvice(line.text))
      keep(weeks, line, told, kept);
    else if (countWords(line.text) >= LEAST_WORDS) kept.description.push(line.text.trim());
  }
  return kept;
}

/** Titles are often written out. */
const LEAST_OF_TITLE = 7;

/** "Tuesdays we meet at the track": what stands between the marks of rules and heads, and was kept nowhere. */
export const listLost = (lines: readonly PlanLine[], kept: string): string[] =>
  lines.flatMap(({ role, text, marks }) => {
    if (role === 'talk' || role === 'work' || role === 'more') return [];
    const least = role === 'title' ? LEAST_OF_TITLE : LEAST_LEFT;
    const isLost = listLeft({ text, marks }, least).some((gap) => !kept.includes(gap));
    return isLost && !kept.includes(text.trim()) && !isSmallTalk(text) ? [text.trim()] : [];
  });

/** "Left leg only, except for the bridges" */
const EXCEPT = /[(,]\s*(?:but\s+)?(?:not|except|salvo|menos)\s+(?:(?:for|on|the|en|el|la|los|las)\s+)*$/iu;

/** "If you are tired on Monday" */
const listWeekdays = (line: PlanLine): number[] =>
  // "Add one on the Monday and 2 min on the Wednesday"
  (hasTag(line, 'day')
    ? [...listTexts(line, 'day'), ...listTexts(line, 'of')]
    : (line.text.match(FULL_NAME) ?? [])
  ).flatMap((day) => readWeekdays(day));

const CLOCK = /\d[:.]\d\d(?!\d)|\d\s*[ap]m(?!\p{L})/iu;
/** "We run on Mondays and Wednesdays" tells the days that there are, and "we meet at 7 on Mondays" more of them. */
function isOfSomeDays(line: PlanLine, weeks: readonly Week[]): boolean {
  const named = listWeekdays(line);
  const trained = new Set(weeks.flatMap(({ sessions }) => sessions.flatMap(({ weekday }) => weekday ?? [])));
  const own = [...trained].filter((weekday) => named.includes(weekday));
  return own.length > 0 && (own.length < trained.size || CLOCK.test(line.text));
}

const OF_USUAL = /(?<!\p{L})(?:easy|slow(?:ly)?|long|suaves?|lent[oa]s?|larg[oa]s?)(?!\p{L})/iu;

function keep(weeks: readonly Week[], line: PlanLine, facts: readonly Fact[], { description }: Kept) {
  const text = line.text.trim();
  const [place] = facts;
  const left = facts.filter((fact) => fact.is === 'note' || !fact.isHeard);
  const meant = weeks.filter(({ number }) => left.some((fact) => holdsIn(fact, number, weeks.length)));
  const marks = line.marks.filter(({ start }) => !EXCEPT.test(line.text.slice(0, start)));
  const names = [...listTexts({ marks }, 'exercise'), ...listTexts({ marks }, 'of')].filter(
    // "30 s between rounds" names nobody.
    (name) => !areAll(name) && !(hasTag(line, 'rest') && readBehind(name)),
  );
  const weekdays = listWeekdays(line);
  const isToldFor = (session: Session) =>
    isOfDay(place?.head, session) && (weekdays.length === 0 || weekdays.includes(session.weekday ?? 0));
  let isKept = false;
  for (const week of meant) {
    const sessions = week.sessions.some(isToldFor) ? week.sessions.filter(isToldFor) : week.sessions;
    const checks = names.map((name) => findMeant(name, sessions));
    for (const session of sessions) {
      const entries = session.entries.filter((entry) => checks.some((isMeant) => isMeant(entry, session)));
      for (const entry of entries) entry.notes.push(text.replace(/[.!]$/, ''));
      isKept ||= entries.length > 0;
    }
  }
  if (isKept) return;
  // "On Saturday do it again with 42.5 kg" is told where no Saturday is.
  const own = weekdays.filter((weekday) =>
    meant.some(({ sessions }) =>
      sessions.some((session) => session.weekday === weekday && isOfDay(place?.head, session)),
    ),
  );
  const isPlaced = own.length > 0 || place?.head !== undefined;
  // What is said of weeks that nobody trains in still stands somewhere.
  if (meant.length === 0) description.push(text);
  else if (!isPlaced && place?.weeks) for (const week of meant) week.notes.push(text);
  else if (!isPlaced && line.role !== 'part' && line.role !== 'day') description.push(text);
  for (const { sessions } of meant)
    for (const session of sessions) {
      const isOfHead = isOfDay(place?.head, session);
      const isOwn = own.length > 0 ? own.includes(session.weekday ?? 0) : isOfHead;
      // "Sundays slow" is no word for the race.
      const isOther = !place?.head && OF_USUAL.test(text) && session.entries.some(isRace);
      if (isOwn && !isOther && (session.entries.length > 0 || (place?.head && isOfHead)))
        session.notes.push(text);
    }
}
