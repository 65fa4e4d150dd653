/*
 * Turns a program's weeks and a person's place in them into weeks of days with a status, along
 * with totals for the workouts. The days come flattened and numbered through the program, get
 * their status from the cursor and the completed ids, and are then gathered into weeks again. A
 * second function cuts a window of weeks out of that result.
 */
import type { ProgramDayType, Workout } from '../workout/Workout.ts';
import { isWorkoutProgramDay } from './programDays.ts';
import { flattenProgramDays } from './programSchedule.ts';
import type { ProgramWeek } from './WorkoutProgram.ts';

/**
 * The current day is the one right after the cursor, even if it is a day of rest.
 */
type GridDayStatus = 'completed' | 'skipped' | 'current' | 'upcoming';

export interface ProgramGridDay {
  absoluteDay: number;
  dayNumber: number;
  isWorkout: boolean;
  dayType: ProgramDayType;
  status: GridDayStatus;
  day: Workout;
}

export interface ProgramGridWeek {
  weekNumber: number;
  days: ProgramGridDay[];
}

export interface ProgramProgressGrid {
  weeks: ProgramGridWeek[];
  completedWorkouts: number;
  totalWorkouts: number;
  /** A whole number up to 100. */
  percent: number;
  /**
   * The last week once no day is current; null for a program without days.
   */
  currentWeekNumber: number | null;
}

/** Each day of a program with its state. Without ids, all days behind the person count as done. */
export function buildProgramProgressGrid(
  programWeeks: readonly ProgramWeek[] | null = [],
  cursor = 0,
  completedIds?: Iterable<string> | null,
): ProgramProgressGrid {
  // An empty list is not the same as none: it makes each workout behind the cursor skipped,
  // whereas null makes them completed.
  const completed = completedIds ? new Set(completedIds) : null;
  const weeks: ProgramGridWeek[] = [];
  for (const { day, weekNumber, dayNumber, absoluteDay } of flattenProgramDays(programWeeks)) {
    const isWorkout = isWorkoutProgramDay(day);
    const isSkipped = isWorkout && completed !== null && !completed.has(day.workoutId ?? '');
    const status = absoluteDay <= cursor ? (isSkipped ? 'skipped' : 'completed') : 'upcoming';
    const gridDay: ProgramGridDay = {
      absoluteDay,
      dayNumber,
      isWorkout,
      dayType: day.programDayType ?? (isWorkout ? 'Workout' : 'Empty'),
      status: absoluteDay === cursor + 1 ? 'current' : status,
      day,
    };
    const week = weeks.at(-1);
    if (week?.weekNumber === weekNumber) week.days.push(gridDay);
    else weeks.push({ weekNumber, days: [gridDay] });
  }
  const workouts = weeks.flatMap(({ days }) => days.filter(({ isWorkout }) => isWorkout));
  // With ids, a workout done ahead of the cursor counts too, although its status is not
  // "completed".
  const completedWorkouts = workouts.filter(({ day, status }) =>
    completed ? completed.has(day.workoutId ?? '') : status === 'completed',
  ).length;
  const current = weeks.find(({ days }) => days.some(({ status }) => status === 'current'));
  return {
    weeks,
    completedWorkouts,
    totalWorkouts: workouts.length,
    percent: workouts.length > 0 ? Math.round((completedWorkouts / workouts.length) * 100) : 0,
    currentWeekNumber: (current ?? weeks.at(-1))?.weekNumber ?? null,
  };
}

/** So many weeks around the present one. */
export function getCollapsedProgressWeeks(
  { weeks, currentWeekNumber }: Pick<ProgramProgressGrid, 'weeks' | 'currentWeekNumber'>,
  count: number,
): ProgramGridWeek[] {
  const current = weeks.findIndex(({ weekNumber }) => weekNumber === currentWeekNumber);
  // Starts one week before the present one, but early enough to fill the window: of 10 weeks with
  // count 4, index 5 starts at 4 and index 9 at 6. Zero catches a program shorter than the window.
  const start = Math.max(0, Math.min(current - 1, weeks.length - count));
  return weeks.slice(start, start + count);
}
