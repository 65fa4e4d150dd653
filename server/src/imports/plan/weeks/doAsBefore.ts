import { isOpen } from '../Entry.ts';
import { isSameExercise } from './addEntry.ts';
import type { Session, Week } from './Week.ts';

/** "Keep stage 3 going once a week" is done on other days than in that stage. */
export function releaseDays(week: Week) {
  const keyOf = ({ entries }: Session) => entries.map(({ called }) => called).join();
  const keys = week.sessions.map(keyOf);
  week.sessions = week.sessions
    .filter((_session, index) => keys.indexOf(keys[index] ?? '') === index)
    .map((session) => ({ ...session, weekday: undefined, head: { ...session.head, weekdays: [] } }));
}

/** "In January squat 4x5, and keep the press-ups" leaves their sets as they were. */
export function doAsBefore(week: Week, last: Week) {
  const known = last.sessions.flatMap(({ entries }) => entries).filter((entry) => !isOpen(entry));
  for (const entry of week.sessions.flatMap(({ entries }) => entries)) {
    const same = known.find((one) => isSameExercise(one, entry));
    if (same && isOpen(entry) && entry.notes.length === 0 && !entry.group) {
      const { exerciseName, called, sets, isCounted, notes } = structuredClone(same);
      Object.assign(entry, { exerciseName, called, sets, isCounted, notes });
    }
  }
}
