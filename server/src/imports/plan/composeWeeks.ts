/*
 * Builds the weeks of a plan one after another from facts that may each be limited to certain
 * weeks. A week is either told anew, from the general facts and its own, or is a copy of an
 * earlier week to which its own new facts are added. Within a week the facts are told kind by
 * kind, because repeating a session needs the work to be there, and sayings need the finished
 * sessions. The sessions are changed in place throughout, so whatever is taken from another week
 * or session is cloned first.
 */
import { checkTime } from '../limitTime.ts';
import { readWeekdays } from '../values/readWeekdays.ts';
import { readWeeks } from '../values/readWeeks.ts';
import { applySaying } from './applySaying.ts';
import { type Entry, isMeasured } from './Entry.ts';
import type { Fact, Head } from './Fact.ts';
import { isCalledSo, isRestDay } from './readHead.ts';
import { addEntry, type Subject } from './tellSession.ts';
import { createCopier, openSession, type Session, type Week } from './Week.ts';

type FactOf<Is extends Fact['is']> = Extract<Fact, { is: Is }>;

/** In this order facts are told: the days, what is done in them, which of them are alike, and what is said of all that. */
const ORDER: readonly Fact['is'][] = ['title', 'day', 'work', 'same', 'said'];

/** Each week of the plan, with what holds in it. A week that tells no exercises goes on from the one before it. */
export function composeWeeks(facts: readonly Fact[], length: number, subject: Subject): Week[] {
  const weeks: Week[] = [];
  // Each week gets the ones already built, so they have to be composed in rising order.
  for (let number = 1; number <= length; number += 1) weeks.push(composeWeek(facts, number, length, weeks, subject));
  return weeks;
}

const isNamed = (fact: Fact) =>
  fact.is === 'work' ? fact.entries.some(({ exerciseName }) => exerciseName) || fact.head : fact.is === 'day' && fact.head?.title;

function composeWeek(
  facts: readonly Fact[],
  number: number,
  length: number,
  before: readonly Week[],
  subject: Subject,
): Week {
  checkTime();
  // A fact without weeks holds in no week by this test. It is told only where a week is built
  // anew, and reaches the others through the copy.
  const holds = (week: number) => (fact: Fact) => fact.weeks?.(length).includes(week) ?? false;
  const own = facts.filter(holds(number));
  const same = own.find((fact): fact is FactOf<'same'> => fact.is === 'same' && !fact.head);
  const [as] = same ? (readWeeks(same.as)?.(length) ?? []) : [];
  // "Same as week 2" takes before[1]. If no such week is built yet, the latest one that isn't
  // easier is taken, so that a plan doesn't go on from its light week.
  const last = before[(as ?? 0) - 1] ?? before.findLast(({ isEasier }) => !isEasier) ?? before.at(-1);
  // Where some work is told for all weeks, the first week with named exercises adds them to its
  // copy. Only when an earlier week had named ones too does the next start anew, without that
  // week's exercises.
  const isAnew = !same && own.some(isNamed) && (!facts.some((fact) => fact.is === 'work' && !fact.weeks) || before.some((week) => facts.filter(holds(week.number)).some(isNamed)));
  if (!last || isAnew) {
    const week: Week = { number, title: '', notes: [], sessions: [], isEasier: false };
    tellWeek(week, facts.filter((fact) => !fact.weeks || own.includes(fact)), subject);
    return week;
  }
  // Title and notes are emptied, which is why title facts are told again below even if they held
  // in the copied week.
  const week: Week = { ...structuredClone(last), number, title: '', notes: [], isEasier: false, ...(as && { weightsOf: as }) };
  // "Weeks 3 and 4: 5 kg more" are added once.
  tellWeek(week, own.filter((fact) => !holds(last.number)(fact) || fact.is === 'title'), subject);
  return week;
}

/** Sets look for the exercises that are told, and what each session ends with comes last. */
const rankOf = (fact: Fact): number =>
  fact.is !== 'work'
    ? 0
    : fact.when
      ? 2
      : fact.entries.some(({ exerciseName, sets }) => exerciseName || (sets.some(isMeasured) && (fact.head ?? !fact.weeks)))
        ? 0
        : 1;

function tellWeek(week: Week, facts: readonly Fact[], subject: Subject) {
  const copy = createCopier();
  for (const is of ORDER) {
    if (is === 'same') callSessions(week);
    // The sort is stable, so facts of equal rank keep the order in which they were written.
    for (const fact of facts.filter((one) => one.is === is).toSorted((one, other) => rankOf(one) - rankOf(other)))
      tellFact(week, fact, copy, subject);
  }
}

