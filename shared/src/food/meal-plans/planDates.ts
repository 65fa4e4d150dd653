import { addDaysYmd, daysBetween } from '../../utils/localDay.ts';
import type { MealPlanDocument } from './MealPlanDocument.ts';

type Dated = Pick<MealPlanDocument, 'startDate' | 'repeat' | 'days'>;

export const dateForDayIndex = (plan: Pick<Dated, 'startDate'>, dayIndex: number): string | null =>
  plan.startDate ? addDaysYmd(plan.startDate, dayIndex) : null;

/** The plan's day on a date, or null when none falls on it. A plan that repeats comes round again. */
export function dayIndexForDate({ startDate, repeat, days }: Dated, date: string): number | null {
  if (!startDate || days.length === 0) return null;
  const index = daysBetween(startDate, date);
  if (index < 0) return null;
  if (repeat === 'LOOP') return index % days.length;
  return index < days.length ? index : null;
}

/** The first day among some that food is bought for. Nobody cooks for days that are over. */
export function firstDayToShop(plan: Dated, today: string, from: number, to: number): number {
  const present = plan.repeat === 'LOOP' ? null : dayIndexForDate(plan, today);
  return present !== null && present <= to ? Math.max(from, present) : from;
}
