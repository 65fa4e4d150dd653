import type { Workout } from '../workout/Workout.ts';
import { getOrderedProgramDays, getUsableWorkoutId, isActionableProgramDay } from './programDays.ts';
import { activeProgramTimeOff, type ProgramTimeOff } from './programTimeOff.ts';
import type { ProgramWeek } from './WorkoutProgram.ts';

export interface FlatProgramDay {
  day: Workout;
  weekNumber: number;
  dayNumber: number;
  /** From 1 through the whole program, as a person's place in it counts. */
  absoluteDay: number;
}

export const flattenProgramDays = (weeks: readonly ProgramWeek[] | null | undefined): FlatProgramDay[] =>
  getOrderedProgramDays({ programWeeks: [...(weeks ?? [])] }).map(({ day, ordinal }) => ({
    day,
    weekNumber: day.weekNumber ?? 1,
    dayNumber: day.dayNumber ?? ordinal,
    absoluteDay: ordinal,
  }));

export interface ScheduleEntry {
  /** YYYY-MM-DD. */
  dateKey: string;
  /** Null for a workout that is no day of the program any more. */
  absoluteDay: number | null;
  title: string;
  status: 'completed' | 'today' | 'upcoming';
  day: Workout | null;
}

interface ScheduleOptions {
  weeks: readonly ProgramWeek[] | null | undefined;
  /** How many days lie behind the person. */
  cursor: number;
  timeOff?: ProgramTimeOff | null | undefined;
  /** YYYY-MM-DD. */
  today: string;
  /** The program's finished logs: days stand on the dates on which they were really done. */
  finished?: readonly FinishedDay[];
}

export interface FinishedDay {
  dateKey: string;
  /** The program day's id. */
  workoutId: string;
  title: string;
}

/**
 * Finished days on the dates on which they were done, and those ahead one a day from today, breaks left out. Who has
 * trained today goes on tomorrow, or after the days of rest.
 */
export function buildProgramSchedule({
  weeks,
  cursor,
  timeOff,
  today,
  finished = [],
}: ScheduleOptions): ScheduleEntry[] {
  const days = flattenProgramDays(weeks);
  const done = finished.map(({ dateKey, workoutId, title }): ScheduleEntry => {
    const match = days.find(({ day }) => getUsableWorkoutId(day.workoutId) === workoutId);
    return {
      dateKey,
      absoluteDay: match?.absoluteDay ?? null,
      title: match?.day.workoutTitle?.trim() || title,
      status: 'completed',
      day: match?.day ?? null,
    };
  });
  let dateKey = done.some((entry) => entry.dateKey === today) ? nextDay(today) : today;
  const ahead: ScheduleEntry[] = [];
  const left = days.filter(({ absoluteDay }) => absoluteDay > cursor);
  for (const { day, absoluteDay } of [...restsFrom(dateKey, days, cursor, done), ...left]) {
    const resumed = afterBreaks(dateKey, timeOff);
    if (!resumed) break; // nobody knows yet when training goes on
    dateKey = resumed;
    ahead.push({
      dateKey,
      absoluteDay,
      title: day.workoutTitle?.trim() ?? '',
      status: dateKey === today ? 'today' : 'upcoming',
      day,
    });
    dateKey = nextDay(dateKey);
  }
  return [...done, ...ahead];
}

/** A person's place moves past days of rest at once. These still lie between the last workout and the next. */
function restsFrom(
  dateKey: string,
  days: readonly FlatProgramDay[],
  cursor: number,
  done: readonly ScheduleEntry[],
): FlatProgramDay[] {
  const last = done.reduce<ScheduleEntry | undefined>(
    (latest, entry) => (latest && latest.dateKey > entry.dateKey ? latest : entry),
    undefined,
  );
  const since = last?.absoluteDay ?? cursor;
  const between = days.filter(({ absoluteDay }) => absoluteDay > since && absoluteDay <= cursor);
  if (!last || between.some(({ day }) => isActionableProgramDay(day))) return [];
  const rested = (Date.parse(dateKey) - Date.parse(nextDay(last.dateKey))) / DAY_MS;
  return between.slice(Math.max(0, rested));
}

export const isRestScheduleEntry = ({ day }: ScheduleEntry) => day !== null && !isActionableProgramDay(day);

const DAY_MS = 86_400_000;

export const nextDay = (dateKey: string, days = 1) =>
  new Date(Date.parse(`${dateKey}T00:00:00Z`) + days * DAY_MS).toISOString().slice(0, 10);

function afterBreaks(dateKey: string, timeOff: ProgramTimeOff | null | undefined): string | null {
  const period = activeProgramTimeOff(timeOff, dateKey);
  if (!period) return dateKey;
  return period.resumeOn ? afterBreaks(period.resumeOn, timeOff) : null;
}
