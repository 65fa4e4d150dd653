/*
 * Turns a week of sessions into the numbered days of the program. writeWeek decides whether the
 * days are those of the calendar or just the sessions in their order, joinSessions makes one day
 * of several sessions on the same weekday, and writeDay gives each its title and type and has its
 * exercises written by writeEntries.
 */
import type {
  ImportedDay,
  ImportedWeek,
} from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { withoutPieces } from '../../work/entries.ts';
import { ALL_DAYS } from '../../values/readWeekdays.ts';
import { capitalize } from './capitalize.ts';
import { isRecovery, isRestDay } from '../facts/readHead.ts';
import { openSession, type Session, type Week } from '../weeks/Week.ts';
import { writeEntries } from './writeEntries.ts';

const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const WEEKDAYS_IN_SPANISH = ['Lunes', 'Martes', 'Miércoles', 'Jueves', 'Viernes', 'Sábado', 'Domingo'];

/** A week as the program has it, with the days on which one rests. */
export function writeWeek({ number, title, notes, sessions }: Week, isSpanish: boolean): ImportedWeek {
  const rest = openSession({ title: isSpanish ? 'Descanso' : 'Rest' });
  // One session with a weekday is enough to lay the week out by weekdays, with rest on the empty
  // ones. With none, three sessions are simply days 1 to 3.
  const arePlaced = sessions.some(({ weekday }) => weekday !== undefined);
  // "Week 4: rest" takes a week, too.
  const days =
    arePlaced || sessions.length === 0
      ? ALL_DAYS.map((place) => joinSessions(sessions.filter(({ weekday }) => weekday === place)) ?? rest)
      : sessions;
  return {
    weekNumber: number,
    weekTitle: capitalize(title) || null,
    weekContent: withoutPieces(notes).join('\n') || null,
    workoutProgramDays: days.map((session, index) => writeDay(session, number, index + 1, isSpanish)),
  };
}

/** "Monday: chest", and below all days "abs on Mon, Wed and Fri" */
function joinSessions([first, ...others]: readonly Session[]): Session | undefined {
  if (!first || others.length === 0) return first;
  const all = [first, ...others];
  // "Chest" and "Abs" become "Chest + Abs". The title of a rest day is dropped, as something is
  // joined to it, and equal titles are told once.
  const titles = all.flatMap(({ head }) => (isRestDay(head.title) ? [] : head.title || head.name || []));
  return {
    ...first,
    head: { ...first.head, title: [...new Set(titles)].join(' + ') },
    notes: all.flatMap(({ notes }) => notes),
    entries: all.flatMap(({ entries }) => entries),
  };
}

function writeDay(
  { head, entries, notes }: Session,
  weekNumber: number,
  dayNumber: number,
  isSpanish: boolean,
): ImportedDay {
  const said = capitalize(head.title || head.name);
  // Only a head that names this weekday gives its name to an untitled day, 1 being Monday;
  // otherwise it is "Day 1".
  const isNamed = head.weekdays.includes(dayNumber);
  const names = isSpanish ? WEEKDAYS_IN_SPANISH : WEEKDAYS;
  // This counts only for a day without exercises; one with any is a workout, whatever its title.
  const without = isRecovery(said) ? 'ActiveRecovery' : 'Rest';
  return {
    weekNumber,
    dayNumber,
    workoutTitle:
      said || (isNamed ? names[dayNumber - 1] : undefined) || `${isSpanish ? 'Día' : 'Day'} ${dayNumber}`,
    workoutDescription: [...new Set(withoutPieces(notes))].join('\n') || null,
    programDayType: entries.length > 0 ? 'Workout' : without,
    workoutData: writeEntries(entries, isSpanish),
  };
}
