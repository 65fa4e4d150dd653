import { has, isOpen } from '../Entry.ts';
import type { Fact } from '../Fact.ts';
import { isRestDay } from '../facts/readHead.ts';
import { isSameExercise } from './isSameExercise.ts';
import { isOfDay, listEntries, type Session, type Week } from './Week.ts';

/** "Dips in weeks 1-3" are over, and what is told of all weeks or of each goes on. */
export function endSome(week: Week, facts: readonly Fact[]) {
  const goesOn =
    listEntries(week.sessions).some(({ isMain }) => isMain) ||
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

/** "Thursdays (weeks 1 to 5)" are over then, if other days go on, and "the same, but Saturday rest" has a free Saturday. */
export function endDays(week: Week, own: readonly Fact[]) {
  const days = own.filter(({ is }) => is === 'day');
  const left = week.sessions.filter(
    (session) => !session.head.isOfWeeks || days.some(({ head }) => isOfDay(head, session)),
  );
  if (listEntries(left).length > 0) week.sessions = left;
  const free = days.filter(({ head }) => isRestDay(head?.title ?? ''));
  for (const session of week.sessions)
    if (free.some(({ head }) => isOfDay(head, session))) session.entries = [];
}

/** "Keep stage 3 going once a week" is done on other days than in that stage. */
export function releaseDays(week: Week) {
  const keyOf = ({ entries }: Session) => entries.map(({ called }) => called).join();
  const alike = [...Map.groupBy(week.sessions, keyOf).values()];
  week.sessions = alike
    .flatMap((sessions) => sessions.slice(0, 1))
    .map((session) => ({ ...session, weekday: undefined, head: { ...session.head, weekdays: [] } }));
}

/** "In January squat 4x5, and keep the press-ups" leaves their sets as they were. */
export function keepSets(week: Week, last: Week) {
  const known = listEntries(last.sessions).filter((entry) => !isOpen(entry));
  for (const entry of listEntries(week.sessions)) {
    const same = known.find((one) => isSameExercise(one, entry));
    if (!same || !isOpen(entry) || entry.notes.length > 0 || entry.group) continue;
    const { exerciseName, called, sets, isCounted, notes } = structuredClone(same);
    Object.assign(entry, { exerciseName, called, sets, isCounted, notes });
  }
}

/** "RPE 8" and "leave one more in the tank" */
export const isOfEffort = (fact: Fact): boolean =>
  fact.is === 'said' &&
  (fact.saying.change?.by?.unit === 'RPE' || fact.saying.sets?.sets.some((set) => has(set, 'RPE')) === true);

/** Takes from each set how hard it is. */
export function forgetEfforts({ sessions }: Week) {
  for (const entry of listEntries(sessions))
    entry.sets = entry.sets.map((set) => ({
      ...set,
      target: Object.fromEntries(Object.entries(set.target).filter(([key]) => key !== 'RPE')),
    }));
}
