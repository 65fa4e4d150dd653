import { daysBetween, toLocalYmd } from '../../utils/localDay.ts';
import { weekdayOf } from '../../utils/weekday.ts';
import { mondayOf } from '../../utils/weekStartIso.ts';
import type { Workout } from '../workout/Workout.ts';

/** Statistics count weeks from Monday, whatever the person's calendar begins with. */
export const mondayWeekStartIso = mondayOf;

export const mondayWeekdayFromIso = weekdayOf;

/** A whole number for each calendar day, one more than that of the day before. */
export const dayIndexFromIso = (day: string) => daysBetween('1970-01-01', day);

/** The calendar day at the phone's place on which a log ended. */
export function endedAtLocalDayIso({ workoutLogEndedAt }: Workout): string | null {
  const endedAt = Date.parse(workoutLogEndedAt ?? '');
  return Number.isNaN(endedAt) ? null : toLocalYmd(new Date(endedAt));
}
