import type { Workout } from '../workout/Workout.ts';
import type { ProgramWeek } from './WorkoutProgram.ts';

interface SortedWeek {
  key: string;
  number: number;
  title: string | null;
  days: Workout[];
}

/** A program's weeks in their order, each with its days in theirs. What has no number comes first. */
export const sortProgramWeeks = (weeks: readonly ProgramWeek[] | null | undefined): SortedWeek[] =>
  (weeks ?? [])
    .toSorted((one, other) => (one.weekNumber ?? 0) - (other.weekNumber ?? 0))
    .map(({ workoutProgramWeekId, weekNumber, weekTitle, workoutProgramDays }, place) => ({
      key: workoutProgramWeekId ?? String(place),
      number: weekNumber ?? place + 1,
      title: weekTitle?.trim() || null,
      days: (workoutProgramDays ?? []).toSorted(
        (one, other) => (one.dayNumber ?? 0) - (other.dayNumber ?? 0),
      ),
    }));
