import { daysBetween, parseYmd, toLocalYmd } from '../utils/localDay.ts';
import { type MondayFirst, mondayFirstOf } from '../utils/weekday.ts';
import { weekStartIso } from '../utils/weekStartIso.ts';
import type { Workout } from '../workout/Workout.ts';

/** Statistics count weeks from Monday, whatever the person's calendar begins with. */
export const mondayWeekStartIso = (day: string) => weekStartIso(day, 1);

export const mondayWeekdayFromIso = (day: string): MondayFirst => mondayFirstOf(parseYmd(day));

/** A whole number for each calendar day, one more than that of the day before. */
export const dayIndexFromIso = (day: string) => daysBetween('1970-01-01', day);

/** The calendar day at the phone's place on which a log ended. */
export function endedAtLocalDayIso({ workoutLogEndedAt }: Workout): string | null {
  const endedAt = Date.parse(workoutLogEndedAt ?? '');
  return Number.isNaN(endedAt) ? null : toLocalYmd(new Date(endedAt));
}
