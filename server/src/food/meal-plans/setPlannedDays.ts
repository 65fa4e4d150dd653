import { setPlanLength } from '@corvanta/shared/src/food/meal-plans/editDays';
import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { dateForDayIndex } from '@corvanta/shared/src/food/meal-plans/planDates';
import { withChange } from '@corvanta/shared/src/food/meal-plans/planChanges';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { readWeekdays } from './findPlannedMeals.ts';

/** A plan of so many days. "Only Monday to Thursday" keeps what these days have. */
export function setPlannedDays(plan: MealPlanDocument, count: number, words: string): MealPlanDocument {
  const [from] = readWeekdays(words);
  const indexOf = (weekday: number) =>
    plan.days.findIndex((_day, index) => parseYmd(dateForDayIndex(plan, index) ?? '').getDay() === weekday);
  const kept = Array.from({ length: count }, (_value, place) => indexOf(((from ?? 0) + place) % 7));
  const startDate = dateForDayIndex(plan, kept[0] ?? -1);
  if (from === undefined || !plan.startDate || kept.includes(-1)) return setPlanLength(plan, count);
  const days = kept.flatMap((index, dayIndex) => {
    const day = plan.days[index];
    return day ? { ...day, dayIndex } : [];
  });
  return setPlanLength(withChange(plan, { days, startDate }), count);
}
