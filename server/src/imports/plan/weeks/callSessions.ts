import type { Fact } from '../Fact.ts';
import { isCalledSo, isRestDay } from '../facts/readHead.ts';
import { isSameExercise } from './addEntry.ts';
import type { Session, Week } from './Week.ts';

/** "The first one on Monday and Thursday, the second on Tuesday" */
const ORDINALS = [/first|primer/i, /second|segund/i, /third|tercer/i];

/** What all days begin or end with tells nothing of one. */
const isTold = ({ entries }: Session): boolean => entries.some(({ isFrame }) => !isFrame);

/** "Fri: upper A" is the upper A of Monday, or one that is written down below all days. */
export function callSessions(week: Week, facts: readonly Fact[]) {
  const used = new Set<Session>();
  const told = week.sessions.filter(isTold);
  const free = told.filter(({ weekday }) => !weekday);
  const placed = week.sessions.map(({ weekday }) => weekday);
  // "Mon, Wed and Fri, and push again on Saturday" has days for all of them.
  const areFree = facts.some(
    (fact) =>
      fact.is === 'often' &&
      (fact.often.weekdays ?? []).filter((weekday) => !placed.includes(weekday)).length >= free.length,
  );
  for (const session of week.sessions) {
    const { head } = session;
    const called = head.title || head.name;
    if (isTold(session) || !called || isRestDay(called)) continue;
    const same =
      told.find((one) => isCalledSo(`${one.head.name} ${one.head.title}`, called)) ??
      told.find((one) => one.head.title && isCalledSo(called, one.head.title)) ??
      free[ORDINALS.findIndex((ordinal) => ordinal.test(called))];
    if (!same) continue;
    const own = session.entries.filter((entry) => !same.entries.some((one) => isSameExercise(one, entry)));
    session.entries = [...structuredClone(same.entries), ...own];
    // "Upper (heavy)" says more than "upper".
    const title = isCalledSo(head.title, same.head.title) ? head.title : same.head.title;
    session.head = { ...head, title: title || head.title };
    if (same.weekday === undefined && session.weekday !== undefined && !areFree) used.add(same);
  }
  week.sessions = week.sessions.filter((session) => !used.has(session));
}
