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

/** All days, week by week. */
export function getOrderedProgramDays(program: WorkoutProgram | null | undefined): OrderedDay[] {
  const byNumber = (a: number | null | undefined, b: number | null | undefined) => (a ?? 0) - (b ?? 0);
  return [...(program?.programWeeks ?? [])]
    .sort((a, b) => byNumber(a.weekNumber, b.weekNumber))
    .flatMap((week) =>
      [...(week.workoutProgramDays ?? [])].sort((a, b) => byNumber(a.dayNumber, b.dayNumber)),
    )
    .map((day, index) => ({ day, ordinal: index + 1 }));
}

/** There is something to do on that day. */
export function isActionableProgramDay(day: Workout | null | undefined): boolean {
  if (!day) return false;
  const { programDayType } = day;
  return programDayType
    ? programDayType !== 'Rest' && programDayType !== 'Empty'
    : Boolean(day.workoutData?.length);
}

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

/** Where in the program a workout stands that knows its week and day only; the result may lie past the end. */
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
