import type { Workout } from '../../workout/Workout.ts';
import type { ProgramWeek, WorkoutProgram } from '../WorkoutProgram.ts';

/**
 * A program's weeks as an editor holds them: in order, numbered, each with an id. A day whose exercises the server left
 * out keeps those that were sent.
 */
export function weeksFromServer(
  { programWeeks }: Pick<WorkoutProgram, 'programWeeks'>,
  sent: readonly ProgramWeek[] = [],
): ProgramWeek[] {
  return inOrder(programWeeks ?? [], 'weekNumber').map((week, weekIndex) => {
    const weekNumber = week.weekNumber ?? weekIndex + 1;
    return {
      ...week,
      workoutProgramWeekId: week.workoutProgramWeekId ?? `week-${weekNumber}`,
      weekNumber,
      workoutProgramDays: inOrder(week.workoutProgramDays ?? [], 'dayNumber').map(
        (day, dayIndex): Workout => {
          const before = sent[weekIndex]?.workoutProgramDays?.[dayIndex];
          const workoutData = day.workoutData ?? before?.workoutData;
          return {
            ...day,
            ...(workoutData && { workoutData }),
            weekNumber,
            dayNumber: day.dayNumber ?? dayIndex + 1,
          };
        },
      ),
    };
  });
}

const inOrder = <Field extends string, Item extends { [Key in Field]?: number | null }>(
  items: readonly Item[],
  field: Field,
) => items.toSorted((a, b) => (a[field] ?? 0) - (b[field] ?? 0));

/**
 * The draft after it was saved. What was changed since it was sent stays, and takes over nothing but the ids that the
 * server gave.
 */
export function adoptSavedWeeks(
  draft: readonly ProgramWeek[],
  sent: readonly ProgramWeek[],
  saved: readonly ProgramWeek[],
): readonly ProgramWeek[] {
  if (draft === sent) return saved;
  return draft.map((week) => {
    const index = sent.findIndex((one) => one.workoutProgramWeekId === week.workoutProgramWeekId);
    const [before, after] = [sent[index], saved[index]];
    if (!before || !after) return week;
    if (week === before) return after;
    return {
      ...week,
      workoutProgramWeekId: after.workoutProgramWeekId ?? '',
      workoutProgramDays: (week.workoutProgramDays ?? []).map((day) => {
        const at = before.workoutProgramDays?.findIndex((one) => one.dayNumber === day.dayNumber) ?? -1;
        const savedDay = after.workoutProgramDays?.[at];
        if (!savedDay) return day;
        if (day === before.workoutProgramDays?.[at]) return savedDay;
        return { ...day, ...(savedDay.workoutId && { workoutId: savedDay.workoutId }) };
      }),
    };
  });
}