function tellFact(week: Week, fact: Fact, copy: (entry: Entry) => Entry, subject: Subject) {
  switch (fact.is) {
    case 'title':
      // The first title told wins.
      week.title ||= fact.title;
      break;
    case 'day':
      // Called just to open the sessions. The work told later finds them in the order of the days.
      listSessions(week, fact.head);
      break;
    case 'work':
      addWork(week, { ...fact, entries: fact.entries.map(copy) }, subject);
      break;
    case 'same':
      if (fact.head) repeatSession(week, fact);
      break;
    case 'said':
      // The mark is set on the fact itself, which all weeks share: once heard in one week, it
      // stays heard.
      if (applySaying(week, fact, subject)) fact.isHeard = true;
      break;
    case 'often':
    case 'note':
      break;
  }
}

/** The sessions that a head opens, or that are called so by now. Without one, all that there are. */
function listSessions(week: Week, head: Head | undefined): Session[] {
  const { sessions } = week;
  if (!head) {
    // This is also true of an empty list, so work without any day gets one unnamed session, as
    // does work beside nothing but rest days.
    if (sessions.every((session) => isRestDay(session.head.title))) sessions.push(openSession({ id: 0, weekdays: [], name: '', title: '' }));
    return sessions;
  }
  const find = (weekday?: number) =>
    sessions.find((one) =>
      weekday ? one.weekday === weekday : one.head.id === head.id || (head.name !== '' && one.head.name === head.name),
    );
  // A head for Monday and Thursday gives two sessions, and one without weekdays is looked up once,
  // by id or name.
  return (head.weekdays.length > 0 ? head.weekdays : [undefined]).map((weekday) => {
    const known = find(weekday);
    if (known) {
      known.head = { ...known.head, title: known.head.title || head.title };
      return known;
    }
    const session = openSession(head, weekday);
    sessions.push(session);
    return session;
  });
}

function addWork(week: Week, { entries, head, when, weeks }: FactOf<'work'>, subject: Subject) {
  // Work without a head goes into each session except rest days. A head that names a rest day
  // still gets its work.
  const sessions = listSessions(week, head).filter((session) => head ?? !isRestDay(session.head.title));
  // Each session needs its own lists of sets and notes, or what is added on one day would show up
  // on the others.
  for (const session of sessions)
    for (const entry of sessions.length > 1 ? entries.map((one) => ({ ...one, sets: [...one.sets], notes: [...one.notes] })) : entries) addEntry(session, entry, weeks ? week.number : 0, when, subject);
}

/** "Fri: upper A" is the upper A of Monday, or one that is written down below all days. */
function callSessions(week: Week) {
  const used = new Set<Session>();
  for (const session of week.sessions) {
    const { head, entries } = session;
    const called = head.title || head.name;
    if (entries.length > 0 || !called || isRestDay(called)) continue;
    // The name is first looked for in the other session's name and title, then the other way
    // round, by title alone.
    const same = week.sessions.find(
      (one) => one !== session && one.entries.length > 0 && isCalledSo(`${one.head.name} ${one.head.title}`, called),
    ) ?? week.sessions.find((one) => one !== session && one.entries.length > 0 && one.head.title && isCalledSo(called, one.head.title));
    if (!same) continue;
    session.entries = structuredClone(same.entries);
    session.head = { ...head, title: same.head.title || head.title };
    // A session without a weekday was only the description of this one. It is removed after the
    // loop, so that further days can still copy it.
    if (same.weekday === undefined && session.weekday !== undefined) used.add(same);
  }
  week.sessions = week.sessions.filter((session) => !used.has(session));
}

/** "Friday: same as Monday". Without a day it is the one before. */
function repeatSession(week: Week, { head, as }: FactOf<'same'>) {
  const weekdays = readWeekdays(as);
  for (const session of listSessions(week, head)) {
    // Work of its own goes before the repetition.
    if (session.entries.length > 0) continue;
    const others = week.sessions.filter((one) => one !== session && one.entries.length > 0);
    // A weekday is tried first, then a name, then the last other session that has entries.
    const same =
      others.find(({ weekday }) => weekdays.includes(weekday ?? 0)) ??
      others.find((one) => isCalledSo(as, one.head.name || one.head.title)) ??
      others.at(-1);
    session.entries = structuredClone(same?.entries ?? []);
  }
}
