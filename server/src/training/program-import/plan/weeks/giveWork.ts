import { isActivity } from '../../names/isActivity.ts';
import { isCalled } from '../../names/isCalled.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import { type Entry, isMeasured, isOpen } from '../Entry.ts';
import type { Fact, PlanLine } from '../Fact.ts';
import { isCalledSo, isEvent, isRestDay } from '../facts/readHead.ts';
import { addEntry } from './addEntry.ts';
import { findTaking } from './giveSets.ts';
import { isSameExercise } from './isSameExercise.ts';
import { listSessions } from './listSessions.ts';
import { turnOf } from './takeTurns.ts';
import { lastWeekOf, type Session, type Subject, type Week } from './Week.ts';

/** Gives exercises to the sessions of a week that they are for. */
export function giveWork(week: Week, fact: Extract<Fact, { is: 'work' }>, subject: Subject) {
  const { entries, head, when, weeks, line } = fact;
  const runs = entries.map((entry) =>
    head || when || !weeks ? [] : week.sessions.filter((session) => isRunOf(session, entry)),
  );
  // "Week 1: 6x400 m, long run 7 km" is done on two days.
  if (runs.every(({ length }) => length > 0)) {
    for (const [index, entry] of entries.entries())
      for (const session of runs[index] ?? [])
        addEntry(session, structuredClone(entry), week.number, when, subject);
    return;
  }
  // What is done on all Saturdays isn't done on that of the competition, or on one that is off.
  const isForAny = head && (weeks ?? isTaken(head.title));
  const listed = listSessions(week, head).filter(
    (session) =>
      (isForAny || !isTaken(session.head.title)) &&
      (head || !session.head.isOff) &&
      !(when && (isExcepted(line, session) || (OF_INTERVALS.test(line.text) && isPlainRun(session)))),
  );
  const all = listBehind(listed, line);
  // "Week 3: 7 x 3 min" is for the day that has such runs.
  const taking = entries.every(({ exerciseName }) => !exerciseName)
    ? all.filter((session) => entries.some((entry) => findTaking(session, entry, week.number).meant))
    : [];
  const sessions = head || when || taking.length === 0 ? all : taking;
  // "Squat on Monday, bench on Friday" has told who does them where.
  const isTold = (entry: Entry, session: Session) =>
    session.entries.some((one) => isOpen(one) && isSameExercise(one, entry));
  const isKnown = (entry: Entry) => sessions.some((session) => isTold(entry, session));
  // "Week 1: 1x8, deadlift 1x5": who is named isn't one of the others.
  const inOrder = entries.toSorted((one, other) => Number(isKnown(other)) - Number(isKnown(one)));
  const placed = sessions.map((session) =>
    inOrder.filter((entry) => head || when || isTold(entry, session) || !isKnown(entry)),
  );
  const turn = head && turnOf(head);
  for (const [index, session] of sessions.entries())
    for (const { sets, notes, ...entry } of placed[index] ?? []) {
      const own = {
        ...entry,
        sets: [...sets],
        notes: [...notes],
        until: lastWeekOf(fact, week.number),
        ...(turn && { turn }),
      };
      addEntry(session, own, weeks ? week.number : 0, when, subject);
    }
}

const isTaken = (title: string): boolean => isEvent(title) || isRestDay(title);

const REPEATED =
  /(?<!\p{L})(?:intervals?|speed|track|reps|repeats|series|fartlek|hills?|velocidad|pista|cuestas)(?!\p{L})/iu;

/** Whether sets are for the run of this day: "long run 7k" for one that is called so, and "6x400 m" for the intervals. */
function isRunOf({ head, entries }: Session, { called, exerciseName, sets }: Entry): boolean {
  const names = [head.title, ...entries.map((entry) => entry.called)].filter(Boolean);
  if (!sets.some(isMeasured)) return false;
  return exerciseName
    ? called.includes(' ') && names.some((name) => isCalledSo(name, called))
    : sets.length > 1 && names.some((name) => REPEATED.test(name));
}

const BEHIND =
  /(?<!\p{L})(?:after|tras|despu[eé]s\s+de)\s+(?:the\s+|your\s+|los\s+|las?\s+|el\s+)?(\p{L}[\p{L}\s-]*)/iu;

/** "After the squats: dips" is for the days that have squats. */
function listBehind(sessions: readonly Session[], { text }: PlanLine): readonly Session[] {
  const [, name] = BEHIND.exec(text) ?? [];
  const own = sessions.filter(
    ({ entries }) => name && entries.some(({ exerciseName }) => isCalled(exerciseName, name)),
  );
  return own.length > 0 ? own : sessions;
}

/** "2 km warm-up before the intervals" and "when there are intervals" */
const OF_INTERVALS =
  /(?<!\p{L})(?:intervals?|track|reps|repeats|(?:las|de)\s+series|pista)(?!\p{L})(?!.*(?:tempo|threshold|umbral|race\s+pace))/iu;
const isPlainRun = ({ entries }: Session): boolean => {
  const runs = entries.filter((entry) => isActivity(entry.exerciseName));
  return runs.length > 0 && runs.every(({ sets }) => sets.filter(isMeasured).length < 2);
};

const EXCEPT =
  /(?<!\p{L})(?:except|but\s+not|not|menos|salvo|excepto)\s+(?:on\s+|after\s+|the\s+|los\s+|el\s+)*(.+)$/iu;

/** "20 min of cardio after weights, except legs" */
function isExcepted({ text }: PlanLine, { head, weekday }: Session): boolean {
  const [, name = ''] = EXCEPT.exec(text) ?? [];
  return isCalledSo(name, head.title) || readWeekdays(name).includes(weekday ?? 0);
}
