import type { Workout } from '../workout/Workout.ts';
import type { WorkoutProgram } from './WorkoutProgram.ts';

const NIL_ID = '00000000-0000-0000-0000-000000000000';

/** The id, or empty where a record names none. */
export function getUsableWorkoutId(workoutId: string | null | undefined): string {
  const id = workoutId?.trim() ?? '';
  return id === NIL_ID ? '' : id;
}

export interface OrderedDay {
  day: Workout;
  /** From 1 through the whole program. */
  ordinal: number;
}

/**
 * All days, week by week. A day that doesn't say its week or number takes them from its place, since a log knows its day
 * by them alone.
 */
export function getOrderedProgramDays(program: WorkoutProgram | null | undefined): OrderedDay[] {
  const byNumber = (a: number | null | undefined, b: number | null | undefined) => (a ?? 0) - (b ?? 0);
  return [...(program?.programWeeks ?? [])]
    .sort((a, b) => byNumber(a.weekNumber, b.weekNumber))
    .flatMap((week, weekIndex) =>
      [...(week.workoutProgramDays ?? [])]
        .sort((a, b) => byNumber(a.dayNumber, b.dayNumber))
        .map((day, dayIndex) => withNumbers(day, week.weekNumber ?? weekIndex + 1, dayIndex + 1)),
    )
    .map((day, index) => ({ day, ordinal: index + 1 }));
}

const withNumbers = (day: Workout, weekNumber: number, dayNumber: number): Workout =>
  day.weekNumber && day.dayNumber
    ? day
    : { ...day, weekNumber: day.weekNumber || weekNumber, dayNumber: day.dayNumber || dayNumber };

/** The first day that has this workout. */
export function getProgramDayOrdinal(
  program: WorkoutProgram | null | undefined,
  workoutId: string | null | undefined,
): number | null {
  const id = getUsableWorkoutId(workoutId);
  if (!id) return null;
  return (
    getOrderedProgramDays(program).find(({ day }) => getUsableWorkoutId(day.workoutId) === id)?.ordinal ??
    null
  );
}

/** There is something to do on that day. */
export function isActionableProgramDay(day: Workout | null | undefined): boolean {
  if (!day) return false;
  const { programDayType } = day;
  return programDayType
    ? programDayType !== 'Rest' && programDayType !== 'Empty'
    : Boolean(day.workoutData?.length);
}

/** Whether the day shows as a workout. Other days are a row that says what they are. */
export const isWorkoutProgramDay = (day: Workout | null | undefined): boolean =>
  day?.programDayType ? day.programDayType === 'Workout' : isActionableProgramDay(day);

export const countActionableProgramDays = (program: WorkoutProgram | null | undefined) =>
  getOrderedProgramDays(program).filter(({ day }) => isActionableProgramDay(day)).length;

export const getNextActionableDay = (days: readonly OrderedDay[], after: number) =>
  days.find(({ day, ordinal }) => ordinal > after && isActionableProgramDay(day));

/** The days that some finished log was started from, since the program was begun. */
export function completedProgramDayIds(
  program: WorkoutProgram | null | undefined,
  workouts: readonly Workout[],
  startedAt?: string | null,
): Set<string> {
  const dayIds = new Set(getOrderedProgramDays(program).map(({ day }) => getUsableWorkoutId(day.workoutId)));
  const startedMs = Date.parse(startedAt ?? '') || 0;
  const done = workouts.flatMap(({ sourceWorkoutId, workoutType, workoutLogEndedAt }) => {
    const id = getUsableWorkoutId(sourceWorkoutId);
    const isLog = !workoutType || workoutType === 'Log';
    const isSinceStart = Date.parse(workoutLogEndedAt ?? '') >= startedMs;
    return id && dayIds.has(id) && isLog && isSinceStart ? id : [];
  });
  return new Set(done);
}

/** The number of a workout's day in the program, from its week and day. It may lie after the end. */
export function getProgramDayOrdinalFromWorkoutInfo(
  days: readonly OrderedDay[],
  weekNumber: number | null | undefined,
  dayNumber: number | null | undefined,
): number | null {
  if (!dayNumber || days.length === 0) return null;
  const match = days.find(
    ({ day }) => (day.dayNumber ?? 0) === dayNumber && (!weekNumber || (day.weekNumber ?? 1) === weekNumber),
  );
  if (match) return match.ordinal;
  if (!weekNumber || weekNumber <= 1) return dayNumber;
  const firstOfWeek = days.findIndex(({ day }) => (day.weekNumber ?? 1) >= weekNumber);
  return (firstOfWeek < 0 ? days.length : firstOfWeek) + dayNumber;
}
