import type { Workout } from '../../workout/Workout.ts';
import type { ProgramWeek } from '../WorkoutProgram.ts';

type Weeks = readonly ProgramWeek[];
type CreateId = () => string;

export const DAYS_OF_WEEK = 7;

/** Changes one day. Everything else stays the same object. */
export const changeDay = (
  weeks: Weeks,
  weekId: string,
  dayNumber: number,
  change: (day: Workout) => Workout,
): Weeks =>
  weeks.map((week) =>
    week.workoutProgramWeekId === weekId
      ? {
          ...week,
          workoutProgramDays: (week.workoutProgramDays ?? []).map((day) =>
            day.dayNumber === dayNumber ? change(day) : day,
          ),
        }
      : week,
  );

/** A day on which something can be planned. Its exercises stay. */
export const toWorkoutDay = (day: Workout): Workout => ({
  ...day,
  programDayType: 'Empty',
  workoutTitle: '',
});

export const toRestDay = (day: Workout): Workout => ({
  ...day,
  programDayType: 'Rest',
  workoutTitle: 'Rest',
});

export const toClearedDay = (day: Workout): Workout => ({ ...toWorkoutDay(day), workoutData: [] });

/** The day with another name or other exercises. A day that has something to do counts as training again. */
export function withWorkout(
  day: Workout,
  workout: Pick<Workout, 'workoutTitle' | 'workoutData' | 'workoutDescription'>,
): Workout {
  const planned = { ...day, ...workout };
  const isIdle = !day.programDayType || day.programDayType === 'Empty' || day.programDayType === 'Rest';
  const hasWork = (planned.workoutData ?? []).length > 0;
  return isIdle && hasWork ? { ...planned, programDayType: 'Workout' } : planned;
}

/** A week in which nothing is planned yet. */
export const createWeek = (weekNumber: number, createId: CreateId): ProgramWeek => ({
  workoutProgramWeekId: createId(),
  weekNumber,
  weekTitle: null,
  workoutProgramDays: Array.from({ length: DAYS_OF_WEEK }, (_none, index) => ({
    workoutType: 'ProgramDay',
    programDayType: 'Empty',
    workoutTitle: '',
    workoutData: [],
    weekNumber,
    dayNumber: index + 1,
  })),
});

/** The same week once more. Its days become workouts of their own. */
export const copyWeek = (
  week: ProgramWeek,
  createId: CreateId,
  change: (day: Workout) => Workout = (day) => day,
): ProgramWeek => ({
  ...week,
  workoutProgramWeekId: createId(),
  weekTitle: null,
  workoutProgramDays: (week.workoutProgramDays ?? []).map(({ workoutId: _id, ...day }) => change(day)),
});

/** Numbers the weeks by their places, and their days with them. */
export const numberWeeks = (weeks: Weeks): ProgramWeek[] =>
  weeks.map((week, index) => {
    const weekNumber = index + 1;
    const days = week.workoutProgramDays ?? [];
    if (week.weekNumber === weekNumber && days.every((day) => day.weekNumber === weekNumber)) return week;
    return { ...week, weekNumber, workoutProgramDays: days.map((day) => ({ ...day, weekNumber })) };
  });
