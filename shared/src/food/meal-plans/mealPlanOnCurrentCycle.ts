import { addDaysYmd, daysBetween, isYmd } from '../../utils/localDay.ts';
import type { MealPlanDocument } from './MealPlanDocument.ts';

/** A plan that repeats, from the start of the round that holds the day. What was eaten in an earlier round is eaten again. */
export function mealPlanOnCurrentCycle(plan: MealPlanDocument, day: string): MealPlanDocument {
  const { repeat, days, startDate } = plan;
  if (repeat !== 'LOOP' || days.length === 0 || !isYmd(startDate) || !isYmd(day)) return plan;
  const rounds = Math.floor(daysBetween(startDate, day) / days.length);
  if (rounds <= 0) return plan;
  const begun = addDaysYmd(startDate, rounds * days.length);
  return {
    ...plan,
    startDate: begun,
    days: days.map((one) => ({
      ...one,
      meals: one.meals.map((meal) =>
        meal.logged && meal.logged.date < begun ? { ...meal, logged: null } : meal,
      ),
    })),
  };
}
