import type { Fact } from '../Fact.ts';
import { isRestDay } from '../facts/readHead.ts';
import { isRace } from './addEntry.ts';
import { isOfDay } from './isOfDay.ts';
import type { Session, Week } from './Week.ts';

/** "Dips in weeks 1-3" are over, and what is told of all weeks or of each goes on. */
export function endSome(week: Week, facts: readonly Fact[]) {
  const entries = week.sessions.flatMap((session) => session.entries);
  const goesOn =
    entries.some(({ isMain, until = Infinity }) => isMain && until >= week.number) ||
    facts.some(
      (fact) =>
        fact.is === 'work' && !fact.weeks && (fact.head ?? fact.entries.some((one) => one.exerciseName)),
    );
  if (!goesOn) return;
  for (const session of week.sessions) {
    session.entries = session.entries.filter(({ until = Infinity }) => until >= week.number);
    for (const entry of session.entries)
      if (entry.further && entry.further.until < week.number) delete entry.further;
  }
}

/** "Thursdays (weeks 1 to 5)" are over then, if other days go on. */
export function endDays(week: Week, own: readonly Fact[]) {
  const goesOn = (session: Session) =>
    !session.head.isOfWeeks || own.some(({ is, head }) => is === 'day' && isOfDay(head, session));
  const left = week.sessions.filter(goesOn);
  if (left.some(({ entries }) => entries.length > 0)) week.sessions = left;
  // "Week 2: the same, but Saturday rest and Sunday race"
  const free = own.flatMap(({ is, head }) => {
    const isFree =
      is === 'day' && head && (isRestDay(head.title) || isRace({ called: head.title, notes: [] }));
    return isFree && !own.some((fact) => fact.is === 'work' && fact.head === head) ? [head] : [];
  });
  for (const session of week.sessions) if (free.some((head) => isOfDay(head, session))) session.entries = [];
}
