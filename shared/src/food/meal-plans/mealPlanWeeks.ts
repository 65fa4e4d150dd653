import { parseYmd } from '../../utils/localDay.ts';
import type { MealPlanDocument } from './MealPlanDocument.ts';
import { dateForDayIndex } from './planDates.ts';
import { dayTotals } from './planTotals.ts';

export const MEAL_PLAN_DAYS_PER_WEEK = 7;

export interface MealPlanWeek {
  /** From 1. */
  weekNumber: number;
  startDayIndex: number;
  dayIndexes: number[];
  dayCount: number;
  /** Of the days with food, or null when none has any. */
  kcalPerDay: number | null;
  startDate: string | null;
  endDate: string | null;
}

type Planned = Pick<MealPlanDocument, 'days' | 'library' | 'startDate'>;

/** The plan's days in weeks of the calendar. Weekdays count from Sunday as 0. */
export function mealPlanWeeks(plan: Planned, firstWeekday?: number): MealPlanWeek[] {
  const { days, library, startDate } = plan;
  const offset =
    startDate && firstWeekday !== undefined ? (parseYmd(startDate).getDay() - firstWeekday + 7) % 7 : 0;
  const weeks: MealPlanWeek[] = [];
  let start = 0;
  while (start < days.length) {
    const end = Math.min(days.length, start === 0 ? 7 - offset : start + 7);
    const kcals = days
      .slice(start, end)
      .map((day) => dayTotals(day, library).kcal)
      .filter((kcal) => kcal > 0);
    weeks.push({
      weekNumber: weeks.length + 1,
      startDayIndex: start,
      dayIndexes: Array.from({ length: end - start }, (_value, place) => start + place),
      dayCount: end - start,
      kcalPerDay:
        kcals.length > 0 ? Math.round(kcals.reduce((sum, kcal) => sum + kcal, 0) / kcals.length) : null,
      startDate: dateForDayIndex(plan, start),
      endDate: dateForDayIndex(plan, end - 1),
    });
    start = end;
  }
  return weeks;
}
